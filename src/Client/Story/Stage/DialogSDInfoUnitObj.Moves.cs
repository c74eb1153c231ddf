using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Story;

// The record's start cell follows the figure, wherever it goes.
public sealed partial class DialogSDInfoUnitObj
{
    private const byte Jumping = 2;

    /// <summary>A goal that is farther away is reached without a walk; longer ways are lists of goals.</summary>
    private const int LongestLeg = 2;

    /// <summary>The cells that the record sends it to, in their order.</summary>
    public List<GridPos> Goals => m_SDInfo switch
    {
        { vTargetPosList.Count: > 0 } => m_SDInfo.vTargetPosList,
        _ when m_SDInfo.vPos != m_SDInfo.vTargetPos => [m_SDInfo.vTargetPos],
        _ => [],
    };

    /// <summary>Shows the figure's mood, and walks or jumps from goal to goal.</summary>
    public IEnumerator UnitSetMoving(Atlas emotions)
    {
        ShowMood(emotions, m_SDInfo.cShowMood == 0);
        foreach (var goal in Goals)
        {
            m_Unit.SetAlpha(1);
            if (m_SDInfo.cMovingMode != Jumping)
                yield return UnitMovingAnim(SetMovingUnitFMD(goal)?.passSteps ?? []);
            else if (_board.PlaceOn(goal) is { } place)
                yield return m_Unit.UnitMove(place, WayType.JUMP);
            Settle(goal);
        }
    }

    /// <summary>Is at once where the step leaves the figure.</summary>
    public void Complete(Atlas emotions)
    {
        ShowMood(emotions, isAnimated: false);
        Settle(m_SDInfo.vTargetPosList is [.., var last] ? last : m_SDInfo.vTargetPos);
        Pose();
        m_Unit.SetAlpha(FadesOut ? 0 : 1);
    }

    public void ShowMood(Atlas emotions, bool isAnimated)
    {
        if (m_SDInfo.cMoodType == (byte)DialogEmote.None)
            m_Unit.CloseEmote(isAnimated);
        else
            m_Unit.ShowEmote((DialogEmote)m_SDInfo.cMoodType, isAnimated, emotions);
    }

    /// <summary>Neither land nor other figures are in a story's way.</summary>
    private FindMoveData? SetMovingUnitFMD(GridPos goal)
    {
        m_Unit.m_MovePos = m_Unit.m_Pos;
        return _board.m_BattleMap
            .GetAllFindMovePath(m_Unit, m_Unit.m_Pos, 0, BattleMap.FakeGetBattleUnitByPos, _ => false, new HashSet<GridPos>(), [], [], true, LongestLeg)
            .Find(path => path.vTo == goal);
    }

    private IEnumerator UnitMovingAnim(MoveStep[] steps)
    {
        foreach (var step in steps)
        {
            m_Unit.MoveToDirect(step.Direct);
            if (_board.PlaceOn(m_Unit.m_MovePos) is not { } place)
                yield break;
            yield return string.IsNullOrEmpty(m_SDInfo.pOrderAnim)
                ? m_Unit.UnitMove(place, step.WayType)
                : m_Unit.UnitSpecialMove(place, step.WayType, m_SDInfo.pOrderAnim);
            m_SDInfo.vPos = m_Unit.m_MovePos;
        }
    }

    private void Settle(GridPos cell)
    {
        if (_board.PlaceOn(cell) is { } place)
            m_Unit.CloseTwPMove(place);
        m_Unit.SetPos(cell.x, cell.y, true);
        m_SDInfo.vPos = cell;
    }
}
