using GameCore;
using GameCore.Tests;
using Microsoft.Extensions.DependencyInjection;
using Norv.Network.Protocols;
using Norv.Services;
using Vyr.Net;

namespace Client.Tests;

/// <summary>All modules of the client, registered as the program does it, with a connection that keeps what was sent.</summary>
public sealed class ClientModules : IDisposable
{
    private readonly ServiceProvider services;

    public ClientModules(params (string File, string Rows)[] tables)
    {
        var collection = new ServiceCollection().AddAutoInjectService(typeof(Network).Assembly);
        services = collection
            .AddSingleton<Network>(Network)
            .AddSingleton<GameSettingContext>(TestGameData.Load(tables))
            .BuildServiceProvider();
    }

    public SentMessages Network { get; } = new();

    public T Get<T>()
        where T : notnull => services.GetRequiredService<T>();

    public IEnumerable<T> GetAll<T>() => services.GetServices<T>();

    /// <summary>Hands a message of the server to its handler.</summary>
    public void Receive(ProtocolBase message)
    {
        var handler = typeof(ProtocolHandler<>).MakeGenericType(message.GetType());
        ((ProtocolHandler)services.GetRequiredService(handler)).Handle(message);
    }

    public void Dispose() => services.Dispose();
}
