using System.Numerics;
using Vyr.Engine;

namespace Vyr.Hub;

// Where everything stands on screens of any shape.
public sealed partial class MainScreen
{
    private const float WidestShape = 2.3333333f;

    /// <summary>What shows of a hidden page.</summary>
    private const float PageEdge = 80;

    /// <summary>Seconds to wait after a change of size, so that a window that is being pulled is laid out once.</summary>
    private const float UpdateScreenTimeDu = 0.1f;

    [Wired] private Box SecretBgRect = null!;
    [Wired] private Box RoomBgRect = null!;
    [Wired] private Box RoomAreaRect = null!;
    [Wired] private Box StatusAreaRect = null!;
    [Wired] private SceneObject RoomWndArrow = null!;
    [Wired] private SceneObject SecretWndArrow = null!;

    private Vector2 ScreenSize;
    private Vector2 SecretBgRectPos;
    private Vector2 RoomBgRectPos;
    private (Vector2 Min, Vector2 Max) RoomAreaOffsets;
    private (Vector2 Min, Vector2 Max) StatusAreaOffsets;
    private double? LaterUpdateScreenTime;

    /// <summary>Raised when the screen has laid itself out for another size.</summary>
    public event Action? UIScreenUpdateAct;

    /// <summary>How far the status bar keeps away from the sides at 21:9.</summary>
    public float BaseInRange { get; set; } = 150;

    /// <summary>The canvas in design units.</summary>
    public Vector2 CanvasDefaultSize { get; private set; }

    /// <summary>How far windows keep away from both sides of a wide screen.</summary>
    public float StatusAreaScreenDiff { get; private set; }

    /// <summary>The width of a page's edge and of what lies beside it.</summary>
    public float UIScreenSideWidth { get; private set; }

    private void RecordLayout()
    {
        SecretBgRectPos = SecretBgRect.AnchoredPosition;
        RoomBgRectPos = RoomBgRect.AnchoredPosition;
        RoomAreaOffsets = (RoomAreaRect.OffsetMin, RoomAreaRect.OffsetMax);
        StatusAreaOffsets = (StatusAreaRect.OffsetMin, StatusAreaRect.OffsetMax);
        StatusAreaSet();
    }

    private void StatusAreaSet()
    {
        ScreenSize = Screen.Pixels;
        CanvasDefaultSize = Screen.Size;
        var shape = ScreenSize.X / ScreenSize.Y;
        var usual = Screen.Reference.X / Screen.Reference.Y;
        StatusAreaScreenDiff = shape <= usual ? 0
            : MathF.Truncate(MathF.Round((shape - usual) / (WidestShape - usual) * BaseInRange, 1, MidpointRounding.AwayFromZero));
    }

    private void UIScreenSet()
    {
        var (size, inset) = (CanvasDefaultSize, StatusAreaScreenDiff);
        DrawCardBg.Object.LocalScale = new Vector3(Math.Max(size.X / Screen.Reference.X, size.Y / Screen.Reference.Y));
        UIScreenSideWidth = PageEdge + inset;
        var width = size.X - UIScreenSideWidth - inset;
        foreach (var page in new[] { _room, _secret })
        {
            page.Width = width;
            page.X = page == ShownPage ? page.Shown : page.Hidden;
        }

        RoomWndArrow.LocalPosition = new Vector3(width / 2, 0, 0);
        SecretWndArrow.LocalPosition = new Vector3(-width / 2, 0, 0);
        SecretBgRect.AnchoredPosition = SecretBgRectPos - new Vector2(inset, 0);
        RoomBgRect.AnchoredPosition = RoomBgRectPos + new Vector2(inset, 0);
        RoomAreaRect.OffsetMin = RoomAreaOffsets.Min - new Vector2(inset, 0);
        RoomAreaRect.OffsetMax = RoomAreaOffsets.Max - new Vector2(inset, 0);
        StatusAreaRect.OffsetMin = StatusAreaOffsets.Min + new Vector2(inset, 0);
        StatusAreaRect.OffsetMax = StatusAreaOffsets.Max + new Vector2(inset, 0);
        MapAreaWnd.Box!.OffsetMin = new Vector2(inset, 0);
        MapAreaWnd.Box.OffsetMax = new Vector2(-inset, 0);
    }

    internal bool IsMapShown => ShownPage == null;

    private SidePage? ShownPage => (ScrollState as SideStatus)?.Page;

    /// <summary>Gives the page buttons their width, which reaches into the room that a wide screen leaves.</summary>
    private void SizePageButtons()
    {
        if (TopStatusBar.Instance is not { } bar)
            return;
        var inset = StatusAreaScreenDiff;
        SetSides(bar.Box, inset);
        SetSides(bar.PageBtnArea.Box!, -inset);
        bar.ToLeftPageBtn.Box.SizeDelta = new Vector2(ToPageBtnX + inset, 0);
        bar.ToRightPageBtn.Box.SizeDelta = new Vector2(ToPageBtnX + inset, 0);
    }

    private static void SetSides(Box box, float inset)
    {
        box.OffsetMin = box.OffsetMin with { X = inset };
        box.OffsetMax = box.OffsetMax with { X = -inset };
    }

    /// <summary>On a side page, the button that leads back stands beside the other one.</summary>
    private void PlacePageButtons()
    {
        if (TopStatusBar.Instance is not { } bar)
            return;
        var far = CanvasDefaultSize.X - 2 * (ToPageBtnX + StatusAreaScreenDiff);
        bar.LeftWayBack.Active = ShownPage == _room;
        bar.RightWayBack.Active = ShownPage == _secret;
        bar.ToLeftPageBtn.Box.AnchoredPosition = new Vector2(ShownPage == _room ? far : 0, 0);
        bar.ToRightPageBtn.Box.AnchoredPosition = new Vector2(ShownPage == _secret ? -far : 0, 0);
    }

    private void CheckScreen()
    {
        if (LaterUpdateScreenTime == null && ScrollState != null && Screen.Pixels != ScreenSize)
            LaterUpdateScreenTime = Clock.UnscaledTime + UpdateScreenTimeDu;
        if (!(Clock.UnscaledTime > LaterUpdateScreenTime))
            return;
        LaterUpdateScreenTime = null;
        StatusAreaSet();
        UIScreenSet();
        SizePageButtons();
        PlacePageButtons();
        UIScreenUpdateAct?.Invoke();
    }
}
