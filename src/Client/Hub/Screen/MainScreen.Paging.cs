using System.Numerics;
using GameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace Vyr.Hub;

// Going from page to page.
public sealed partial class MainScreen
{
    /// <summary>A drag that is longer than this takes the player to the other page.</summary>
    private const float UISlideThreshold = 200;

    /// <summary>The least seconds from one tap on a page button to the next.</summary>
    private const float m_DragMainCD = 1.75f;

    [Wired] private Template RoomWndPrefab = null!;
    [Wired] private Template ScrectAreaWndPrefab = null!;
    [Wired] private SceneObject MapMoveAreaLeft = null!;
    [Wired] private SceneObject MapMoveAreaRight = null!;

    /// <summary>Lies over the map while a page slides in, whose arrival would cut off what a press there has begun.</summary>
    [Wired] private SceneObject MapShield = null!;

    private SidePage _room = null!;
    private SidePage _secret = null!;
    private double m_DragMainTime;
    private Vector2 BeginDragPosition;

    /// <summary>The next way back to the map leaves the status bar's return action alone.</summary>
    private bool m_bDontCloseReturn;

    [Wired] public TweenPosition SecretAreaTween { get; private set; } = null!;

    [Wired] public TweenPosition RoomAreaTween { get; private set; } = null!;

    public RoomWnd? RoomWnd => _room.Window.OrNone()?.Get<RoomWnd>();

    public ScrectAreaWnd? ScrectAreaWnd => _secret.Window.OrNone()?.Get<ScrectAreaWnd>();

    /// <summary>A page is on its way; until it has arrived, nothing else can move one.</summary>
    internal bool MainScreenAnim { get; set; }

    private IScrollStatus? ScrollState { get; set; }

    /// <summary>Goes to the page on the left. False, and nothing happens, while a page is on its way already.</summary>
    /// <param name="arrived">Runs once when the other page is there.</param>
    /// <param name="bDotCloseReturn">Whether the status bar's return action stays.</param>
    public bool MoveLeft(Action? arrived = null, bool bDotCloseReturn = false) => Move(PageSide.Left, arrived, bDotCloseReturn);

    /// <inheritdoc cref="MoveLeft"/>
    public bool MoveRight(Action? arrived = null, bool bDotCloseReturn = false) => Move(PageSide.Right, arrived, bDotCloseReturn);

    /// <summary>Goes to the map from whatever page is shown. False, and nothing happens, while a page is on its way already.</summary>
    /// <param name="arrived">Runs when the map is there, at once if it is.</param>
    public bool MoveToMap(Action arrived)
    {
        if (ShownPage is { } page)
            return Move(page.Side, arrived, keepsReturn: false);
        arrived();
        return true;
    }

    public void SetRoomAreaLocalPosition(Vector3 position) => RoomAreaTween.Object.LocalPosition = position;

    public void SetSecretAreaLocalPosition(Vector3 position) => SecretAreaTween.Object.LocalPosition = position;

    /// <summary>Whether a full window is open over the map.</summary>
    public bool HaveAnotherWnd() => MapAreaWnd.Children.Count > (MapWnd.Alive() ? 1 : 0);

    private bool Move(PageSide side, Action? arrived, bool keepsReturn)
    {
        if (MainScreenAnim || ScrollState == null)
            return false;
        m_bDontCloseReturn = keepsReturn;
        ScrollState.OnDoMove(side, arrived);
        return true;
    }

    private void CreatePages()
    {
        _room = new SidePage(PageSide.Left, RoomAreaTween, RoomAreaWnd, RoomWndPrefab);
        _secret = new SidePage(PageSide.Right, SecretAreaTween, SecretAreaWnd, ScrectAreaWndPrefab);
    }

    private void BindPaging(TopStatusBar bar)
    {
        RoomAreaTween.onFinished += _ => TakeMapInput(true);
        SecretAreaTween.onFinished += _ => TakeMapInput(true);
        bar.ToLeftPageBtn.Clicked = () => Tap(PageSide.Left);
        bar.ToRightPageBtn.Clicked = () => Tap(PageSide.Right);
        BindDrag(bar.ToLeftPageBtn.Object, PageSide.Left);
        BindDrag(bar.ToRightPageBtn.Object, PageSide.Right);
        BindDrag(MapMoveAreaLeft, PageSide.Left);
        BindDrag(MapMoveAreaRight, PageSide.Right);
    }

    private void BindDrag(SceneObject handle, PageSide side) => handle.GetOrAdd<UGUIExtDrag>().triggers =
    [
        (PointerKind.BeginDrag, e => ScrollState?.OnBeginDrag(side, e)),
        (PointerKind.Drag, e => ScrollState?.OnDrag(side, e)),
        (PointerKind.EndDrag, e => ScrollState?.OnEndDrag(side, e)),
    ];

    private void Tap(PageSide side)
    {
        if (MainScreenAnim || Clock.Time - m_DragMainTime <= m_DragMainCD || CheckrefershTime() || !MayOpen(side))
            return;
        ScrollState?.OnDoMove(side, null);
        // Who was asked about unsaved things and has stayed can press again at once.
        if (MainScreenAnim)
            m_DragMainTime = Clock.Time;
    }

    /// <summary>Tells the player if the story has not opened the way yet.</summary>
    private static bool MayOpen(PageSide side) =>
        side == PageSide.Left || SystemGate.MayEnter(SysValSetting.ID.Secret_Open_Need_MainTrigger, SharedStrings.SecretAreaClosed);

    private void TakeMapInput(bool takes)
    {
        if (MapWnd.Alive())
            MapWnd.MapGraphicRaycaster.BlocksPointer = takes;
    }

    /// <summary>The next page begins without anyone's way back and with a status bar that can be seen.</summary>
    private void LeavePage()
    {
        MainScreenAnim = true;
        if (TopStatusBar.Instance is not { } bar)
            return;
        if (!m_bDontCloseReturn)
            bar.ClearReturnAction();
        m_bDontCloseReturn = false;
        bar.WndTweenA(1, 1, 0, 1);
    }

    private void BeginOn(IScrollStatus page) => ScrollState = page;

    private void Arrive(IScrollStatus page, Action? arrived)
    {
        ScrollState = page;
        // Before the action, which may want to go on to another page.
        MainScreenAnim = false;
        PlacePageButtons();
        TopStatusBar.Instance.OrNone()?.ShowMapButtons(!HaveAnotherWnd());
        arrived?.Invoke();
    }
}
