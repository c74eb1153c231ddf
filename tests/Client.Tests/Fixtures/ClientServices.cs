/*
 * Builds the managers and handlers in a service provider of its own and leaves GData.Instance
 * alone. Tests get services with Get, pass server messages to Receive and read Network to see the
 * answers.
 */
using GameCore;
using Microsoft.Extensions.DependencyInjection;
using Norv.Network.Protocols;
using Norv.Serialization;
using Norv.Services;
using Vyr.Net;
using Vyr.Runtime;

namespace Client.Tests;

/// <summary>All managers and handlers of the game, over a connection that keeps what was sent.</summary>
public sealed class ClientServices : IDisposable
{
    private readonly ServiceProvider provider;

    public ClientServices(GameSettingContext? settings = null)
    {
        // The container resolves the last registration of a type, so the clock is added again
        // after the scan. ValidateOnBuild makes a service with a missing dependency fail here, not
        // at its first use.
        provider = new ServiceCollection()
            .AddSingleton<Network>(Network)
            .AddSingleton<RunClock>(Clock)
            .AddSingleton<IProtocolSerializer>(new ProtocolSerializer(new ProtocolSerializerOptions(new ObjectSerializerOptions())))
            .AddSingleton(settings ?? TestGameData.Load())
            .AddSingleton<PlayerSetting>()
            .AddSingleton<PlatformNative>()
            .AddAutoInjectService(typeof(Network).Assembly)
            .AddSingleton<RunClock>(Clock)
            .BuildServiceProvider(new ServiceProviderOptions { ValidateOnBuild = true });
    }

    public SentMessages Network { get; } = new();

    public SetClock Clock { get; } = new();

    public T Get<T>()
        where T : notnull => provider.GetRequiredService<T>();

    /// <summary>Hands a message to its handler as the connection does.</summary>
    public void Receive<TProtocol>(TProtocol protocol)
        where TProtocol : ProtocolBase => Get<ProtocolHandler<TProtocol>>().Handle(protocol);

    public void Dispose() => provider.Dispose();
}
