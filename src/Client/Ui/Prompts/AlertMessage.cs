using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The message with one button. It stands on a canvas of its own, above the window that opened it.</summary>
[Window("GUI/Common/AlertMessage", Stacks = true, StandsAlone = true)]
public sealed class AlertMessage : Popup
{
    [Wired] private Text Message = null!;
    [Wired] private Button OKClickBtn = null!;

    private Action? ClickAction;

    /// <param name="okBtnStringId">0 for the usual word.</param>
    public static AlertMessage? Create(uint stringId, uint okBtnStringId = 0, Action? okFunc = null)
    {
        var settings = GData.Instance.GetService<GameSettingContext>();
        return Create(settings?.GetString(stringId) ?? "", settings?.GetString(okBtnStringId == 0 ? PromptTexts.OkString : okBtnStringId) ?? "", okFunc);
    }

    /// <summary>Shows a text; the action runs when the button is pressed, before the prompt goes.</summary>
    public static AlertMessage? Create(string text, string okBtnString = "", Action? okFunc = null)
    {
        if (WindowHost.Open<AlertMessage>() is not { } prompt)
            return null;
        prompt.SetData(text, PromptTexts.Or(okBtnString, PromptTexts.OkString), okFunc);
        return prompt;
    }

    public void SetData(string text, string okBtnString, Action? okFunc)
    {
        Message.Content = text;
        OKClickBtn.Caption = okBtnString;
        ClickAction = okFunc;
    }

    /// <summary>What must stay above everything asks for 32750.</summary>
    public void SetCanvasOrder(int order) => Get<Canvas>()!.Order = order;

    protected override void OnCreated() => OKClickBtn.Clicked = OnClickOK;

    protected override void OnStart()
    {
        // The first messages come before the player has done anything, and say so silently.
        if (Startup.TitleScreen.TitleStartFin)
            PlaySound("system/tip_information");
    }

    /// <summary>The enter key presses the button, unless it belongs to a text.</summary>
    protected override void OnUpdate()
    {
        if (Keyboard.WasPressed(Key.Enter) && InputField.Current == null && !Keyboard.IsTakenByText && OKClickBtn.IsInReach)
            OKClickBtn.Click();
    }

    private void OnClickOK()
    {
        ClickAction?.Invoke();
        Close();
    }
}
