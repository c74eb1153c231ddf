using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Fatigue;
using Assets.Modules.Mails;
using Assets.Modules.Quests;
using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>
/// The bar above the main screen's pages: the account, stamina, currencies and what waits to be claimed. Windows borrow
/// its title, its return button and its help button.
/// </summary>
public sealed partial class TopStatusBar : GameComponent
{
    [Wired(".")] private TweenAlpha WndTwnA = null!;
    [Wired(".")] private CanvasGroup Group = null!;
    [Wired] private SceneObject StatusBar = null!;

    private double _nextRefresh;

    /// <summary>The bar that is shown now.</summary>
    public static TopStatusBar? Instance { get; private set; }

    /// <summary>Written by the open window.</summary>
    [Wired] public Text WindowTitle { get; private set; } = null!;

    /// <summary>The buttons that go with the map; windows that cover it hide them.</summary>
    [Wired] public SceneObject MapBtnArea { get; private set; } = null!;

    [Wired] public SceneObject PageBtnArea { get; private set; } = null!;

    [Wired] public Button ToLeftPageBtn { get; private set; } = null!;

    [Wired] public Button ToRightPageBtn { get; private set; } = null!;

    /// <summary>Hang on the page buttons while these lead back to the map.</summary>
    [Wired] public SceneObject LeftWayBack { get; private set; } = null!;

    [Wired] public SceneObject RightWayBack { get; private set; } = null!;

    private Character Character { get; } = Service<Character>();

    private CoinManager CoinManager { get; } = Service<CoinManager>();

    private FatigueManager FatigueManager { get; } = Service<FatigueManager>();

    private MailManager MailManager { get; } = Service<MailManager>();

    private QuestManager QuestManager { get; } = Service<QuestManager>();

    private ServerTimeManager ServerTimeManager { get; } = Service<ServerTimeManager>();

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    public void ShowStatusBar(bool show) => StatusBar.Active = show;

    public void ShowPageBtn(bool show) => PageBtnArea.Active = show;

    public void WndTweenA(float from, float to, float duration, int playCount)
    {
        (WndTwnA.from, WndTwnA.to, WndTwnA.duration, WndTwnA.playCount) = (from, to, duration, playCount);
        WndTwnA.style = UITweener.Style.Count;
        WndTwnA.ResetToPlay();
    }

    protected override void OnCreated() => Instance = this;

    protected override void OnStart()
    {
        StartAccount();
        StartReturn();
        StartButtons();
        StartBadges();
        StartNews();
    }

    /// <summary>Shows once a second what changes with time alone.</summary>
    protected override void OnUpdate()
    {
        if (Clock.Time < _nextRefresh)
            return;
        _nextRefresh = Clock.Time + 1;
        UpdateFatigueBar();
        RefreshMarks();
    }

    protected override void OnDestroyed()
    {
        if (Instance == this)
            Instance = null;
    }

    private void SetShown(bool shown)
    {
        Group.Alpha = shown ? 1 : 0;
        Group.BlocksPointer = Group.IsInteractable = shown;
    }
}
