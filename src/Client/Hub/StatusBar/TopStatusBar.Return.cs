using System.Collections;
using Vyr.Engine;

namespace Vyr.Hub;

// The title and the return and help buttons, which belong to whatever window is open.
public sealed partial class TopStatusBar
{
    private const float TitleOutline = 2.5f;

    [Wired] private Button ReturnBtn = null!;
    [Wired("ReturnBtn")] private TweenPosition ReturnBtnTwnP = null!;
    [Wired] private Button HelpBtn = null!;

    private Action? ReturnAction;
    private Action? HelpAction;

    public void ShowTitle(string title, bool isOnPaper = false)
    {
        WindowTitle.Content = title;
        WindowTitle.Color = StyleSheet.Current.ColorOf(isOnPaper ? "ink" : "paper");
        WindowTitle.OutlineWidth = isOnPaper ? 0 : TitleOutline;
    }

    /// <summary>What the return button does next time, and only then.</summary>
    public void SetReturnAction(Action? action) => ReturnAction = action;

    /// <param name="forward">True when a window opens, false when it closes.</param>
    public void ShowReturnBtn(bool forward)
    {
        ReturnBtn.Object.Active = true;
        ReturnBtnTwnP.ResetToPlay(forward);
    }

    /// <summary>Shows the return button and ends when it has arrived.</summary>
    public IEnumerator ShowReturnBtnAni(bool forward)
    {
        ShowReturnBtn(forward);
        yield return Wait.While(() => ReturnBtnTwnP.IsRunning);
    }

    public void PlayReturnAction()
    {
        var action = ReturnAction;
        ReturnAction = null;
        action?.Invoke();
        // The action may have led to a window that has a way back of its own.
        if (ReturnAction == null && !ReturnBtnTwnP.IsRunning)
            ReturnBtn.Object.Active = false;
    }

    public void ClearReturnAction()
    {
        ReturnAction = null;
        ReturnBtn.Object.Active = false;
    }

    public void SetHelpBtnAction(Action? action) => HelpAction = action;

    public void ShowHelpBtn() => HelpBtn.Object.Active = true;

    /// <summary>Hides the help of the windows below while another one lies over them.</summary>
    public void CoverHelp(bool isCovered) => HelpBtn.Object.Active = !isCovered && HelpAction != null;

    public void PlayHelpAction()
    {
        HelpAction?.Invoke();
        HelpAction = null;
    }

    public void ClearHelpAction()
    {
        HelpAction = null;
        HelpBtn.Object.Active = false;
    }

    private void StartReturn()
    {
        ReturnBtn.Clicked = PlayReturnAction;
        ReturnBtn.Object.Active = ReturnAction != null;
        HelpBtn.Clicked = PlayHelpAction;
        HelpBtn.Object.Active = HelpAction != null;
        ReturnBtnTwnP.onFinished += _ =>
        {
            if (ReturnAction == null)
                ReturnBtn.Object.Active = false;
        };
    }
}
