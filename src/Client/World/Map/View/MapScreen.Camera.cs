using System.Numerics;
using Vyr.Engine;

namespace MapSpace;

// The rig carries the cameras. It slides from west to east, and pitches to look at the buoy, which slides from south to north.
public sealed partial class MapScreen
{
    public const float UpBorder = 3.5f;
    public const float DownBorder = -1.5f;
    public const float RightBorder = 3;
    public const float LeftBorder = -3;

    /// <summary>How much nearer the rig comes while the stage page is open.</summary>
    private const float PageZoom = 0.15f;

    private const float CameraToTargetOffset = 1.2f;

    [Wired] private SceneObject WorldMapAxis = null!;
    [Wired("WorldMapAxis")] private TweenPosition WorldMapAxisTwnP = null!;
    [Wired("BuoyY")] private TweenPosition BuoyYTwnP = null!;
    [Wired] private Camera MapRearCamera = null!;

    private bool m_bBorderXLock = true;

    /// <summary>A walk takes the view along, until the player takes it over.</summary>
    private bool IsCanDoCameraAni;

    [Wired] public SceneObject BuoyY { get; private set; } = null!;

    public Vector3 WorldMapAxisPosition
    {
        get => WorldMapAxis.Position;
        set => WorldMapAxis.Position = value;
    }

    /// <summary>How far the buoy floats above the place that the view shows.</summary>
    public static float GetBouyToTargetOffset(float y) => y / 10 + CameraToTargetOffset;

    public void ShowWorldMapAxis(bool show) => WorldMapAxis.Active = show;

    private void FollowHero(bool follows) => IsCanDoCameraAni = follows;

    public void MoveCameraToHero()
    {
        IsCanDoCameraAni = false;
        GlideTo(MapHeroAni.Object.Position);
    }

    /// <summary>Shows a place of the world at once.</summary>
    public void MoveCameraToTargetPoint(Vector3 place)
    {
        StopCamera();
        WorldMapAxisPosition = WorldMapAxisPosition with { X = place.X };
        SetBuoyPos(BuoyAbove(place));
    }

    /// <summary>Moves the view to a place of the world. It has two distances only, with the stage page and without, so it can't drift.</summary>
    public void LookAt(Vector3 place, float duration, bool checksBorder = true)
    {
        CameraTweenPos(new Vector3(place.X, WorldMapAxisPosition.Y, IsPageOpen ? PageZoom : 0), duration, checksBorder);
        BuoyTweenPos(BuoyAbove(place), duration);
    }

    private static void Run(TweenPosition tween, Vector3 to, float duration)
    {
        (tween.from, tween.to, tween.duration) = (tween.value, to, duration);
        tween.ResetToPlay();
    }

    private Vector3 BuoyAbove(Vector3 place) => new(place.X, place.Y + GetBouyToTargetOffset(place.Y), BuoyY.Position.Z);

    /// <summary>Gives the seconds that it takes.</summary>
    private float GlideTo(Vector3 place)
    {
        var way = Math.Abs(WorldMapAxisPosition.X - place.X) + Math.Abs(BuoyY.Position.Y - place.Y);
        var duration = way * 80 / (2 * Screen.Size.X);
        LookAt(place, duration);
        return duration;
    }

    private void CameraTweenPos(Vector3 to, float duration, bool checksBorder)
    {
        m_bBorderXLock = checksBorder;
        Run(WorldMapAxisTwnP, checksBorder ? to with { X = Math.Clamp(to.X, LeftBorder, RightBorder) } : to, duration);
    }

    private void BuoyTweenPos(Vector3 to, float duration) => Run(BuoyYTwnP, to, duration);

    private void StopCamera() => WorldMapAxisTwnP.Enabled = BuoyYTwnP.Enabled = false;

    /// <summary>Aims the rig, within the borders.</summary>
    private void SetBuoyPos(Vector3 pos)
    {
        BuoyY.Position = pos with { Y = Math.Clamp(pos.Y, DownBorder, UpBorder) };
        if (m_bBorderXLock)
            WorldMapAxisPosition = WorldMapAxisPosition with { X = Math.Clamp(WorldMapAxisPosition.X, LeftBorder, RightBorder) };
        ResetWorldMapAxisY();
    }

    private void ResetWorldMapAxisY() => WorldMapAxis.LocalRotation = Angles.Look((BuoyY.Position - WorldMapAxisPosition) with { X = 0 });
}
