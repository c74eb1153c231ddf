using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.Extensions.DependencyInjection;
using Microsoft.Extensions.Hosting;
using Microsoft.Extensions.Logging;
using Norv.Serialization;
using Norv.Services;
using Norv.Settings;
using Norv.Utilities;
using PracticeServer.Connections;
using PracticeServer.Http;
using PracticeServer.Modules;
using PracticeServer.Modules.Dungeons;
using PracticeServer.Modules.Guilds;
using PracticeServer.Modules.GuildWars;
using PracticeServer.Modules.IAPShop;
using PracticeServer.Modules.Pvp;
using PracticeServer.Modules.SecretChat;
using PracticeServer.Modules.Shops;
using PracticeServer.Players;

namespace PracticeServer;

/// <summary>
/// A small game server for this machine: start-up documents over HTTP and the game over a WebSocket, on one port.
/// Others can't reach it, since players sign in with nothing but a name.
/// </summary>
public sealed class PracticeServerHost : IDisposable
{
    private readonly WebApplication _app;

    private PracticeServerHost(WebApplication app)
    {
        _app = app;
        Opening = Task.Run(() => { _ = app.Services.GetRequiredService<GameWorld>(); });
    }

    public Uri Address => new(_app.Urls.First());

    /// <summary>Ends when players can come in, or with the error that keeps them out.</summary>
    public Task Opening { get; }

    /// <inheritdoc cref="PlayerStore.CanSave"/>
    public bool CanSave => _app.Services.GetRequiredService<PlayerStore>().CanSave;

    /// <summary>Returns when players can come in.</summary>
    /// <inheritdoc cref="Begin"/>
    public static PracticeServerHost Start(PracticeServerOptions options)
    {
        var host = Begin(options);
        try
        {
            host.Opening.GetAwaiter().GetResult();
            return host;
        }
        catch
        {
            host.Dispose();
            throw;
        }
    }

    /// <summary>Returns as soon as the start-up documents are there. Whoever connects before the world is waits for it.</summary>
    /// <exception cref="IOException">The port or the saved players are in use.</exception>
    public static PracticeServerHost Begin(PracticeServerOptions options)
    {
        // Reading the game data takes longer than all the rest, and only the world needs them.
        var settings = Task.Run(() => LoadSettings(options.SettingPath));
        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        builder.WebHost.ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, options.Port));
        ConfigureServices(builder.Services, options, settings);
        var app = builder.Build();
        try
        {
            _ = app.Services.GetRequiredService<PlayerFolder>();
            app.UseMiddleware<OwnMachineOnly>();
            app.UseWebSockets();
            app.UseMiddleware<GameSocket>();
            app.Services.GetRequiredService<StartDocuments>().Map(app);
            ((IHost)app).Start();
        }
        catch
        {
            ((IDisposable)app).Dispose();
            throw;
        }
        var host = new PracticeServerHost(app);
        Logger.Instance.Notice("The practice server answers at {0}, for this machine only.", host.Address);
        return host;
    }

    public void Dispose()
    {
        // What is still being made would outlive the rest, and keep the saved players.
        Task.WhenAny(Opening).GetAwaiter().GetResult();
        _app.StopAsync(TimeSpan.FromSeconds(1)).GetAwaiter().GetResult();
        ((IDisposable)_app).Dispose();
    }

    private static void ConfigureServices(IServiceCollection services, PracticeServerOptions options, Task<GameSettingContext> settings)
    {
        services.AddSingleton(options);
        services.AddSingleton<IHostLifetime, GuestLifetime>();
        services.AddSingleton(_ => settings.GetAwaiter().GetResult());
        services.AddSingleton<IProtocolSerializer>(_ => new ProtocolSerializer(new ProtocolSerializerOptions(new ObjectSerializerOptions())));
        services.AddSingleton<RandomSource>(options.Seed is { } seed ? new MersenneTwister(seed) : new MersenneTwister());
        services.AddSingleton<StartDocuments>();
        services.AddSingleton<PlayerFolder>();
        services.AddSingleton<PlayerStore>();
        services.AddSingleton<PlayerBook>();
        services.AddSingleton<RewardGiver>();
        services.AddSingleton<StartingKit>();
        services.AddSingleton<RelationBook>();
        services.AddSingleton<GuildBook>();
        services.AddSingleton<GuildNews>();
        services.AddSingleton<GuildRename>();
        services.AddSingleton<FragmentRequests>();
        services.AddSingleton<GuildFolk>();
        services.AddSingleton<WarBook>();
        services.AddSingleton<DungeonBook>();
        services.AddSingleton<Arena>();
        services.AddSingleton<ArenaPrizes>();
        services.AddSingleton<ArenaSeasons>();
        services.AddSingleton<ArenaRivals>();
        services.AddSingleton<ShopServices>();
        services.AddSingleton<ProductDesk>();
        services.AddSingleton<Residents>();
        services.AddSingleton<LoginDesk>();
        services.AddSingleton<Requests>();
        services.AddSingleton<GameWorld>();
        services.AddAutoInjectService(typeof(Module).Assembly);
    }

    private static GameSettingContext LoadSettings(string path)
    {
        var settings = new GameSettingContext(new SettingContextOptions<GameSettingContext>());
        if (!SettingLoader.LoadGameSetting(settings, path))
            throw new ArgumentException("The practice server needs the path of the game data.");
        return settings;
    }

    /// <summary>Leaves the signals of the process to whoever started the server in it.</summary>
    private sealed class GuestLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
