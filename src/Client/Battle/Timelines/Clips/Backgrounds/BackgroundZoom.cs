/*
 * Scales backgrounds from the size they have when the clip begins to a multiple of their recorded
 * one. Record stores the scale of all the camera's backgrounds, Aim works out which share of it
 * the targeted ones have now, and Apply blends that share towards the goal. Restore writes the
 * recorded scales back.
 */
using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Scales a camera's backgrounds.</summary>
public sealed class BackgroundZoom() : CurveClip(followsTime: true)
{
    public TargetCamera m_TargetCamera;
    public ZoomType m_Type;
    public TargetBackground m_TargetBackground = TargetBackground.All;

    /// <summary>Of the scale that a background had before any clip played.</summary>
    public float m_ZoomRate = 1;

    private Dictionary<SceneObject, Vector3> initScale = [];
    private Dictionary<SceneObject, float> oldZoomRate = [];

    protected override void Record() =>
        initScale = Director.GetBackgrounds(TargetBackground.All, m_TargetCamera).ToDictionary(slot => slot.Object, slot => slot.Object.LocalScale);

    protected override bool Aim()
    {
        // The share is read from X alone: recorded 2 and now 1 gives 0.5. A recorded X of 0 counts
        // as 1, which avoids a division by zero.
        oldZoomRate = Director.GetBackgrounds(m_TargetBackground, m_TargetCamera)
            .ToDictionary(slot => slot.Object, slot => initScale[slot.Object].X is var full and not 0 ? slot.Object.LocalScale.X / full : 1);
        return true;
    }

    protected override void Apply(float share)
    {
        foreach (var (background, rate) in oldZoomRate)
            background.LocalScale = initScale[background] * float.Lerp(rate, m_Type == ZoomType.Zoom ? m_ZoomRate : 1, share);
    }

    protected override void Restore()
    {
        foreach (var (background, scale) in initScale)
            background.OrNone()?.LocalScale = scale;
    }
}
