using System.Collections;
using GameCore.DrawCardGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>The living pictures behind the draws, each loaded once.</summary>
public sealed class VideoLoadCollection
{
    private const string Folder = "Assets/Bundles/DrawVideo/";

    private readonly Dictionary<string, Template?> _videos = [];

    public Template? this[DrawCardData draw] => _videos.GetValueOrDefault(PathOf(draw));

    /// <summary>Ends when the draw's picture is there, or known to be missing.</summary>
    public IEnumerator Load(DrawCardData draw)
    {
        var path = PathOf(draw);
        if (string.IsNullOrEmpty(draw.BigBanner) || _videos.ContainsKey(path))
            yield break;
        var load = AssetLoader.LoadAsync<Template>(path);
        yield return load;
        _videos[path] = load.GetAsset();
    }

    // The server names a picture; the moving one bears its name.
    private static string PathOf(DrawCardData draw) => Folder + draw.BigBanner.Replace(".png", "", StringComparison.Ordinal);
}
