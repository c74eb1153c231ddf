/*
 * Creates the map, ties its events to the handlers of this class and holds the state they share.
 * OnCreated copies the MapScreen and sets the listeners, OnStart has the map update itself,
 * OnUpdate keeps the title in step with the hero's place, and OnDestroyed removes the copy. The
 * lock is taken when a page, village or dialog opens and given back when that is done; BackToMap
 * and OnUpdate release it when the usual end does not come.
 */
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using ExploreSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;

namespace MapSpace;

/// <summary>The world map's window: it owns the map, which is part of the world, and opens what the map's points stand for.</summary>
public sealed partial class MapWnd : GameComponent
{
    [Wired] private Template World = null!;
    [Wired(".")] private TweenAlpha WndTwnA = null!;
    [Wired] private SceneObject TitleArea = null!;
    [Wired] private Text PlaceName = null!;
    [Wired] private Text PlaceWord = null!;

    private readonly MapManager m_MapManager = Service<MapManager>();
    private readonly Character m_Character = Service<Character>();

    /// <summary>Lets touches through to the map's points.</summary>
    public CanvasGroup MapGraphicRaycaster { get; private set; } = null!;

    public MapScreen MapScreen { get; private set; } = null!;

    /// <summary>The map has been asked to build itself.</summary>
    public bool IsInitFinish { get; private set; }

    /// <summary>A tap is being carried out, and the map takes no other.</summary>
    public bool Lock { get; private set; }

    /// <summary>
    /// Looked up at each read and null when there is no bar, so callers must allow for that. The
    /// same goes for Hub.
    /// </summary>
    private static TopStatusBar? Bar => TopStatusBar.Instance.OrNone();

    private static MainScreen? Hub => MainScreen.Instance.OrNone();

    private void SetLock(bool isLocked) => Lock = isLocked;

    public void WndTweenA(float from, float to, float duration, int playCount)
    {
        (WndTwnA.from, WndTwnA.to, WndTwnA.duration, WndTwnA.playCount) = (from, to, duration, playCount);
        WndTwnA.ResetToPlay();
    }

    public void ClickToQuest() => WindowHost.Open<QuestWnd>()?.OnClickReturnBtn = BackToMap;

    /// <summary>
    /// Adds to what the window already does on return, whereas ClickToQuest replaces it.
    /// </summary>
    public void ClickToExplore() => WindowHost.Open<ExploreWnd>()?.OnClickReturnBtn += BackToMap;

    protected override void OnCreated()
    {
        // Must come first: the canvas group and the tap listener below are taken from this copy.
        MapScreen = World.Copy<MapScreen>();
        MapGraphicRaycaster = MapScreen.Object.GetBelow<CanvasGroup>()!;
        Listen(MapScreen.OnClickPointAction, ClickRemainsGroupPoint);
        Listen(m_Character.MainHeroChanged, CheckVillageAni);
        Listen(Service<BattleManager>().OnBattleFinish, RecvBattleFinish);
        VillageBtn.Clicked = ClickVillageBtn;
        MainFlagBtn.Clicked = ClickMainFlagBtn;
    }

    protected override void OnStart()
    {
        MapScreen.UpdateMap();
        // MoveToPointOfDrawCard waits for this before it moves the map.
        IsInitFinish = true;
    }

    protected override void OnUpdate()
    {
        // A full window has taken the status bar, and with it the page's way back.
        if (IsStagePageShow && Hub is { } hub && hub.HaveAnotherWnd())
        {
            // This stops the page's routine, and its end action, which would have released the
            // lock, is lost with it. Hence the lock is cleared by hand below.
            ResetShowStagePageAni();
            hub.ShowMapMoveArea(true);
            Lock = false;
        }

        var area = MapScreen.StandingPoint?.XmlStageArea;
        // A hero on no point, or on one without an area, gives a null area: the title is hidden
        // and both texts are empty.
        TitleArea.Active = area != null && Bar is { MapBtnArea.Active: true } && !VillageWndAct && !MapScreen.IsDrag;
        (PlaceName.Content, PlaceWord.Content) = (area?.Name ?? "", area?.StageAreaWord ?? "");
    }

    protected override void OnDestroyed()
    {
        MapScreen.OrNone()?.Object.Destroy();
        CheckTopBarBtn(false);
    }

    /// <summary>
    /// Without a hub the comparison is null != true, which holds, so the buttons follow the open
    /// argument alone.
    /// </summary>
    private static void CheckTopBarBtn(bool open) => Bar?.ShowMapButtons(open && Hub?.HaveAnotherWnd() != true);

    private void BackToMap()
    {
        // Behind an active village the page and the lock stay as they are, because LeaveVillage
        // resets both.
        if (!this.Alive() || VillageWndAct)
            return;
        ResetShowStagePageAni();
        Lock = false;
    }

    private void RecvBattleFinish(M2C_BattleFinish finish)
    {
        // A victory can change which stages are open or passed, so an open page is refilled. The
        // answer below is given whatever the result.
        if (finish.Result != BattleFinishResult.Win)
            EngineLog.Info($"{finish.Result}");
        else if (IsShowStagePage)
            UpdateData();
        BattleSpace.SkipResultWnd.Answer(finish);
    }
}
