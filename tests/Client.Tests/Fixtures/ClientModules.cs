/*
 * Builds the client's services inside the static GData.Instance, where game code looks them up
 * itself. A test passes its table rows, fetches modules with Get, feeds server messages through
 * Receive and inspects Network for what was sent. Because the instance is shared, a second
 * ClientModules replaces the first, and Dispose acts on whichever is current.
 */
using Microsoft.Extensions.DependencyInjection;
using Norv.Network.Protocols;
using Norv.Serialization;
using Norv.Services;
using Vyr.Net;
using Vyr.Runtime;

namespace Client.Tests;

/// <summary>All modules of the client, registered as the program does it, with a connection that keeps what was sent.</summary>
public sealed class ClientModules : IDisposable
{
    public ClientModules(params (string File, string Rows)[] tables)
    {
        GData.Instance = new GData();
        GData.Instance.ConfigureGlobalServices(services => services
            .AddAutoInjectService(typeof(Network).Assembly)
            .AddSingleton<Network>(Network)
            .AddSingleton<RunClock>(Clock)
            .AddSingleton<IProtocolSerializer>(new ProtocolSerializer(new ProtocolSerializerOptions(new ObjectSerializerOptions())))
            .AddSingleton(TestGameData.Load(tables))
            .AddSingleton<PlayerSetting>()
            .AddSingleton(PlatformNative.Create()));
    }

    public SentMessages Network { get; } = new();

    public SetClock Clock { get; } = new();

    public T Get<T>()
        where T : notnull => GData.Instance.GetRequiredService<T>();

    public IEnumerable<T> GetAll<T>() => GData.Instance.GetServices<T>();

    /// <summary>Hands a message of the server to its handler.</summary>
    public void Receive(ProtocolBase message)
    {
        // The handler type is closed over the message's runtime type, so a message held as
        // ProtocolBase still finds its own handler.
        var handler = typeof(ProtocolHandler<>).MakeGenericType(message.GetType());
        ((ProtocolHandler)GData.Instance.GetService(handler)!).Handle(message);
    }

    public void Dispose() => GData.Instance.DisposeGlobalService();
}
