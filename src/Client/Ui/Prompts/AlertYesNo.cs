using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>A question with two buttons and, where something dear would be gone, a warning in red.</summary>
[Window("GUI/Common/AlertYesNo", Stacks = true)]
public sealed class AlertYesNo : Popup
{
    /// <summary>For whatever has no question of its own.</summary>
    public const uint UnsavedString = 3339;

    [Wired] private Text Message = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Button CancelClickBtn = null!;
    [Wired] private SceneObject RedMessage = null!;
    [Wired] private Text RedMessageText = null!;

    private Action? ClickOKAction;
    private Action? ClickCancelAction;

    /// <summary>What the first button shows beside a warning.</summary>
    public Sprite? WarningSprite { get; set; }

    public Sprite? WarningPressedSprite { get; set; }

    /// <param name="Parent">Nothing for the scene's layer of pop-ups.</param>
    /// <param name="okBtnStringId">0 for the usual word, as for the other button.</param>
    public static AlertYesNo? Create(
        SceneObject? Parent, uint stringId, uint okBtnStringId = 0, uint cancelBtnStringId = 0,
        Action? okFunc = null, Action? cancelFunc = null, string redText = "") =>
        Create(
            Parent, PromptTexts.Get(stringId), okBtnStringId == 0 ? "" : PromptTexts.Get(okBtnStringId),
            cancelBtnStringId == 0 ? "" : PromptTexts.Get(cancelBtnStringId), okFunc, cancelFunc, redText);

    /// <summary>Asks; the action of the pressed button runs before the prompt goes.</summary>
    public static AlertYesNo? Create(
        SceneObject? Parent, string text, string okBtnString = "", string cancelBtnString = "",
        Action? okFunc = null, Action? cancelFunc = null, string redText = "")
    {
        if (WindowHost.Open<AlertYesNo>(Parent) is not { } prompt)
            return null;
        prompt.SetData(
            text, PromptTexts.Or(okBtnString, PromptTexts.OkString), PromptTexts.Or(cancelBtnString, PromptTexts.CancelString), okFunc, cancelFunc);
        prompt.Warn(redText);
        return prompt;
    }

    /// <summary>Asks before the player leaves what he hasn't saved; goes on at once if that is nothing.</summary>
    /// <param name="questions">One for each thing. Several are asked about together.</param>
    public static void AskUnsaved(IEnumerable<uint> questions, Action leave)
    {
        uint[] all = [.. questions];
        if (all.Length == 0)
            leave();
        else
            Create(null, all.Length == 1 ? all[0] : UnsavedString, okFunc: leave);
    }

    public void SetData(string text, string okBtnString, string cancelBtnString, Action? okFunc, Action? cancelFunc)
    {
        Message.Content = text;
        OKClickBtn.Caption = okBtnString;
        CancelClickBtn.Caption = cancelBtnString;
        ClickOKAction = okFunc;
        ClickCancelAction = cancelFunc;
    }

    public void OnClickOK() => End(ClickOKAction);

    public void OnClickCancel() => End(ClickCancelAction);

    protected override void OnCreated()
    {
        OKClickBtn.Clicked = OnClickOK;
        CancelClickBtn.Clicked = OnClickCancel;
    }

    protected override void OnStart() => PlaySound("system/tip_confirm");

    private void Warn(string text)
    {
        RedMessage.Active = text.Length > 0;
        RedMessageText.Content = text;
        if (text.Length == 0)
            return;
        OKClickBtn.Get<Image>()!.Sprite = WarningSprite;
        OKClickBtn.PressedSprite = WarningPressedSprite;
        (OKClickBtn.CaptionText!.Color, OKClickBtn.CaptionText.OutlineWidth) = (StyleSheet.Current.ColorOf("paper"), 2);
    }

    private void End(Action? action)
    {
        action?.Invoke();
        Close();
    }
}
