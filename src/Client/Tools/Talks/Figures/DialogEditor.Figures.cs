/*
 * Makes the figures on the board match a step's records, and adds or removes the figure on a cell.
 * PlaceFigures keeps figures whose ids return, sends the others away, creates the missing ones and
 * finally applies the records to all of them. The two button handlers change the step's list first
 * and reach PlaceFigures through ShowMapAndFigures. m_AllMakingUnit holds the figures themselves,
 * while the ghosts have a list of their own and are made anew at each placement.
 */
using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tools;

/// <remarks>The figures on the board. They follow the step's records; one that can't be shown stays in the step all the same.</remarks>
public sealed partial class DialogEditor
{
    private const float GhostAlpha = 128 / 255f;

    /// <summary>A new figure takes no pose before.</summary>
    private static readonly Wait SettlingTime = Wait.Seconds(0.1f);

    [Wired] private Button SetSDBtn = null!, RemoveSDSettingBtn = null!;

    /// <summary>Ghosts on the cells to which figures with a single goal go.</summary>
    private readonly List<DialogSDInfoUnitObj> m_MoveTargetTempList = [];

    public List<DialogSDInfoUnitObj> m_AllMakingUnit { get; } = [];

    private void SetUpFigures() => (SetSDBtn.Clicked, RemoveSDSettingBtn.Clicked) = (onClickSetSD, ResetSetHeroSD);

    private IEnumerator PlaceFigures(BattleBase board, List<DialogSDHeroInfo> records)
    {
        // The list is the caller's copy, so records whose cell isn't on this board are left out
        // here but stay in the step.
        records.RemoveAll(record => board.GetBattleCell(record.vPos) == null);
        List<DialogSDInfoUnitObj> spare = [.. m_AllMakingUnit];
        List<DialogSDHeroInfo> missing = [];
        foreach (var record in records)
        {
            // Both ids must agree for a figure to be kept. It then leaves the spare list, so two
            // records with equal ids can't share it.
            var kept = spare.Find(figure => (figure.m_SDInfo.pSDHeroInfoId, figure.m_SDInfo.uSDHeroId) == (record.pSDHeroInfoId, record.uSDHeroId));
            if (kept == null)
            {
                missing.Add(record);
                continue;
            }

            kept.SetData(record);
            spare.Remove(kept);
        }

        // What is still spare belongs to no record of this step.
        m_AllMakingUnit.RemoveAll(spare.Contains);
        spare.Concat(m_MoveTargetTempList).ToList().ForEach(figure => figure.Leave());
        m_MoveTargetTempList.Clear();
        // The panel would otherwise go on editing a figure that has left.
        if (OnSelectSDObj != null && spare.Contains(OnSelectSDObj))
            ClearSDDataUI();
        foreach (var record in missing)
            yield return DialogSDInfoUnitObj.Create(board, record, m_AllMakingUnit.Add);
        // Only a single goal gets a ghost. Once the panel has turned the goal into a list of
        // moves, vTargetPos equals vPos and the ghost is gone at the next placement.
        foreach (var record in records.Where(record => record.vTargetPos != record.vPos && board.GetBattleCell(record.vTargetPos) != null))
            yield return MakeUnitForTargetPos(board, record);
        if (missing.Count > 0)
            yield return SettlingTime;
        // Comes after the wait, so that new figures accept their pose.
        m_AllMakingUnit.ForEach(figure => UpdateBattleBaseUnit(board, figure));
    }

    /// <summary>
    /// A ghost has a record of its own that isn't in the step. It isn't in m_AllMakingUnit either,
    /// so a click on its cell doesn't find it.
    /// </summary>
    private IEnumerator MakeUnitForTargetPos(BattleBase board, DialogSDHeroInfo record) =>
        DialogSDInfoUnitObj.Create(board, new DialogSDHeroInfo { uSDHeroId = record.uSDHeroId, vPos = record.vTargetPos, aMove = record.aMove }, ghost =>
        {
            ghost.Object.Name = "TargetTempUnit";
            ghost.m_Unit.SetAlpha(GhostAlpha);
            ghost.m_Unit.SetColor(new Color(0.5f, 0.5f, 0.5f, GhostAlpha));
            m_MoveTargetTempList.Add(ghost);
        });

    private void UpdateBattleBaseUnit(BattleBase board, DialogSDInfoUnitObj figure)
    {
        var (unit, record) = (figure.m_Unit, figure.m_SDInfo);
        // PlaceFigures has dropped the records without a cell on this board, hence the "!".
        unit.Object.LocalPosition = board.PlaceOn(record.vPos)!.Value;
        unit.SetPos(record.vPos.x, record.vPos.y, true);
        unit.SetAlpha(1);
        unit.ApplySDInfoEditor(record);
        figure.ShowMood(EmotionAtlas, isAnimated: false);
    }

    private void UpdateAllSDMark()
    {
        foreach (var figure in m_AllMakingUnit)
        {
            // The attacker is kept by figure id, but defenders by cell, so their mark goes to
            // whoever stands there.
            figure.m_ATKmark.Active = Step?.pAttacker == figure.m_SDInfo.pSDHeroInfoId;
            figure.m_DEFmark.Active = Step?.pDefandersPos.Contains(figure.m_SDInfo.vPos) == true;
            figure.m_SEmark.Active = figure.m_SDInfo.pActionSE != "";
        }
    }

    private void onClickSetSD()
    {
        if (m_bIsLoading || Step is not { } step || _pickedCell is not { } cell || GroupIDInput.ToUInt() is not { } heroId)
            return;
        // Tested before the step is changed, so an unknown id doesn't cost the cell its present
        // figure.
        if (!FigureAssets.Has(heroId))
        {
            PrintFailure($"There is no figure {heroId}.");
            return;
        }

        // A cell holds one figure; the new one replaces whoever stood there.
        step.aDialogSDList.RemoveAll(other => other.vPos == cell);
        var id = _draft.CheckTheSameSDInAbuttingDialogInfoObj(step, heroId, cell);
        // A goal equal to the starting cell means no move, so no ghost is made.
        var record = new DialogSDHeroInfo { pSDHeroInfoId = id, uSDHeroId = heroId, vPos = cell, vTargetPos = cell, aMove = MoveDirect.RIGHT };
        step.aDialogSDList.Add(record);
        DropLostTimeLine(step);
        // The board in sight may be that of another step.
        _stepForm.Edit(_ => step.pBackgroundMapScene = m_NowMapScene);
        // The figure exists only once the load has ended, so it is looked up by its record in the
        // callback and selected there.
        ShowMapAndFigures(step, then: () => UpdateSDDataUI(m_AllMakingUnit.Find(figure => figure.m_SDInfo == record)));
    }

    private void ResetSetHeroSD()
    {
        if (m_bIsLoading || OnSelectSDObj is not { } figure)
            return;
        Step!.aDialogSDList.Remove(figure.m_SDInfo);
        DropLostTimeLine(Step);
        PickCell(null);
        // The placement finds the figure without a record, sends it away and clears the panel.
        ShowMapAndFigures(Step);
    }
}
