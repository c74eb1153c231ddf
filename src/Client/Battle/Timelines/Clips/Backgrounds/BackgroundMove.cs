/*
 * Moves the chosen backgrounds of one camera from where they stand to an end position. Aim notes
 * start and end for each of them, and must come before Apply and Snap, which only place objects
 * from that list. Restore ignores the list and works from the positions kept by the Director.
 */
using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Slides a camera's backgrounds, in an arc if wanted.</summary>
public sealed class BackgroundMove() : CurveClip(followsTime: true)
{
    /// <summary>
    /// Is cast to TargetCamera, so both enums must keep the same numbers for the same cameras.
    /// </summary>
    public BackgroundMoveTarget m_Target;
    public BackgroundMoveType m_Type;
    public TargetBackground m_TargetBackground = TargetBackground.All;
    /// <summary>
    /// A distance for MoveOffset, the end position itself for MoveToFixedPosition, and unused on
    /// the way back to the origin.
    /// </summary>
    public Vector3 m_Offset;
    public float m_Hight;
    public float m_HightPower = 0.5f;

    /// <summary>For an attacker who faces right, x is negated.</summary>
    public bool m_Mirror = true;

    // Timelines may carry these; they change nothing.
    public BackgroundRotationType m_RotationType;
    public Vector3 m_Angle;
    public bool m_XMirror = true, m_YMirror = true, m_ZMirror = true;

    private List<(SceneObject Target, Vector3 From, Vector3 To)> m_Infos = [];

    protected override bool Aim()
    {
        var offset = Mirror(m_Offset, m_Mirror, false, false);
        // From x 2 with an unmirrored offset of 3, MoveOffset ends at 5 and MoveToFixedPosition at
        // 3.
        m_Infos = [.. Director.GetBackgrounds(m_TargetBackground, (TargetCamera)m_Target).Select(slot => (slot.Object, slot.Object.LocalPosition, m_Type switch
        {
            BackgroundMoveType.MoveOffset => slot.Object.LocalPosition + offset,
            BackgroundMoveType.MoveToFixedPosition => offset,
            _ => HomeOf(slot.Kind),
        }))];
        return true;
    }

    protected override void Apply(float share) => Move(share, Arc(m_HightPower) * m_Hight);

    /// <summary>
    /// Leaves out the arc, so the background lands exactly on its end position.
    /// </summary>
    protected override void Snap() => Move(1, 0);

    protected override void Restore()
    {
        // Covers all kinds of the camera, even if the clip moved only one.
        foreach (var (kind, background) in Director.GetBackgrounds(TargetBackground.All, (TargetCamera)m_Target))
            background.LocalPosition = HomeOf(kind);
    }

    private Vector3 HomeOf(TargetBackground kind) => Director.BGInitPosition[TimeLineEditor.BackgroundKey(kind, (TargetCamera)m_Target)];

    private void Move(float share, float height)
    {
        // The height is added to a position worked out anew from the stored ends, so it does not
        // pile up from call to call.
        foreach (var (target, from, to) in m_Infos)
            target.LocalPosition = Vector3.Lerp(from, to, share) + Vector3.UnitY * height;
    }
}
