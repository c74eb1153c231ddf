/*
 * Shows the selected figure's record in the panel and changes it. Most buttons go through
 * EditFigure, which applies the change, may move the record to the end of its step and calls
 * UpdateSDDataUI to refill the panel. OnSelectSDObj is the selection they share. The walk and jump
 * buttons set m_SetMoveStepMode, which makes ClickFloor pass clicked cells to AddMoveStep, and
 * EndMoves settles the figure on a cell and places the figures again.
 */
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Story;

namespace Vyr.Tools;

/// <remarks>The panel of the selected figure: who it is, where it looks, whether it fades, and where it goes.</remarks>
public sealed partial class DialogEditor
{
    /// <summary>
    /// The first two are values of cMovingMode, the last two of cShowAction and cShowMood. They
    /// begin at 1 because 0 means none.
    /// </summary>
    private const byte Walking = 1, Jumping = 2, ComingIn = 1, GoingOut = 2;

    private static readonly Color Off = new(0.46f, 0.46f, 0.46f), OpenPage = new(0.2f, 0.16f, 0.67f);

    [Wired] private InputField GroupIDInput = null!;
    [Wired] private Image SdPic = null!;
    [Wired] private Text MoveSteps = null!;
    [Wired] private SceneObject ActionTypeDetail = null!, MoodTypeDetail = null!, TimeLineTypeDetail = null!;
    [Wired] private Button ActionBtn = null!, MoodBtn = null!, TimeLineBtn = null!, SDFadeInBtn = null!, SDFadeOutBtn = null!;
    [Wired] private Button FaceToNorthBtn = null!, FaceToSouthBtn = null!, FaceToEastBtn = null!, FaceToWestBtn = null!;
    [Wired] private Button MoveActionBtn = null!, JumpActionBtn = null!, ClearMoveStepBtn = null!, MoveSDToMovePosBtn = null!;

    /// <summary>
    /// Null while no figure is selected; EditFigure then ignores the buttons.
    /// </summary>
    private DialogSDInfoUnitObj? OnSelectSDObj;

    /// <summary>While it is not 0, a click on a cell adds a move of this kind.</summary>
    private byte m_SetMoveStepMode;

    /// <summary>By <see cref="MoveDirect"/>.</summary>
    private Button[] FacingButtons => [FaceToNorthBtn, FaceToSouthBtn, FaceToEastBtn, FaceToWestBtn];

    private static void Light(Button button, bool isOn) => ChoiceButtons.Paint(button, isOn ? Color.White : Off);

    /// <summary>
    /// Pressing what is already set clears it: Toggled(1, 1) gives 0, and Toggled(1, 2) gives 2.
    /// </summary>
    private static byte Toggled(byte value, int pressed) => (byte)(value == pressed ? 0 : pressed);

    private void SetUpFigurePanel()
    {
        // A typed id is previewed facing LEFT, which needs neither the back picture nor mirroring.
        GroupIDInput.Changed = _ => onChangeUnitPic(MoveDirect.LEFT);
        foreach (var page in new[] { ActionBtn, MoodBtn, TimeLineBtn })
            page.Clicked = () => onClickMoveBtn(page);
        // The direction's number is the index, so FacingButtons must keep the order of MoveDirect.
        // The double assignment turns the figure on the board along with its record.
        foreach (var direct in MoveDirects.All)
            FacingButtons[(int)direct].Clicked = () => EditFigure(record => OnSelectSDObj!.m_Unit.aUnitMoveDirect = record.aMove = direct);
        SDFadeInBtn.Clicked = () => EditFigure(record => record.cShowAction = Toggled(record.cShowAction, ComingIn), refiles: false);
        SDFadeOutBtn.Clicked = () => EditFigure(record => record.cShowAction = Toggled(record.cShowAction, GoingOut), refiles: false);
        (MoveActionBtn.Clicked, JumpActionBtn.Clicked) = (() => onClickMoveAction(Walking), () => onClickMoveAction(Jumping));
        ClearMoveStepBtn.Clicked = () => EndMoves(record => record.vPos);
        MoveSDToMovePosBtn.Clicked = onClickMoveSDToMovePos;
    }

    /// <summary>
    /// Without refiles the record keeps its place in the step. With showsMood the mood page stays
    /// open, where the refill would otherwise go back to the action page.
    /// </summary>
    private void EditFigure(Action<DialogSDHeroInfo> change, bool refiles = true, bool showsMood = false)
    {
        if (OnSelectSDObj is not { } figure)
            return;
        change(figure.m_SDInfo);
        if (refiles)
            Refile(figure.m_SDInfo);
        UpdateSDDataUI(figure, showsMood);
    }

    /// <summary>The figure that was edited last comes last in its step.</summary>
    private void Refile(DialogSDHeroInfo record)
    {
        // Added only if it was removed, so a record that isn't in the step can't slip in. Editing
        // A in [A, B, C] gives [B, C, A].
        if (Step!.aDialogSDList.Remove(record))
            Step.aDialogSDList.Add(record);
    }

    /// <summary>The panel knows only lists of moves.</summary>
    private static void ListGoal(DialogSDHeroInfo record)
    {
        // From (2, 3) with the goal (5, 3), an empty list becomes [(5, 3)]. A list that already
        // ends with the goal isn't given it twice.
        if (record.vTargetPosList is not [.., var last] || last != record.vTargetPos)
            record.vTargetPosList.Add(record.vTargetPos);
        // With goal and start equal, the next refill doesn't list the goal again.
        record.vTargetPos = record.vPos;
    }

