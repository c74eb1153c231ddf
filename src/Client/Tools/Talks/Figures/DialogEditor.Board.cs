/*
 * Brings the selected step's map and figures onto the stage and decides what a click on a cell
 * does. ShowMapAndFigures starts LoadMapAndSD, which loads or leaves a map where needed, has
 * PlaceFigures set the figures and then runs the callback. _loading holds that routine, and
 * m_bIsLoading blocks clicks and changes of step until it ends.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tools;

/// <remarks>The step's map, and what a click on one of its cells means.</remarks>
public sealed partial class DialogEditor
{
    private string m_NowMapScene = "";
    private GridPos? _pickedCell;
    private Routine? _loading;

    /// <summary>The stage is being set; the step can't be changed or saved meanwhile.</summary>
    public bool m_bIsLoading => _loading is { IsRunning: true };

    /// <summary>
    /// Lets a routine started elsewhere count as loading too.
    /// </summary>
    private void KeepLoading(Routine loading) => _loading = loading;

    /// <summary>
    /// The argument is read before _loading is overwritten, so a new load waits for the one still
    /// running, and _loading follows the newest, which ends last.
    /// </summary>
    private void ShowMapAndFigures(DialogInfo step, Action? then = null) => _loading = StartRoutine(LoadMapAndSD(step, m_bIsLoading ? _loading : null, then));

    private IEnumerator LoadMapAndSD(DialogInfo step, Routine? earlier, Action? then)
    {
        if (earlier != null)
            yield return earlier;
        // The map of another talk would stay behind a step that has none.
        if (step.pBackgroundMapScene != "" && step.pBackgroundMapScene != m_NowMapScene)
            yield return LoadVyrCon(step.pBackgroundMapScene);
        else if (m_NowMapScene != "" && !Steps.Any(other => other.pBackgroundMapScene == m_NowMapScene))
            yield return LeaveMap();
        // With no board there is nothing to place, and the callback isn't run either.
        if (m_battleBase is not { } board)
            yield break;
        // Without a map of its own, a step is played without figures.
        yield return PlaceFigures(board, step.pBackgroundMapScene == "" ? [] : [.. step.aDialogSDList]);
        UpdateAllSDMark();
        then?.Invoke();
    }

    private IEnumerator LoadVyrCon(string map)
    {
        ForgetMap();
        // The name stays set even if the map can't be read below, so selecting its steps again
        // doesn't repeat the load.
        yield return LoadBoard(m_NowMapScene = map);
        var board = m_battleBase!;
        board.OnClickbattleCell += ClickFloor;
        yield return Wait.FixedStep;
        if (!ReadMap(board, map))
        {
            PrintFailure($"The map {map} is missing or can't be read. The step keeps its figures.");
            yield break;
        }

        yield return BuildBoard(board);
        board.SetCellsInfo(BattleBase.CellInfoType.Pos);
        LookAtBoard(board);
    }

    /// <summary>The play test and the editor each bring their own board.</summary>
    private IEnumerator LeaveMap()
    {
        ForgetMap();
        yield return Wait.While(() => DialogWnd.IsLoadingMap);
        var bare = Scenes.Load(nameof(DialogEditor), () => { });
        yield return Wait.Until(() => bare.IsLoaded);
    }

    /// <summary>
    /// Drops what belongs to the old board. PlaceFigures matches figures by their ids alone and
    /// would otherwise reuse those of the former map.
    /// </summary>
    private void ForgetMap()
    {
        (m_NowMapScene, _pickedCell) = ("", null);
        ClearSDDataUI();
        m_AllMakingUnit.Clear();
    }

    /// <summary>
    /// The earlier mark is removed first, so at most one cell is marked; null only removes it.
    /// </summary>
    private void PickCell(GridPos? cell)
    {
        _pickedCell = cell;
        m_battleBase?.ResetCellsStatus();
        if (cell != null)
            m_battleBase?.SetCellsStatus([cell.Value], BattleBase.SetCellType.SkillNear, true);
    }

    private void ClickFloor(BattleCell clicked)
    {
        var cell = clicked.m_Pos;
        EngineLog.Info("ClickFloor : " + CellPick.Spaced(cell));
        if (m_bIsLoading)
            return;
        PickCell(cell);
        var figure = m_AllMakingUnit.Find(figure => figure.m_SDInfo.vPos == cell);
        // The order decides. While moves are being added, a click on an occupied cell adds a step
        // and doesn't select the figure there; a waiting pick field comes next, and only then does
        // the figure count.
        if (Step == null)
            ClearSDDataUI();
        else if (m_SetMoveStepMode != 0 && OnSelectSDObj != null)
            AddMoveStep(cell);
        else if (new[] { _cameraFocus, _cameraMove, _targetPos }.FirstOrDefault(pick => pick.IsWaiting) is { } pick)
            pick.Take(cell);
        else if (figure == null)
            ClearSDDataUI();
        else if (m_bDefenderSetMode)
            AddDefender(Step, cell);
        else
            UpdateSDDataUI(figure);
    }
}
