using GameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The pages whose addresses are texts of the game, so that they can change with its data.</summary>
public static class WebViewExtensions
{
    private const uint NoBrowserString = 128;

    /// <param name="hint">Lies under the page, and says what is missing to whoever sets the game up.</param>
    /// <param name="browserButton">Opens the page outside, for what the view can't show.</param>
    public static void ShowPage(this WebView view, uint urlStringId, Text hint, Button browserButton)
    {
        var settings = GData.Instance.GetRequiredService<GameSettingContext>();
        var server = GData.Instance.GetRequiredService<ServerOption>();
        var page = settings.GetString(urlStringId);
        hint.Content = $"WebView\n\nOnly display on mobile\nWill read url from string#{urlStringId}";
        hint.Object.Active = page.Length == 0;
        browserButton.IsInteractable = page.Length > 0;
        if (page.Length == 0)
            return;

        // A page without a host lies among the server's resources.
        var isOwn = !page.Contains(':');
        var address = isOwn ? $"{server.AssetBundleUrl}/{page}" : page;
        browserButton.Clicked = () =>
        {
            if (!Browser.Open(address))
                AlertMessage.Create(settings.Strings.Format(NoBrowserString, address));
        };
        view.Message = text => EngineLog.Info($"WV cb: {text}");
        view.Failed = text => EngineLog.Error($"WV err: {text}");
        view.Loaded = text => EngineLog.Info($"WV ld: {text}");
        if (isOwn && server.AssetLoaderSource == Net.AssetSource.AssetDatabase)
            view.Show(Asset.Load<TextAsset>(page)?.Text ?? "", address);
        else
            view.Load(address);
    }
}
