using System.Numerics;
using BattleSpace;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Moves units, with a hop if wanted. They stay where it leaves them; only their lift and order are restored.</summary>
public sealed class UnitMove() : CurveClip(followsTime: true)
{
    public ActionType m_Target;
    public int m_SortingOrder;
    public UnitMoveType m_Type;

    /// <summary>The place of <see cref="UnitMoveType.MoveToFixedObject"/>.</summary>
    public SceneObject? m_Object;

    /// <summary>x and z lie on the board, x forwards for a unit that faces left; y lifts the figure.</summary>
    public Vector3 m_Offset;

    /// <summary>The height of the hop.</summary>
    public float m_Hight;

    /// <summary>The share of the clip at which the hop is highest.</summary>
    public float m_HightPower = 0.5f;

    public bool m_InheritFacing;

    /// <summary>With <see cref="UnitMoveType.MoveToSkillCenter"/>: to the cell behind the centre, which becomes the unit's own.</summary>
    public bool m_MoveToFinalPosition;

    private readonly List<UnitMoveInfo> m_MoveInfos = [];

    // Kept over a pause: seen from its new cell, a unit would be sent back through the centre.
    private readonly Dictionary<BattleUnit, BattleCell?> _castEnds = [];

    private bool IsInWorld => m_Type == UnitMoveType.MoveToFixedObject;

    private bool TakesCell => m_Type == UnitMoveType.MoveToSkillCenter && m_MoveToFinalPosition;

    protected override void Record() => _castEnds.Clear();

    protected override bool Aim()
    {
        m_MoveInfos.Clear();
        foreach (var unit in Units(m_Target))
        {
            unit.VisibleOrder = m_SortingOrder;
            var start = IsInWorld ? unit.Object.Position : unit.Object.LocalPosition;
            if (GoalOf(unit, start) is var (goal, lift))
                m_MoveInfos.Add(new UnitMoveInfo(unit, start, goal, unit.Lift, lift));
        }

        return true;
    }

    protected override void Apply(float share)
    {
        foreach (var move in m_MoveInfos)
        {
            var lift = float.Lerp(move.startHeight, move.targetHeight, Progress) + Arc(m_HightPower) * m_Hight;
            Place(move.Control, Vector3.Lerp(move.StartPosition, move.TargetPosition, share), lift);
        }
    }

    protected override void Snap()
    {
        foreach (var move in m_MoveInfos)
        {
            Place(move.Control, move.TargetPosition, move.targetHeight);
            if (TakesCell && move.Control.Alive() && _castEnds.GetValueOrDefault(move.Control) is { } cell)
                move.Control.SetPos(cell.m_Pos.x, cell.m_Pos.y, true);
        }
    }

    protected override void Restore()
    {
        foreach (var unit in Units(m_Target))
        {
            unit.VisibleOrder = 0;
            unit.Lift = UnitLift.Rest;
        }
    }

    private void Place(BattleUnit unit, Vector3 place, float lift)
    {
        if (!unit.Alive())
            return;
        if (IsInWorld)
        {
            unit.Object.Position = place;
            return;
        }

        unit.Object.LocalPosition = place;
        unit.Lift = lift;
    }

    /// <summary>Nothing if what the goal is measured from is absent; the unit then stays where it stands.</summary>
    private (Vector3 Place, float Lift)? GoalOf(BattleUnit unit, Vector3 start)
    {
        var offset = new Vector3(-m_Offset.X, -m_Offset.Z, 0);
        var turned = m_InheritFacing ? unit.aUnitMoveDirect.TurnOnBoard(offset) : offset;
        var rise = m_Offset.Y;
        switch (m_Type)
        {
            case UnitMoveType.MoveOffset:
                return (start + turned, unit.Lift + rise);
            case UnitMoveType.MoveToAttacker or UnitMoveType.MoveToAttackerGround:
                return Beside(Director.Attacker, m_Type == UnitMoveType.MoveToAttackerGround);
            case UnitMoveType.MoveToDefender or UnitMoveType.MoveToDefenderGround:
                return Beside(m_Target == ActionType.Defender ? unit : DefenderAt(0), m_Type == UnitMoveType.MoveToDefenderGround);
            case UnitMoveType.MoveToSkillCenter when (TakesCell ? CastEndOf(unit) : Director.SkillCenter) is { } cell:
                return (cell.Object.LocalPosition + turned + BattleUnit.UnitOffset, UnitLift.Rest + rise);
            case UnitMoveType.MoveToWorld when Battle is { } battle:
                return (offset - Vector3.Transform(battle.m_AreaOffset.LocalPosition, battle.m_BHerosObj.Rotation), UnitLift.Rest + rise);
            case UnitMoveType.MoveToFixedObject when m_Object.Alive():
                return (m_Object.Position + offset, unit.Lift);
            case UnitMoveType.BackToOrigin:
                return (unit.InitialPosition, UnitLift.Rest);
            case UnitMoveType.MoveToBattleCamera when Battle?.m_BCameraObj.LocalPosition is { } rig:
                var middle = 6 + 1.24f * rig.Y;
                return (new Vector3(middle - rig.X, middle - rig.Z, start.Z) + offset, start.Z + rise);
            case UnitMoveType.MoveToSpecialCamera or UnitMoveType.MoveToCutInCamera when Battle is { } battle:
                var camera = m_Type == UnitMoveType.MoveToSpecialCamera ? battle.m_SpecialCamera : battle.m_CutInCamera;
                return (camera.Object.Position + offset, start.Z + rise);
            default:
                return null;
        }

        (Vector3, float)? Beside(BattleUnit? other, bool isOnGround) =>
            other == null ? null : (other.Object.LocalPosition + turned, isOnGround ? UnitLift.Rest + 2 * rise : other.Lift + rise);
    }

    private BattleCell? CastEndOf(BattleUnit unit)
    {
        if (Director.SkillCenter is not { } centre)
            return null;
        if (!Director.SkillSettingHasMoveToCastPos)
        {
            // A dash that finds no room behind its aim is played on the spot; any other skill has the wrong timeline.
            if (Director.XmlSkill?.SpreadShape.IsDash() != true)
                EngineLog.Warning($"Skill timeline require move unit to pos but skill setting not allow. {unit}");
            return null;
        }

        _castEnds.TryAdd(unit, Battle?.GetBattleCell(BattleBase.GetFinalSkillSettingHasMoveToCastPos(unit.m_Pos, centre.m_Pos)));
        return _castEnds[unit];
    }

    private sealed record UnitMoveInfo(BattleUnit Control, Vector3 StartPosition, Vector3 TargetPosition, float startHeight, float targetHeight);
}
