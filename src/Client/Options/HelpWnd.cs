using GameCore;
using Vyr.Engine;

namespace SettingSpace;

/// <summary>Leads to the help page. There is no view for web pages here, so it opens in the player's browser.</summary>
[Window("GUI/Setting/HelpWnd")]
public sealed class HelpWnd : OptionPage
{
    private const uint NoBrowserString = 128;

    [Wired] private Text HintText = null!;
    [Wired] private Button OpenBtn = null!;

    /// <summary>The game's text that is the page's address.</summary>
    public uint UrlStringId { get; set; } = 125;

    protected override uint TitleString => 2494;

    public static void Open() => WindowHost.Open<HelpWnd>();

    protected override void OnStart()
    {
        var address = Settings.GetString(UrlStringId);
        // Says what is missing to whoever sets the game up.
        HintText.Content = address.Length > 0 ? "" : $"WebView\n\nOnly display on mobile\nWill read url from string#{UrlStringId}";
        OpenBtn.IsInteractable = address.Length > 0;
        OpenBtn.Clicked = () => OpenPage(address);
    }

    /// <summary>A page without a host lies among the server's resources.</summary>
    private void OpenPage(string address)
    {
        if (!address.Contains(':'))
            address = $"{Service<ServerOption>().AssetBundleUrl}/{address}";
        if (!Browser.Open(address))
            HintText.Content = Settings.Strings.Format(NoBrowserString, address);
    }
}
