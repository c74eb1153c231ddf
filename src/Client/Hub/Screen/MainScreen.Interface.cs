using System.Numerics;
using GameCore;
using MapSpace;
using Vyr.Engine;

namespace Vyr.Hub;

// The parts of the interface that come when the screen has decided to show itself.
public sealed partial class MainScreen
{
    private const float ShowTime = 0.5f;

    [Wired] private Template TopStatusBarPrefab = null!;
    [Wired] private Template MapWndPrefab = null!;
    [Wired] private Template RoomAreaParticle = null!;
    [Wired] private Template ScrectAreaParticle = null!;

    private float ToPageBtnX;

    public MapWnd? MapWnd { get; private set; }

    public MapScreen? MapScreen => MapWnd.OrNone()?.MapScreen.OrNone();

    public SceneObject? RoomAreaEffect { get; private set; }

    public SceneObject? SecretAreaEffect { get; private set; }

    /// <summary>Switches the map's buttons, both side pages and the ways there on or off together.</summary>
    public void SetInterfaceAction(bool open)
    {
        TopStatusBar.Instance?.ShowMapButtons(open);
        ShowMapMoveArea(open);
        SecretAreaTween.Object.Active = open;
        RoomAreaTween.Object.Active = open;
    }

    /// <summary>Brings the map back after an activity's page.</summary>
    public void CloseActivityPage()
    {
        ShowMap();
        SetInterfaceAction(true);
    }

    public void ShowLeftMove(bool show) => ShowStrip(MapMoveAreaLeft, show);

    public void ShowRightMove(bool show) => ShowStrip(MapMoveAreaRight, show);

    /// <summary>Shows or hides all that leads from page to page.</summary>
    public void ShowMapMoveArea(bool show)
    {
        // No page lies beside a village.
        show &= MapWnd is not { VillageWndAct: true };
        ShowLeftMove(show);
        ShowRightMove(show);
        RoomWndArrow.Active = SecretWndArrow.Active = show;
    }

    // The same, for windows that were opened from a side page.
    public void ShowSecretMoveArea(bool show) => ShowMapMoveArea(show);

    public void ShowRoomMoveArea(bool show) => ShowMapMoveArea(show);

    /// <summary>Makes the status bar, the map and the pages; once, however often it is called.</summary>
    private void InterfaceInitialize()
    {
        if (ScrollState != null)
            return;
        var bar = TopStatusBarPrefab.Copy<TopStatusBar>(StatusAreaWnd);
        ToPageBtnX = bar.ToLeftPageBtn.Box.SizeDelta.X;
        SizePageButtons();
        LoadingCanvas.SetLoad(70, 100);
        RoomAreaEffect = AddEffect(RoomAreaParticle, RoomBlock.Object);
        SecretAreaEffect = AddEffect(ScrectAreaParticle, SecretBlock.Object);
        MapWnd = MapWndPrefab.Copy<MapWnd>(MapAreaWnd);
        BindPaging(bar);
        BeginOn(new MapStatus(this));
        PlacePageButtons();
        // The loading panel gives way to the main canvas; without one there is nothing to wait for.
        if (LoadingCanvas.m_LoadingShowObj.Active)
            LoadingCanvas.OnRunEnd = FadeIn;
        else
            FadeIn();
    }

    private void FadeIn() => MainCanvasTweenA(0, 1, ShowTime, 1);

    private SceneObject AddEffect(Template effect, SceneObject parent)
    {
        var copy = effect.Duplicate(parent, new Vector3(0, 0, -1));
        copy.SetLayer(Object.Layer);
        return copy;
    }

    private void ShowMap()
    {
        if (MapScreen is { } map)
            map.Object.Active = true;
    }

    private void CloseMapWindows()
    {
        if (MapWnd.Alive())
            MapAreaWnd.DestroyChildren(MapWnd.Object);
        // Some had switched the pages off, and can't bring them back any more.
        SecretAreaTween.Object.Active = RoomAreaTween.Object.Active = true;
    }

    private static void ShowStrip(SceneObject strip, bool show)
    {
        strip.Active = show;
        TopStatusBar.Instance?.ShowPageBtn(show);
    }
}
