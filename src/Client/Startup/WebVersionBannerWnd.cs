using GameCore;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>Shows the web page with the news.</summary>
[Window("GUI/Main/WebVersionBannerWnd")]
public sealed class WebVersionBannerWnd : Popup
{
    [Wired] private WebView WebView = null!;
    [Wired] private Text HintText = null!;
    [Wired] private Button OpenBtn = null!;
    [Wired] private Button OkBtn = null!;

    private Action? OnClickOK;

    /// <summary>The game's text that is the page's address.</summary>
    public uint UrlStringId { get; set; } = 126;

    /// <summary>Runs when the window is closed.</summary>
    public void SetAction(Action? action) => OnClickOK = action;

    protected override void OnStart()
    {
        // Without a page there is nothing to read, and nobody should have to close it.
        if (Settings.GetString(UrlStringId).Length == 0)
        {
            Close();
            return;
        }

        WebView.ShowPage(UrlStringId, HintText, OpenBtn);
        OkBtn.Clicked = Close;
    }

    public override void Close()
    {
        base.Close();
        OnClickOK?.Invoke();
    }
}
