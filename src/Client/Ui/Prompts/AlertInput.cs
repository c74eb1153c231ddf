/*
 * Asks for a line of text and hands it to a callback. The overload with string ids turns them into
 * texts and calls the other Create, which opens the window, fills it and stores both callbacks.
 * The button handlers from OnCreated read those fields at the time of the click, so they can be
 * wired before Create has set them.
 */
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Asks for a line of text.</summary>
[Window("GUI/Common/AlertInput", StandsAlone = true)]
public sealed class AlertInput : Popup
{
    private const string DefaultText = "101";

    [Wired] private InputField InputText = null!;
    [Wired] private Text Message = null!;
    [Wired] private Button OKClickBtn = null!;
    [Wired] private Button CancelClickBtn = null!;

    private Action<string>? ClickOKAction;
    private Action? ClickCancelAction;

    /// <param name="okBtnStringId">0 for the usual word, as for the other button.</param>
    public static AlertInput? Create(
        uint stringId, uint okBtnStringId = 0, uint cancelBtnStringId = 0, Action<string>? okFunc = null, Action? cancelFunc = null, string Default = "") =>
        Create(
            PromptTexts.Get(stringId), okBtnStringId == 0 ? "" : PromptTexts.Get(okBtnStringId),
            cancelBtnStringId == 0 ? "" : PromptTexts.Get(cancelBtnStringId), okFunc, cancelFunc, Default);

    public static AlertInput? Create(
        string text, string okBtnString = "", string cancelBtnString = "", Action<string>? okFunc = null, Action? cancelFunc = null, string Default = "")
    {
        // Without a window the caller gets null and neither callback will run.
        if (WindowHost.Open<AlertInput>() is not { } prompt)
            return null;
        prompt.Message.Content = text;
        prompt.OKClickBtn.Caption = PromptTexts.Or(okBtnString, PromptTexts.OkString);
        prompt.CancelClickBtn.Caption = PromptTexts.Or(cancelBtnString, PromptTexts.CancelString);
        // A null or empty Default puts DefaultText into the field, so the prompt can't be opened
        // blank through this parameter.
        prompt.InputText.Text = string.IsNullOrEmpty(Default) ? DefaultText : Default;
        prompt.ClickOKAction = okFunc;
        prompt.ClickCancelAction = cancelFunc;
        return prompt;
    }

    protected override void OnCreated()
    {
        OKClickBtn.Clicked = () =>
        {
            // Passes the text as it stands, an empty one included, while the prompt is still open.
            ClickOKAction?.Invoke(InputText.Text);
            Close();
        };
        CancelClickBtn.Clicked = () =>
        {
            ClickCancelAction?.Invoke();
            Close();
        };
    }
}
