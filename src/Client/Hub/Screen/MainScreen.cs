using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using Assets.Modules.Tips;
using GameCore;
using GameCore.CharactersGameCore;
using Vyr.Engine;
using Vyr.World;

namespace Vyr.Hub;

/// <summary>
/// The hub of the main scene. Three pages lie side by side, the room, the map and the secret area, and the status bar
/// above them. Full windows open below <see cref="MapAreaWnd"/>, pop-ups below <see cref="StatusAreaWnd"/>.
/// </summary>
public sealed partial class MainScreen : GameComponent
{
    /// <summary>The scene that the screen stands in.</summary>
    public const string SceneName = "Bundles/Scenes/VyrMain";

    [Wired(".")] private Canvas Canvas = null!;
    [Wired] private SceneObject SecretLock = null!;

    public static MainScreen? Instance { get; private set; }

    /// <summary>Where full windows open; they lie over the map.</summary>
    [Wired] public SceneObject MapAreaWnd { get; private set; } = null!;

    [Wired] public SceneObject SecretAreaWnd { get; private set; } = null!;

    [Wired] public SceneObject RoomAreaWnd { get; private set; } = null!;

    /// <summary>Where pop-ups and overlays open, above all pages.</summary>
    [Wired] public SceneObject StatusAreaWnd { get; private set; } = null!;

    public Canvas MainCanvas => Canvas;

    // For windows that need a canvas of their own above the main screen.
    public int StatusCanvasSortingOrder => StatusAreaWnd.Get<Canvas>()?.Order ?? 0;

    public SortingLayer StatusCanvasSortingLayerID => StatusAreaWnd.Get<Canvas>()?.SortingLayer ?? SortingLayer.Default;

    private Character Character { get; } = Service<Character>();

    private MapManager MapManager { get; } = Service<MapManager>();

    private BattleManager BattleManager { get; } = Service<BattleManager>();

    private ServerTimeManager ServerTimeManager { get; } = Service<ServerTimeManager>();

    private LoadingCanvas LoadingCanvas { get; } = Service<LoadingCanvas>();

    private TipManager TipManager { get; } = Service<TipManager>();

    /// <summary>Lets go of everything that it listens to; the scene is about to end.</summary>
    public void RemoveEventCallback() => StopListening();

    protected override void OnCreated()
    {
        Instance = this;
        CreatePages();
        RecordLayout();
        ShowSecretLock();
    }

    protected override void OnStart()
    {
        CountDay();
        StartRoutine(StartUp());
    }

    protected override void OnUpdate()
    {
        ShowQuestTips();
        CheckScreen();
        TellOfNewDay();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    private void CheckMainFlag(M2C_ChangeCharacterData reply)
    {
        if (reply.ChangeType == ChangeDataType.SetMainFlag)
            ShowSecretLock();
    }

    private void ShowSecretLock() =>
        SecretLock.Active = !StageExtensions.SystemOpenMainTriggerCheck(SysValSetting.ID.Secret_Open_Need_MainTrigger);
}
