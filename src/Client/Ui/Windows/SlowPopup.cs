using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Base of the large pop-ups before a battle and of the lists of ranks and rewards, which take longer to fade than a prompt.</summary>
public abstract class SlowPopup : Popup
{
    private const float FadeSeconds = 0.25f;

    private PopupFade Fade => Object.GetOrAdd<PopupFade>();

    /// <summary>Fades in from nothing, or out for good.</summary>
    public void ShowWnd(bool forward, Action? OnEnd = null)
    {
        if (!forward)
        {
            Close(OnEnd);
            return;
        }

        Object.Active = true;
        Fade.Appear(OnEnd);
    }

    /// <summary>For the buttons of a window that a stray tap must not close before it was seen.</summary>
    protected void CloseOnceShown()
    {
        if (Fade.IsShown)
            Close();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Fade.Seconds = FadeSeconds;
    }
}
