/*
 * Edits the pose, named frames, sound and mood of the selected figure. The buttons go through
 * EditFigure, which changes the figure's record and refills the whole panel; the two text fields
 * write to the record themselves and refresh only what depends on them. ShowPose and ShowMood
 * light the controls from the record, and the panel calls both at each refill.
 */
using Assets.Modules.Dialog;
using Vyr.Engine;
using Vyr.Story;
using State = BattleSpace.BattleUnit.State;

namespace Vyr.Tools;

/// <remarks>What the selected figure does and feels: pose or named frames, sound and mood.</remarks>
public sealed partial class DialogEditor
{
    private const int FrameRate = 10;

    private static readonly Color Once = new(0.5f, 0.2f, 0.2f);

    [Wired] private Button AttackActionBtn = null!, ChargeActionBtn = null!, HurtActionBtn = null!, VectoryActionBtn = null!, WaitActionBtn = null!;
    [Wired] private Button OrderLoopBtn = null!, MoodInBtn = null!, MoodOutBtn = null!;
    [Wired] private InputField OrderAnimInput = null!, ActionSEInput = null!;
    [Wired] private ChoiceButtons MoodTypeBtnS = null!;
    [Wired] private Image MoodPic = null!;
    [Wired] private SceneObject MoodObj = null!;
    [Wired] private Template MoodSign = null!;

    private Atlas EmotionAtlas => DialogWnd.EmotionAtlas;

    private (State Pose, Button Button)[] PoseButtons =>
        [(State.Atk, AttackActionBtn), (State.Charge, ChargeActionBtn), (State.Hurt, HurtActionBtn), (State.Vectory, VectoryActionBtn), (State.Wait, WaitActionBtn)];

    private void SetUpFigureActions()
    {
        foreach (var (pose, button) in PoseButtons)
            button.Clicked = () => onClickSDActionBtn(pose);
        (OrderAnimInput.Changed, ActionSEInput.Changed) = (onSetAnotherAction, onChangeActionSE);
        // With named frames this flips bOnce. With a pose the pattern doesn't match, so bOnce
        // becomes false.
        OrderLoopBtn.Clicked = () => EditFigure(record => record.bOnce = record is { xSDState: State.Other, bOnce: false });
        // Moods count from 1 because 0 means none: the button at place 0 stands for mood 1.
        foreach (var (place, button) in MoodTypeBtnS.Buttons.Index())
            MoodSign.Copy<Image>(button.Object).Sprite = EmoteOf(place + 1);
        MoodTypeBtnS.Clicked = place => EditFigure(record => record.cMoodType = Toggled(record.cMoodType, place + 1), showsMood: true);
        MoodInBtn.Clicked = () => EditFigure(record => record.cShowMood = Toggled(record.cShowMood, ComingIn), showsMood: true);
        MoodOutBtn.Clicked = () => EditFigure(record => record.cShowMood = Toggled(record.cShowMood, GoingOut), showsMood: true);
    }

    /// <summary>
    /// The atlas is searched by the name of the enum value, so a renamed DialogEmote member would
    /// no longer find its picture.
    /// </summary>
    private Sprite? EmoteOf(int mood) => EmotionAtlas[$"{(DialogEmote)mood}"];

    /// <summary>Attack and charge are played once, and in a loop after another press.</summary>
    private void onClickSDActionBtn(State pose) => EditFigure(record =>
    {
        (record.bOnce, record.xSDState) = (pose is State.Atk or State.Charge && !(record.xSDState == pose && record.bOnce), pose);
        // The record already holds the new pose here, and the figure takes it over from there.
        // EditFigure runs this only with a figure selected, hence the "!".
        OnSelectSDObj!.m_Unit.ApplySDInfoEditor(record);
    });

    /// <summary>
    /// Refreshes the pose controls alone, where EditFigure would refill the whole panel. It sets
    /// State.Other even for an empty name and leaves bOnce as it was.
    /// </summary>
    private void onSetAnotherAction(string name)
    {
        if (OnSelectSDObj is not { m_SDInfo: var record } figure)
            return;
        figure.m_Unit.SetSpriteAnim(0, -1, name, loop: false, FrameRate, isDialog: false);
        (record.xSDState, record.pOrderAnim) = (State.Other, name);
        Refile(record);
        ShowPose(record);
    }

    private void onChangeActionSE(string name)
    {
        if (OnSelectSDObj?.m_SDInfo is not { } record)
            return;
        record.pActionSE = name;
        Refile(record);
        UpdateAllSDMark();
    }

    /// <summary>
    /// Besides lighting buttons this may change the record: a pose pressed while a name is still
    /// filled in turns back into State.Other, so the name has to be emptied before a pose can stay.
    /// </summary>
    private void ShowPose(DialogSDHeroInfo? record)
    {
        // Named frames go before any pose.
        if (record is { pOrderAnim: not "" })
            record.xSDState = State.Other;
        // Silently, because Changed would run onSetAnotherAction, and merely selecting a figure
        // would replace its pose by State.Other.
        OrderAnimInput.SetSilently(record?.pOrderAnim ?? "");
        Light(OrderLoopBtn, record is { xSDState: State.Other, bOnce: true });
        foreach (var (pose, button) in PoseButtons)
        {
            // False when there is no record, so the uses of record! below are reached only with
            // one.
            var holds = record?.xSDState == pose;
            Light(button, holds);
            if (pose is not (State.Atk or State.Charge))
                continue;
            button.Caption = (pose == State.Atk ? "攻擊" : "施法") + (!holds ? "" : record!.bOnce ? " 一次" : " 循環");
            // Has to follow Light, which has just painted the same button white.
            if (holds && record!.bOnce)
                ChoiceButtons.Paint(button, Once);
        }
    }

    private void ShowMood(DialogSDInfoUnitObj? figure)
    {
        // A blank record stands in when no figure is selected, so the controls are reset by the
        // same lines that fill them.
        var record = figure?.m_SDInfo ?? new DialogSDHeroInfo();
        foreach (var (place, button) in MoodTypeBtnS.Buttons.Index())
            Light(button, record.cMoodType == place + 1);
        Light(MoodInBtn, record.cShowMood == ComingIn);
        Light(MoodOutBtn, record.cShowMood == GoingOut);
        MoodObj.Active = record.cMoodType != 0;
        MoodPic.Show(EmoteOf(record.cMoodType));
        figure?.ShowMood(EmotionAtlas, isAnimated: true);
    }
}
