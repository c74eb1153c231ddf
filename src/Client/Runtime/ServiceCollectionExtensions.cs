/*
 * Registers the services of the game, in two groups that Services asks for at different times:
 * AddGame when the global services are set up, and the three scene methods whenever a scene's own
 * services are. Most entries are factories that run on the first request, so they can ask for one
 * another whatever the order of registration. Components come from two helpers: FindOrCreate
 * reuses one that is already there, while OpenForTheRun replaces it with a fresh one from a
 * layout.
 */
using GameCore;
using Microsoft.Extensions.DependencyInjection;
using Norv.Net.Sockets;
using Norv.Network.Protocols;
using Norv.Serialization;
using Norv.Settings;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.SignIn;
using Vyr.Sound;

namespace Vyr.Runtime;

public static class ServiceCollectionExtensions
{
    /// <summary>What lasts for the whole run.</summary>
    public static IServiceCollection AddGame(this IServiceCollection services) => services
        .AddSingleton(PlatformNative.Create())
        .AddGameSetting()
        .AddProtocolNetwork()
        .AddSingleton(_ => ShippedOptions.Read<ShopOption>("ShopOption"))
        .AddSingleton(_ => ShippedOptions.Read<LoginPlatformOption>("LoginPlatformOption"))
        .AddLoadingCanvas()
        .AddPlayerSetting()
        .AddIMGUIFps()
        .AddSingleton(_ => FindOrCreate<LoadTextureManager>())
        .AddAutoInjectService(typeof(Services).Assembly);

    /// <summary>The sounds survive scene changes; each scene finds the same.</summary>
    public static void AddSoundManagerToScene(this IServiceCollection services) =>
        services.AddSingleton(_ => FindOrCreate<SoundManager>());

    /// <summary>The canvas that windows of the scene stand on.</summary>
    public static void AddCanvasToScene(this IServiceCollection services, Scene scene) =>
        services.AddSingleton(_ => scene.Roots.Select(root => root.GetBelow<Canvas>()).FirstOrDefault(canvas => canvas != null)!);

    /// <summary>
    /// Unlike the canvas, the camera is looked for at once, and a scene without one of this name
    /// gets no registration here.
    /// </summary>
    public static void AddCameraToScene(this IServiceCollection services, Scene scene)
    {
        var camera = scene.Roots.SelectMany(root => root.GetAllBelow<Camera>()).FirstOrDefault(camera => camera.Object.Name == "WorldMapCamera");
        if (camera != null)
            services.AddSingleton(camera);
    }

    private static IServiceCollection AddGameSetting(this IServiceCollection services) => services
        .AddSingleton(provider =>
        {
            var options = new SettingContextOptions<GameSettingContext>();
            // Without a registered ServerOption the context keeps the defaults of its own options.
            // The values are copied on the first request, so a later change to ServerOption
            // doesn't reach them.
            if (provider.GetService<ServerOption>() is { } server)
            {
                options.SerializeCompressed = server.SettingSerializeCompressed;
                options.SerializeSecret = server.SettingSerializeSecret;
            }

            return new GameSettingContext(options);
        });

    /// <summary>
    /// The connector is transient, so each request builds a new one; the others are shared.
    /// Services first asks for the serializer from a background task, so its factory may run off
    /// the main thread.
    /// </summary>
    private static IServiceCollection AddProtocolNetwork(this IServiceCollection services) => services
        .AddSingleton<IProtocolSerializer>(_ => new ProtocolSerializer(new ProtocolSerializerOptions(new ObjectSerializerOptions())))
        .AddSingleton(_ => ShippedOptions.ReadServerOption())
        .AddSingleton(_ => FindOrCreate<Network>())
        .AddSingleton(_ => FindOrCreate<Reconnector>())
        .AddTransient<ProtocolClientConnector, WebSocketProtocolClientConnector>();

    /// <summary>
    /// The canvas is looked up on the first request, not at registration, so it only has to exist
    /// by then.
    /// </summary>
    private static IServiceCollection AddLoadingCanvas(this IServiceCollection services) => services
        .AddSingleton(_ => LoadingCanvas.Instance ?? throw new InvalidOperationException("LoadingCanvas Not Found."));

    private static IServiceCollection AddPlayerSetting(this IServiceCollection services) => services
        .AddSingleton(_ => OpenForTheRun<PlayerSetting>("GUI/Common/PlayerSetting"));

    /// <summary>Shown from the moment that somebody asks for it.</summary>
    private static IServiceCollection AddIMGUIFps(this IServiceCollection services) => services
        .AddSingleton(_ => OpenForTheRun<IMGUIFps>("GUI/Common/IMGUIFps"));

    /// <summary>A new one from its layout, in place of any that is there; it survives scene changes.</summary>
    private static T OpenForTheRun<T>(string layout)
        where T : Component
    {
        Scenes.FindComponent<T>(includeInactive: true)?.Object.Destroy();
        var opened = Layouts.Open<T>(layout);
        // The container keeps this reference for the whole run, so the object must not go with the
        // scene it was opened in.
        opened.Object.Survive();
        return opened;
    }

    /// <summary>The component that is already there, else a new one on an object of its own that survives scene changes.</summary>
    private static T FindOrCreate<T>()
        where T : Component, new()
    {
        // Inactive ones count too, or a switched-off component would get a double. What is found
        // is returned as it stands, without a call to Survive.
        if (Scenes.FindComponent<T>(includeInactive: true) is { } found)
            return found;
        var created = new SceneObject(typeof(T).Name).Add<T>();
        created.Object.Survive();
        return created;
    }
}
