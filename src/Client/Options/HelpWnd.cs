using Vyr.Engine;

namespace SettingSpace;

/// <summary>Shows the help page.</summary>
[Window("GUI/Setting/HelpWnd")]
public sealed class HelpWnd : OptionPage
{
    [Wired] private WebView WebView = null!;
    [Wired] private Text HintText = null!;
    [Wired] private Button OpenBtn = null!;

    /// <summary>The game's text that is the page's address.</summary>
    public uint UrlStringId { get; set; } = 125;

    protected override uint TitleString => 2494;

    public static void Open() => WindowHost.Open<HelpWnd>();

    protected override void OnStart() => WebView.ShowPage(UrlStringId, HintText, OpenBtn);
}
