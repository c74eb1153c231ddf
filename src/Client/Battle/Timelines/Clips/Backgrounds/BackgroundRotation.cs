/*
 * Turns the chosen backgrounds of one camera by blending angles. Aim stores start and end angles
 * for each of them and has to run before Apply, which sets the blend for the given share. Restore
 * does not use the stored starts but sets the rotation to none.
 */
using System.Numerics;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Turns a camera's sprite background; meshes and images never turn.</summary>
public sealed class BackgroundRotation() : CurveClip(followsTime: true)
{
    public BackgroundMoveTarget m_Target;
    public BackgroundRotationType m_RotationType;
    public Vector3 m_Angle;
    public TargetBackground m_TargetBackground = TargetBackground.All;

    /// <summary>For an attacker who shows its back, x is negated.</summary>
    public bool m_XMirror = true;

    public bool m_YMirror = true, m_ZMirror = true;

    // Timelines may carry it; it changes nothing.
    public Vector3 m_Offset;

    private List<(SceneObject Target, Vector3 From, Vector3 To)> m_Infos = [];

    protected override bool Aim()
    {
        // X is kept out of the common mirroring because it depends on whether the attacker shows
        // its back: 10 then becomes -10.
        var angle = Mirror(m_Angle, false, m_YMirror, m_ZMirror);
        if (m_XMirror && Director.Attacker is { IsBack: true })
            angle.X = -angle.X;
        // Offset may end beyond a full turn: 350 plus 20 gives 370, so the background turns on by
        // 20 instead of back by 340.
        m_Infos = [.. Director.GetBackgrounds(m_TargetBackground, (TargetCamera)m_Target).Select(slot => (slot.Object, slot.Object.LocalAngles, m_RotationType switch
        {
            BackgroundRotationType.Offset => slot.Object.LocalAngles + angle,
            BackgroundRotationType.Fixed => angle,
            _ => ShortWay.To(Vector3.Zero, slot.Object.LocalAngles),
        }))];
        return true;
    }

    protected override void Apply(float share)
    {
        // Each axis is blended as a plain number, so a start of 350 and a fixed end of 10 run back
        // through 180.
        foreach (var (target, from, to) in m_Infos)
            Director.SetRotation(target, Vector3.Lerp(from, to, share));
    }

    protected override void Restore()
    {
        // Resets all kinds of the camera, whichever the clip turned.
        foreach (var (_, background) in Director.GetBackgrounds(TargetBackground.All, (TargetCamera)m_Target))
            background.LocalRotation = Quaternion.Identity;
    }
}