    private void ClearSDDataUI() => UpdateSDDataUI(null);

    /// <summary>Selects a figure, or none, and fills the panel from it.</summary>
    private void UpdateSDDataUI(DialogSDInfoUnitObj? figure, bool showsMood = false)
    {
        OnSelectSDObj = figure;
        // Or the next figure's first click would send it away.
        if (figure == null)
            m_SetMoveStepMode = 0;
        var record = figure?.m_SDInfo;
        if (record != null && record.vTargetPos != record.vPos)
            _file.Rephrase(() => ListGoal(record));

        // Silently, because Changed would draw the picture facing LEFT whatever the record says.
        GroupIDInput.SetSilently($"{record?.uSDHeroId}");
        // Cleared first, because onChangeUnitPic returns early without a valid id and would leave
        // the former figure's picture.
        SdPic.Show(null);
        onChangeUnitPic(record?.aMove ?? default);
        foreach (var (direct, button) in FacingButtons.Index())
        {
            // Compared as int?, so that without a record no direction matches, not even the one
            // numbered 0.
            button.Caption = (int?)record?.aMove == direct ? "O" : "X";
            Light(button, (int?)record?.aMove == direct);
        }

        Light(SDFadeInBtn, record?.cShowAction == ComingIn);
        Light(SDFadeOutBtn, record?.cShowAction == GoingOut);
        ShowMoveMode(MoveActionBtn, Walking, "Walk");
        ShowMoveMode(JumpActionBtn, Jumping, "Jump");
        MoveSteps.Content = string.Concat(record?.vTargetPosList.Select(CellPick.Spaced) ?? []);
        ShowPose(record);
        ShowMood(figure);
        ActionSEInput.SetSilently(record?.pActionSE ?? "");
        onClickMoveBtn(showsMood ? MoodBtn : ActionBtn);

        void ShowMoveMode(Button button, byte mode, string caption)
        {
            // "Done" shows only while clicks add moves; afterwards the button stays lit as long as
            // the record has this mode.
            var isPicking = record != null && m_SetMoveStepMode == mode;
            button.Caption = isPicking ? "Done" : caption;
            Light(button, isPicking || record?.cMovingMode == mode);
        }
    }

    private void onChangeUnitPic(MoveDirect facing)
    {
        if (GroupIDInput.ToUInt() is not { } id)
            return;
        // Two pictures serve four directions: LEFT is the front and DOWN its mirror image, UP is
        // the back and RIGHT its mirror image.
        SdPic.Show(FigureAssets.PictureOf(id, isBack: facing is MoveDirect.UP or MoveDirect.RIGHT));
        SdPic.Object.LocalScale = new Vector3(facing is MoveDirect.DOWN or MoveDirect.RIGHT ? -1 : 1, 1, 1);
        var exists = FigureAssets.Has(id);
        if (!exists)
            MoodPic.Show(null);
        // Facing and pose can't be set for an id that has no figure.
        foreach (var button in FacingButtons.Concat(PoseButtons.Select(pose => pose.Button)))
            button.IsInteractable = exists;
    }

    private void onClickMoveBtn(Button pressed)
    {
        foreach (var (button, page) in new[] { (ActionBtn, ActionTypeDetail), (MoodBtn, MoodTypeDetail), (TimeLineBtn, TimeLineTypeDetail) })
        {
            page.Active = button == pressed;
            ChoiceButtons.Paint(button, button == pressed ? OpenPage : Off);
        }

        UpdateTimelineDetail();
    }

    /// <summary>
    /// The first press on Walk sets the click mode to 1 and the second sets it back to 0, while
    /// cMovingMode is 1 after both. Pressing Jump in between switches both to 2.
    /// </summary>
    private void onClickMoveAction(byte mode) => EditFigure(
        record => (m_SetMoveStepMode, record.cMovingMode) = (Toggled(m_SetMoveStepMode, mode), mode), refiles: false);

    /// <summary>
    /// The mode belongs to the whole record, so adding one jump makes the earlier steps jumps as
    /// well.
    /// </summary>
    private void AddMoveStep(GridPos cell) => EditFigure(
        record =>
        {
            record.vTargetPosList.Add(cell);
            record.cMovingMode = m_SetMoveStepMode;
        },
        refiles: false);

    /// <summary>For the copy of a step: the figure begins where its moves ended.</summary>
    private void onClickMoveSDToMovePos()
    {
        // Needs at least one move; the last one is the goal.
        if (OnSelectSDObj is not { m_SDInfo: { vTargetPosList: [.., var goal] } mover })
            return;
        // Clicks find a figure by its cell, so two must not share one.
        if (Step!.aDialogSDList.Exists(other => other != mover && other.vPos == goal))
            PrintFailure($"Somebody else stands on {CellPick.Spaced(goal)}.");
        else
            EndMoves(_ => goal);
    }

    /// <summary>
    /// For a figure on (1, 1) with the moves (2, 1) and (3, 1), the clear button keeps it on (1,
    /// 1), and the other caller puts it on (3, 1). Both empty the list.
    /// </summary>
    private void EndMoves(Func<DialogSDHeroInfo, GridPos> stay) => EditFigure(record =>
    {
        // The goal is set too, or the difference would count as a new move, with a ghost on the
        // board and an entry in the list.
        record.vPos = record.vTargetPos = stay(record);
        record.vTargetPosList.Clear();
        ShowMapAndFigures(Step!);
    });
}
