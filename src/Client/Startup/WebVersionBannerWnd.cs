using GameCore;
using Vyr.Engine;

namespace Vyr.Startup;

/// <summary>Leads to the page with the news. There is no view for web pages here, so it opens in the player's browser.</summary>
[Window("GUI/Main/WebVersionBannerWnd")]
public sealed class WebVersionBannerWnd : Popup
{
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
        var address = Settings.GetString(UrlStringId);
        // Without a page there is nothing to read, and nobody should have to close it.
        if (address.Length == 0)
        {
            Close();
            return;
        }

        HintText.Content = $"WebView\n\nOnly display on mobile\nWill read url from string#{UrlStringId}";
        OpenBtn.Clicked = () => Browser.Open(address);
        OkBtn.Clicked = Close;
    }

    public override void Close()
    {
        base.Close();
        OnClickOK?.Invoke();
    }
}
