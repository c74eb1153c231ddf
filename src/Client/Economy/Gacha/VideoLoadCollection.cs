using System.Collections;
using GameCore.DrawCardGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>What moves behind the draws, each loaded once: a film, or a layout with an animation.</summary>
public sealed class VideoLoadCollection
{
    private const string Folder = "Assets/Bundles/DrawVideo/";

    private readonly Dictionary<string, (VideoClip? Film, Template? Layout)> _videos = [];

    public (VideoClip? Film, Template? Layout) this[DrawCardData draw] => _videos.GetValueOrDefault(PathOf(draw));

    /// <summary>Ends when the draw's picture is there, or known to be missing.</summary>
    public IEnumerator Load(DrawCardData draw)
    {
        var path = PathOf(draw);
        if (string.IsNullOrEmpty(draw.BigBanner) || _videos.ContainsKey(path))
            yield break;
        var file = AssetLoader.LoadAsync<TextAsset>(path);
        yield return file;
        var film = VideoClip.Of(file.GetAsset());
        var layout = film == null && file.GetAsset() != null ? AssetLoader.LoadAsync<Template>(path) : null;
        if (layout != null)
            yield return layout;
        _videos[path] = (film, layout?.GetAsset());
    }

    // The server names a picture; the moving one bears its name.
    private static string PathOf(DrawCardData draw) => Folder + draw.BigBanner.Replace(".png", "", StringComparison.Ordinal);
}
