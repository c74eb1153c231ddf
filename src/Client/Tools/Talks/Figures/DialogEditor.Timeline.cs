using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tools;

/// <remarks>The skill that the selected figure shows in the step: its timeline, its cell, and whom it hits.</remarks>
public sealed partial class DialogEditor
{
    private const uint FirstTimeLine = 1_000_000;

    [Wired] private InputField ActionTimeLineInput = null!, DefenderListText = null!;
    [Wired] private Button TargetPosSetBtn = null!, TargetPosCancelBtn = null!, DefenderSetBtn = null!, DefenderCancelBtn = null!;

    private CellPick _targetPos = null!;

    private bool m_bDefenderSetMode
    {
        get;
        set => (field, DefenderSetBtn.Caption) = (value, value ? CellPick.WaitingText : CellPick.IdleText);
    }

    private void SetUpTimeline()
    {
        (ActionTimeLineInput.Changed, ActionTimeLineInput.Ended) = (_ => CheckTimeLineData(), EndTimeLineInput);
        _targetPos = new CellPick(TargetPosSetBtn, TargetPosCancelBtn, cell => Step?.pPos = cell);
        (DefenderSetBtn.Clicked, DefenderCancelBtn.Clicked) = (() => m_bDefenderSetMode = true, onClickDefenderCancelBtn);
    }

    /// <summary>Only the attacker's panel shows the step's skill.</summary>
    private void UpdateTimelineDetail()
    {
        var shown = Step is { uTimeLime: not 0 } && Step.pAttacker == OnSelectSDObj?.m_SDInfo.pSDHeroInfoId ? Step : new DialogInfo();
        ActionTimeLineInput.SetSilently(shown.uTimeLime == 0 ? "" : $"{shown.uTimeLime}");
        _targetPos.Show(shown.pPos, CellPick.Tight);
        ShowDefenders(shown);
    }

    private void CheckTimeLineData()
    {
        if (OnSelectSDObj is not { } figure || ActionTimeLineInput.ToUInt() is not (>= FirstTimeLine and var id))
            return;
        if (!Asset.Exists<Template>(TimeLineEditor.SkillFolder + DialogWnd.TimeLinePathOf(id)))
            return;
        (Step!.uTimeLime, Step.pAttacker) = (id, figure.m_SDInfo.pSDHeroInfoId);
        UpdateTimelineDetail();
    }

    private void EndTimeLineInput(string text)
    {
        if (Step is not { } step || OnSelectSDObj is not { m_SDInfo.pSDHeroInfoId: var figure })
            return;
        if (text == "" && step.pAttacker == figure)
            DropTimeLine(step);
        else if (text != "" && text != $"{step.uTimeLime}")
            PrintFailure($"There is no timeline {text}.");
        UpdateTimelineDetail();
    }

    private static void DropTimeLine(DialogInfo step) => (step.uTimeLime, step.pAttacker) = (0, "");

    /// <summary>Once its figure has gone, no panel shows the skill.</summary>
    private static void DropLostTimeLine(DialogInfo step)
    {
        if (!step.aDialogSDList.Exists(figure => figure.pSDHeroInfoId == step.pAttacker))
            DropTimeLine(step);
    }

    private void AddDefender(DialogInfo step, GridPos cell)
    {
        if (!step.pDefandersPos.Contains(cell))
            step.pDefandersPos.Add(cell);
        m_bDefenderSetMode = Keyboard.IsHeld(Key.LeftControl);
        ShowDefenders(step);
    }

    private void onClickDefenderCancelBtn()
    {
        if (Step is not { pDefandersPos: var cells })
            return;
        EngineLog.Info("pDefandersPos = " + cells.Count);
        m_bDefenderSetMode = false;
        if (cells.Count > 0)
            cells.RemoveAt(cells.Count - 1);
        EngineLog.Info("pDefandersPos = " + cells.Count);
        ShowDefenders(Step);
    }

    private void ShowDefenders(DialogInfo step)
    {
        DefenderListText.SetSilently(string.Concat(step.pDefandersPos.Select(CellPick.Tight)));
        UpdateAllSDMark();
    }
}
