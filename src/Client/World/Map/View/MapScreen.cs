using System.Collections;
using System.Numerics;
using Assets.Modules.Characters;
using Assets.Modules.Maps;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Units;

namespace MapSpace;

/// <summary>The world map itself: the sea, the points on its islands and the hero who travels between them. North is y.</summary>
public sealed partial class MapScreen : GameComponent
{
    private const float HeroScale = 0.0013f;
    private const float FogDensity = 0.3f;

    /// <summary>The island in the middle of the view is this far away, and stays clear.</summary>
    private const float FogStart = 2.1f;

    private static readonly Vector3 MapHeroOrgRotation = new(-30, 0, 0);

    [Wired] private SceneObject BackgroundParent = null!;
    [Wired] private Canvas MediumCanvas = null!;
    [Wired] private TweenAlpha StageAreaTwnA = null!;
    [Wired] private SceneObject CharaMoveArea = null!;
    [Wired] private Template HeroPrefab = null!;
    [Wired] private Template NormalBackground = null!;
    [Wired] private Template HistoryBackground = null!;

    private readonly MapManager MapManager = Service<MapManager>();
    private readonly Character Character = Service<Character>();
    private readonly PlayerSetting PlayerSetting = Service<PlayerSetting>();
    private SceneObject? WorldMapBG;
    private Routine? _reveal;

    /// <summary>For what other windows put on the map; it is drawn before everything else there.</summary>
    [Wired] public Canvas m_MapCanvas { get; private set; } = null!;

    public ImageHeroAni MapHeroAni { get; private set; } = null!;

    /// <summary>Another page of the hub is shown.</summary>
    public bool m_MapLock { get; set; }

    private static MapWnd? MapWnd => MainScreen.Instance.OrNone()?.MapWnd.OrNone();

    private static bool IsPageOpen => MapWnd is { IsShowStagePage: true };

    /// <summary>Shows the hero whom the player has chosen.</summary>
    public void UpdateCharaAni() => MapHeroAni.SetData(Settings.Heros.Find(Character.SetHeroSettingId));

    /// <summary>Either way he can't be seen until he fades or drops in.</summary>
    public void ShowHero(bool show)
    {
        if (!show)
            EndWalk();
        MapHeroAni.SetAlpha(0);
        MapHeroAni.Object.Active = show;
    }

    public void ShowMediumArea(bool show)
    {
        StageAreaTwnA.Enabled = false;
        StageAreaTwnA.value = show ? 1 : 0;
        StageAreaTwnA.Object.Active = show;
    }

    /// <summary>Lets clouds, ships and glitter follow the player's options.</summary>
    public void CheckMapEffect() => WorldMapBG?.FindAndCloseBattleEffect(PlayerSetting.DetailsInForce.MapEffect);

    /// <summary>The points fade in, the view goes to the hero, and he drops in.</summary>
    public void MoveCameraToHeroAndShowHero()
    {
        _reveal?.Stop();
        if (IsRunning)
            _reveal = StartRoutine(MoveCameraToHeroAndShowHeroAni());
    }

    protected override void OnCreated()
    {
        MapHeroAni = HeroPrefab.Copy<ImageHeroAni>(CharaMoveArea);
        MapHeroAni.Object.SetLayer(MediumCanvas.Object.Layer);
        MapHeroAni.Object.LocalPosition = Vector3.Zero;
        MapHeroAni.Object.LocalScale = new Vector3(HeroScale, HeroScale, 1);
        UpdateCharaAni();
        Listen(Character.MainHeroChanged, UpdateCharaAni);
        SetWorldMapBG(NormalBackground);
        BuoyYTwnP.onChanged += _ => SetBuoyPos(BuoyY.Position);
        ResetWorldMapAxisY();
        RecallStayPoint();
    }

    // Hiding the map cuts off whatever ran, so it is put in order here.
    protected override void OnEnabled()
    {
        (Fog.IsOn, Fog.Color, Fog.Density, Fog.Start) = (true, Color.White, FogDensity, FogStart);
        EndWalk();
        if (!m_MapLock && !NeedSetPosition)
            ShowAtOnce();
        if (_isBuildDue)
            UpdateMap();
    }

    protected override void OnDisabled()
    {
        if (IsDrag && MapWnd != null)
            DragEnd();
    }

    protected override void OnStart() => CheckAndSetCameraFOV();

    protected override void OnUpdate()
    {
        FollowFingers();
        ClearNames();
        MapHeroAni.Object.LocalAngles = MapHeroOrgRotation + new Vector3(WorldMapAxis.LocalAngles.X, 0, 0);
    }

    protected override void OnDestroyed() => (Fog.IsOn, Fog.Start) = (false, 0);

    private void SetWorldMapBG(Template background)
    {
        if (WorldMapBG?.Template == background)
            return;
        WorldMapBG?.Destroy();
        WorldMapBG = background.Copy(BackgroundParent);
        var ocean = WorldMapBG.GetBelow<Collider>()!.Object.Add<PointerEvents>();
        ocean.Dragged = Drag;
        ocean.DragEnded = _ => DragEnd();
        CheckMapEffect();
    }

    private void ShowAtOnce()
    {
        _reveal?.Stop();
        ShowMediumArea(true);
        // Only hiding him cuts off a drop.
        if (MapHeroAni.State == ImageHeroAni.AniState.Show)
            MapHeroAni.Object.Active = false;
        MapHeroAni.SetAniState(ImageHeroAni.AniState.Wait);
        MapHeroAni.Object.Active = true;
        MapHeroAni.TwnA.Enabled = false;
        MapHeroAni.SetAlpha(1);
    }

    private IEnumerator MoveCameraToHeroAndShowHeroAni()
    {
        yield return Wait.Until(() => MapHeroAni.IsLoadEnd);
        ShowHero(false);
        ShowMediumArea(true);
        StageAreaTwnA.ResetToPlay();
        yield return Wait.Seconds(StageAreaTwnA.duration / 2);
        // An open stage page has framed the view already.
        if (!IsPageOpen)
            yield return Wait.Seconds(GlideTo(MapHeroAni.Object.Position));
        if (m_StandingRemainPoint == null)
            yield break;
        UpdateCharaAni();
        ShowHero(true);
        MapHeroAni.SetAniState(ImageHeroAni.AniState.Show);
    }
}
