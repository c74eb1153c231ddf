using Assets.Modules.Battle;
using BattleSpace;
using Microsoft.Extensions.DependencyInjection;
using Norv.Loggers;
using Norv.Network.Protocols;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Runtime;

/// <summary>
/// Puts the program together: the services that last for the whole run when its first scene loads, and those of a scene
/// with each scene.
/// </summary>
public static class Services
{
    /// <summary>The scene that the run started with.</summary>
    public static string FirstSceneName { get; private set; } = "";

    /// <summary>To be called once, before the first scene loads.</summary>
    public static void BeforeSceneLoad()
    {
        FirstSceneName = "";
        Scenes.Loaded += OnSceneLoaded;
        Scenes.Unloaded += OnSceneUnloaded;
        Logger.Instance[LogLevel.Debug] = true;
        Logger.Instance.AttachTarget(Log);
        Loop.Ended += () => Logger.Instance.DetachTarget(Log);
    }

    /// <summary>Brings the lines of the runtime library into the engine's log.</summary>
    private static void Log(LogRecord record)
    {
        var line = $"[{record.Level}] {record.Time:HH:mm:ss.fff}: {record.Content}";
        switch (record.Level)
        {
            case LogLevel.Debug or LogLevel.Notice:
                EngineLog.Info(line);
                break;
            case LogLevel.Warning:
                EngineLog.Warning(line);
                break;
            case LogLevel.Severe or LogLevel.Error:
                EngineLog.Error(line);
                break;
        }
    }

    private static void OnSceneLoaded(Scene scene, SceneMode mode)
    {
        // A window that knows a gesture switches it on for itself.
        Touches.IsMultiTouch = false;
        if (mode == SceneMode.First)
            FirstSceneName = scene.Name;
        var isBattleScene = scene.Name.StartsWith("map", StringComparison.Ordinal);
        if (FirstScene.Names.Contains(FirstSceneName))
        {
            if (mode == SceneMode.First)
                OnFirstSceneLoad();
            GData.Instance.ConfigureSceneServices(
                services =>
                {
                    services.AddSoundManagerToScene();
                    if (!isBattleScene)
                        services.AddCanvasToScene(scene);
                    services.AddCameraToScene(scene);
                },
                scene);
            if (isBattleScene && FirstSceneName == "VyrTitle" && !DialogWnd.IsLoadingMap)
                BeginBattle(scene);
        }
        else if (isBattleScene)
        {
            OnFirstSceneLoad();
        }
        else
        {
            EngineLog.Info($"{new { OnSceneLoaded = new { scene = scene.Name, FirstSceneName } }}");
        }
    }

    /// <summary>Tools and stories show the same scenes without a battle, so the scenes don't bring their loader.</summary>
    private static void BeginBattle(Scene scene)
    {
        if (scene.FindRoot(BattleBase.SceneCameraName) is not { } rig || GData.Instance.GetRequiredService<BattleManager>().StageID == 0)
            return;
        rig.GetBelow<Camera>(includeInactive: true)?.Enabled = false;
        rig.GetOrAdd<LoadVyrBattle>();
    }

    private static void OnSceneUnloaded(Scene scene) => GData.Instance.DisposeSceneService(scene);

    private static void OnFirstSceneLoad()
    {
        GData.Instance.ConfigureGlobalServices(services => services.AddGame());
        var services = GData.Instance.GlobalServices!;
        // The serializer takes a moment to get ready, and nobody needs it before the login.
        Task.Run(() => EngineLog.Info($"ProtocolHash: 0x{services.GetRequiredService<IProtocolSerializer>().ProtocolHash:X8}"));
    }
}
