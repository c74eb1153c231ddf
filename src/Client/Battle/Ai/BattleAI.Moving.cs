/*
 * Turns a target into a walk, in two stages that share the ways cached in _distances. While the AI
 * thinks, MeasureWays fills the cache over several frames; TryActCloseToTarget then makes the same
 * choice from it without a pause. Only when the routine it hands out is run does
 * MoveToClosestTarget choose again and move the unit. Each failure on that way ends in Stay, so
 * the turn still closes.
 */
using System.Collections;
using BattleSpace;
using GameCore.BattleGameCore;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <remarks>Walking towards a target.</remarks>
public partial class BattleAI
{
    private const int WaysPerFrame = 3;

    /// <summary>The ways that were measured in this activation.</summary>
    private readonly Dictionary<(GridPos From, GridPos To), int> _distances = [];

    /// <summary>Fails when the unit stands where it would go.</summary>
    public bool TryActCloseToTarget(AiActCloseToTarget act, IEnumerable<BattleUnit> targets, out IEnumerator? routine)
    {
        var target = targets.FirstOrDefault();
        // If no cell is found at all, the comparison is false too: the action counts as done, and
        // MoveToClosestTarget ends the turn through Stay.
        routine = target == null ? null
            : target == Owner ? Stay()
            : ChooseCell(target, Base.GetAllFindMovePath(Owner), mayStay: true).Finish() == Owner.m_Pos ? null
            : MoveToClosestTarget(target);
        return routine != null;
    }

    /// <inheritdoc cref="ApproachSearch"/>
    public static bool TryFindToTargetClosestPos(
        BattleBase battle, IEnumerable<GridPos> reachable, IEnumerable<GridPos> castable, GridPos targetPos, out GridPos pos)
    {
        var found = new ApproachSearch(reachable, castable, targetPos, battle.DistanceOfTwoPos).Finish();
        pos = found ?? default;
        return found != null;
    }

    /// <param name="target">Without one, the nearest opponent.</param>
    public IEnumerator MoveToClosestTarget(BattleUnit? target)
    {
        // The groups are flattened in order of their key, so an empty nearest group passes on to
        // the next.
        if (target == null || target == Owner)
            target = Base.GetTargetDistance(Owner).OrderBy(group => group.Key).SelectMany(group => group.Value).FirstOrDefault();
        if (target == null)
        {
            LogAiError("MoveToClosestTarget target null");
            yield return Stay();
            yield break;
        }
        Base.m_FocusUnitFMD = Base.GetAllFindMovePath(Owner);
        if (ChooseCell(target, Base.m_FocusUnitFMD, mayStay: false).Finish() is not { } pos)
        {
            LogAiWarning($"TryFindToTargetClosestPos Not Found {(target, Owner)}");
            yield return Stay();
            yield break;
        }
        Base.SetCtrlState(BattleBase.CtrlState.ViewMove);
        if (!Base.CheckFocusUnitCanMoveThenShowStep(pos, out var path))
        {
            LogAiWarning($"TryFindToTargetClosestPos MovingCtrl fail {(target, Owner)}");
            yield return Stay();
            yield break;
        }
        Owner.UpdateRAP(BattleBase.GetMoveBeforeUseRAP(Owner, path));
        yield return Base.UnitMovePos(Owner, true, false);
    }

    /// <summary>Measures ahead, a few a frame, the ways that the decision will ask for.</summary>
    private IEnumerable<Wait> MeasureWays(BattleUnit? target)
    {
        if (target == null || target == Owner)
            yield break;
        yield return Wait.EndOfFrame;
        var search = ChooseCell(target, Base.GetAllFindMovePath(Owner), mayStay: true);
        // Seven ways, for example, pause after the third and the sixth.
        for (var measured = 1; search.MeasureNext(); measured++)
        {
            if (measured % WaysPerFrame == 0)
                yield return Wait.EndOfFrame;
        }
        yield return Wait.EndOfFrame;
    }

    /// <summary>
    /// Cells of living units are no goals. With mayStay the unit's own cell competes, which shows
    /// that it already stands best; without it the unit has to leave.
    /// </summary>
    private ApproachSearch ChooseCell(BattleUnit target, List<FindMoveData> paths, bool mayStay)
    {
        var taken = Base.AllAliveUnits.Where(unit => !mayStay || unit != Owner).Select(unit => unit.m_Pos).ToHashSet();
        return new ApproachSearch(
            paths.Select(path => path.vTo).Where(pos => !taken.Contains(pos)),
            SkillAreas.GetFirstAtkPos(Base, Base.m_BattleMap, Owner, target.m_Pos), target.m_Pos, Distance);
    }

    /// <summary>
    /// Holds only while nobody moves, so Think empties the cache at the start of each activation.
    /// </summary>
    private int Distance(GridPos from, GridPos to) =>
        _distances.TryGetValue((from, to), out var known) ? known : _distances[(from, to)] = Base.DistanceOfTwoPos(from, to);
}
