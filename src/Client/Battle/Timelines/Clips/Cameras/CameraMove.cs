/*
 * Slides a camera's mount from where it stands when the clip begins to a goal, with an optional
 * hop in height. Aim fixes both ends once, so a target that moves later isn't followed. The battle
 * camera's goal comes from GoalOfRig, the other cameras' from the short switch in Aim. Record
 * keeps the first position, which serves both BackToOrigin and Restore.
 */
using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Moves a camera, in an arc if wanted. Without what its goal is measured from, the camera stays.</summary>
public sealed class CameraMove() : CurveClip(followsTime: true)
{
    /// <summary>How far the rig stands below what it shows, for each unit of the camera's height on it.</summary>
    private const float Drop = 0.114f;

    private static readonly Vector3 UnitOffset = new(0, -1.1f, 0);

    public TargetCamera m_TargetCamera;

    /// <summary>For the battle camera.</summary>
    public CMoveType m_FocusType;

    /// <summary>For the other two.</summary>
    public SCMoveType m_SCFocusType;

    /// <summary>The place of <see cref="CMoveType.FixedObject"/>.</summary>
    public SceneObject? m_Object;

    public Vector3 m_FocusOffset;
    public float m_Hight;
    /// <summary>
    /// The share of the clip at which the arc is highest; 0.5 puts the peak halfway.
    /// </summary>
    public float m_HightPower = 0.5f;
    public bool m_InheritFacing;
    public bool m_XMirror, m_YMirror, m_ZMirror;

    private Vector3 InitPosition, m_OldPos, m_TargetPos;

    private SceneObject? Mount => MountOf(m_TargetCamera);

    protected override void Record() => InitPosition = Mount?.LocalPosition ?? default;

    protected override bool Aim()
    {
        if (Mount is not { } mount)
            return false;
        m_OldPos = mount.LocalPosition;
        // The offset is turned with the attacker first and mirrored afterwards, so the mirrors act
        // on the turned axes.
        var offset = Mirror(m_InheritFacing ? TurnWithAttacker(m_FocusOffset) : m_FocusOffset, m_XMirror, m_YMirror, m_ZMirror);
        var goal = m_TargetCamera == TargetCamera.BattleCamera ? GoalOfRig(Battle!, offset) : m_SCFocusType switch
        {
            SCMoveType.Offset => m_OldPos + offset,
            SCMoveType.World => offset,
            _ => InitPosition,
        };
        m_TargetPos = goal ?? m_OldPos;
        // Without a goal this is false, and CurveClip then calls neither Apply nor Snap.
        return goal != null;
    }

    protected override void Apply(float share) =>
        Mount?.LocalPosition = Vector3.Lerp(m_OldPos, m_TargetPos, share) + Vector3.UnitY * Arc(m_HightPower) * m_Hight;

    /// <summary>
    /// Writes the goal directly, because the inherited Snap would go through Apply and add the arc
    /// for the current Progress.
    /// </summary>
    protected override void Snap() => Mount?.LocalPosition = m_TargetPos;

    protected override void Restore() => Mount?.LocalPosition = InitPosition;

    private Vector3? GoalOfRig(BattleBase battle, Vector3 offset)
    {
        // A camera at local height 10 lowers the goal by 1.14.
        var drop = new Vector3(0, -Drop * battle.m_BCamera.Object.LocalPosition.Y, 0);
        var attacker = Director.Attacker?.Object.Position + drop + UnitOffset;
        var defender = DefenderAt(0)?.Object.Position + drop + UnitOffset;
        var centre = Director.SkillCenter?.Object.Position + drop;
        // A missing attacker, defender or centre makes its sum null, and that null reaches Aim as
        // "no goal". BetweenToSkillCenter prefers the cell at the unit's m_Pos to the place where
        // the unit stands at the moment.
        return m_FocusType switch
        {
            CMoveType.Offset => m_OldPos + offset,
            CMoveType.Attacker => attacker + TurnWithAttacker(offset),
            CMoveType.Defender => defender + TurnWithAttacker(offset),
            CMoveType.SkillCenter => centre + offset,
            CMoveType.World => offset + drop,
            CMoveType.FixedObject => m_Object.OrNone()?.Position + offset + drop,
            CMoveType.BackToOrigin => InitPosition,
            CMoveType.BetweenToSkillCenter when Director.Attacker is { } unit =>
                ((battle.GetBattleCell(unit.m_Pos)?.Object.Position + drop + UnitOffset ?? unit.Object.Position) + centre) / 2 + offset,
            CMoveType.BetweenToDefender => (attacker + defender) / 2 + offset,
            _ => null,
        };
    }
}
