/*
 * Changes a camera's size as a rate of its default size, so one m_ZoomRate suits cameras of
 * different sizes. Aim takes the present rate and the goal, and Apply writes the blend through
 * Rate, which sends the battle camera's size through the battle and sets the others directly.
 */
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Lets a camera see more or less. The battle camera ends at the zoom that the player chose.</summary>
public sealed class CameraZoom() : CurveClip(followsTime: true)
{
    public TargetCamera m_TargetCamera;
    public ZoomType m_Type;

    /// <summary>Of the camera's default size: below 1 it comes nearer.</summary>
    public float m_ZoomRate = 1;

    private float initZoomRate, oldZoomRate, targetZoomRate;

    private float DefaultSize => m_TargetCamera switch
    {
        TargetCamera.BattleCamera => Battle?.DefaultOrthographicSize,
        TargetCamera.SpecialCamera => Battle?.SCameraDefaultOrthSize,
        _ => Battle?.CCameraDefaultOrthSize,
    } ?? 1;

    /// <summary>
    /// With a default of 5, a size of 4 reads as 0.8, and writing 0.8 sets 4 again. Without a
    /// camera it reads 1.
    /// </summary>
    private float Rate
    {
        get => CameraOf(m_TargetCamera)?.Size / DefaultSize ?? 1;
        set
        {
            if (m_TargetCamera == TargetCamera.BattleCamera)
                Battle?.SetCameraSize(value * DefaultSize);
            else
                CameraOf(m_TargetCamera)?.Size = value * DefaultSize;
        }
    }

    /// <summary>
    /// The battle camera's origin is taken from m_OldCameraSize, not from its present size.
    /// </summary>
    protected override void Record() =>
        initZoomRate = m_TargetCamera == TargetCamera.BattleCamera && Battle is { } battle ? battle.m_OldCameraSize / DefaultSize : Rate;

    protected override bool Aim()
    {
        (oldZoomRate, targetZoomRate) = (Rate, m_Type == ZoomType.Zoom ? m_ZoomRate : initZoomRate);
        return true;
    }

    protected override void Apply(float share) => Rate = float.Lerp(oldZoomRate, targetZoomRate, share);

    protected override void Restore() => Rate = initZoomRate;
}
