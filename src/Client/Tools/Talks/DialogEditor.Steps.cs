/*
 * Keeps the selected step and runs the buttons of the strip. Adding, inserting, deleting and
 * pasting change _draft and then select a step through SetEditor, which refills the form, the
 * figure panel and the dialog window. Marking and linking leave the selection alone and go through
 * _stepForm.Edit. SetEditor does nothing while the stage loads, so handlers that change the list
 * test m_bIsLoading before they touch the draft.
 */
using Assets.Modules.Dialog;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The strip of steps, and what is done with a step as a whole.</remarks>
public sealed partial class DialogEditor
{
    [Wired] private ScrollView StepStrip = null!;
    [Wired] private CellGroup DialogInfoObjList = null!;
    [Wired] private Text NowDialogId = null!;
    [Wired] private Button AddDialogInfoBtn = null!, InsertDialogInfoBtn = null!, DeleteDialogInfoBtn = null!, LinkDialogInfoBtn = null!;
    [Wired] private Button MoveToFirstBtn = null!, MoveToPrevBtn = null!, MoveToNextBtn = null!, MoveToLastBtn = null!;
    [Wired] private Button CopyDialogInfoBtn = null!, PasteDialogInfoBtn = null!;
    [Wired] private Button MarkInfoWhiteBtn = null!, MarkInfoYellowBtn = null!, MarkInfoGreenBtn = null!, MarkInfoRedBtn = null!;

    private RecordForm<DialogInfo> _stepForm = null!;
    /// <summary>
    /// The copied step as text, so later edits of that step don't reach the copy. Empty until a
    /// step is copied.
    /// </summary>
    private string TempInfoJson = "";

    public IReadOnlyList<DialogInfo> Steps => _draft.Steps;

    /// <summary>The selected step; none only while there are no steps.</summary>
    public DialogInfo? Step { get; private set; }

    private int StepIndex => Step == null ? -1 : _draft.Steps.IndexOf(Step);

    private void SetUpSteps()
    {
        _stepForm = new(() => Step);
        _stepForm.Shows(_ => ShowStrip());
        _stepForm.Shows(_ => ShowWarning());
        (AddDialogInfoBtn.Clicked, InsertDialogInfoBtn.Clicked, DeleteDialogInfoBtn.Clicked) = (OnPlusObj, InsertDialogInfo, OnDeleteObj);
        (MoveToFirstBtn.Clicked, MoveToLastBtn.Clicked) = (() => MoveTo(0), () => MoveTo(Steps.Count - 1));
        (MoveToPrevBtn.Clicked, MoveToNextBtn.Clicked) = (() => MoveTo(StepIndex - 1), () => MoveTo(StepIndex + 1));
        // Without a selected step the earlier copy is kept.
        CopyDialogInfoBtn.Clicked = () => TempInfoJson = Step == null ? TempInfoJson : DialogScript.WriteStep(Step);
        PasteDialogInfoBtn.Clicked = PasteDialogInfo;
        LinkDialogInfoBtn.Clicked = () => _stepForm.Edit(_ => _draft.ResetNextDialog());
        // A button's place in this array is the value stored: white 0, yellow 1, green 2, red 3.
        foreach (var (type, button) in new[] { MarkInfoWhiteBtn, MarkInfoYellowBtn, MarkInfoGreenBtn, MarkInfoRedBtn }.Index())
            button.Clicked = () => _stepForm.Edit(step => step.cDialogType = (byte)type);
    }

    private void ShowStrip()
    {
        DialogInfoObjList.Show<DialogInfoObj, DialogInfo>(Steps, (row, step) => row.SetData(step, step == Step, () => SetEditor(step)));
        // The remainder is the step's number within its talk; with no step the text is empty.
        NowDialogId.Content = $"{Step?.uDialogInfoID % ScriptDraft.StepsOfTalk}";
    }

    /// <summary>Selects a step, and fills all pages and the stage from it.</summary>
    private void SetEditor(DialogInfo? step)
    {
        if (m_bIsLoading)
            return;
        Step = step;
        _stepForm.Show();
        ShowBoardCamera();
        SetHeroEditor(_mainPages.Current == DetailType.PicDetail ? step?.aDialogHeros.FirstOrDefault() : null);
        PickCell(null);
        ClearSDDataUI();
        // A blank step stands in for none, so the window doesn't keep the texts of the step shown
        // before.
        SetDialogWnd(step ?? new DialogInfo());
    }

    private void SelectAndScroll(int index)
    {
        // An index outside the list selects nothing. Deleting the only step leads here with -1.
        SetEditor(Steps.ElementAtOrDefault(index));
        Arranging.Now();
        // The position runs from 0 to 1: index 2 of 5 steps gives 2 / 4 = 0.5. A single step would
        // divide by zero, so it gets 0.
        StepStrip.HorizontalPosition = Steps.Count > 1 ? (float)index / (Steps.Count - 1) : 0;
    }

    private void MoveTo(int index)
    {
        // The previous and next buttons pass their index unchecked; the range test here stops them
        // at both ends.
        if (!m_bIsLoading && LoadInfoInput.Text != "" && index != StepIndex && index >= 0 && index < Steps.Count)
            SelectAndScroll(index);
    }

    private void OnPlusObj()
    {
        if (m_bIsLoading || AskTalkId() is not { } id)
            return;
        _draft.Insert(Steps.Count, id);
        if (_mainPages.Current == DetailType.None)
            UpdateMainOption(DetailType.TalkDetail);
        SelectAndScroll(Steps.Count - 1);
    }

    private void InsertDialogInfo()
    {
        if (m_bIsLoading || StepIndex is not (>= 0 and var index) || AskTalkId() is not { } id)
            return;
        _draft.Insert(index, id);
        // The new step is selected at the index that the selected one had until now.
        SetEditor(Steps[index]);
    }

    private void OnDeleteObj()
    {
        if (m_bIsLoading || Step == null || AskTalkId() is not { } id)
            return;
        _draft.Delete(StepIndex, id);
        SelectAndScroll(Steps.Count - 1);
    }

    private void PasteDialogInfo()
    {
        // The text is read before the draft is touched, so a copy that can't be read changes
        // nothing.
        if (m_bIsLoading || Step == null || TempInfoJson == "" || !DialogScript.TryReadStep(TempInfoJson, out var copy))
            return;
        _draft.Replace(StepIndex, copy);
        SetEditor(copy);
        if (copy.uOption1TalkId != 0 || copy.uOption2TalkId != 0 || copy.uOption3TalkId != 0)
            PrintFailure("The answers were pasted too, with the steps they lead to. Change or empty them under 對話選項1 to 3.");
    }
}
