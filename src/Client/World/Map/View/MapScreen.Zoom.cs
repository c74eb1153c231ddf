using Vyr.Engine;

namespace MapSpace;

// Two fingers pinch instead of dragging. How far they can zoom is between two limits, which are the same for this map.
public sealed partial class MapScreen
{
    private const float BaseNearFOV = 70;
    private const float BaseFarFOV = 70;
    private const float DegreesPerUnit = 0.1f;

    [Wired] private Camera MapMediumCamera = null!;
    [Wired] private Camera MapForwardCamera = null!;

    private float BaseNowFOV = 80;

    /// <summary>A pinch has begun, and not all fingers are lifted yet.</summary>
    private bool IsTouch;

    /// <summary>Pinches are not heeded.</summary>
    public bool BlockScreen { get; set; }

    public float NowFOV => BaseNowFOV;

    public void AddFOV(float value)
    {
        BaseNowFOV += value;
        CheckAndSetCameraFOV();
    }

    public void CheckAndSetCameraFOV()
    {
        BaseNowFOV = Math.Clamp(BaseNowFOV, BaseNearFOV, BaseFarFOV);
        MapRearCamera.FieldOfView = MapMediumCamera.FieldOfView = MapForwardCamera.FieldOfView = BaseNowFOV;
    }

    private void FollowFingers()
    {
        IsTouch &= Touches.All.Count > 0;
        if (BlockScreen || Touches.All is not [var first, var second, ..] || !(first.HasMoved || second.HasMoved))
            return;
        IsTouch = true;
        AddFOV(-Touches.Spread * DegreesPerUnit);
    }
}
