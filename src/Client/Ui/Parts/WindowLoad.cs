using System.Collections;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Opens windows whose layouts are loaded beside the frames. To be started as a routine.</summary>
public static class WindowLoad
{
    /// <summary>
    /// Opens the window above its siblings and hands it over. Nothing opens without a layout, or beside a window of the
    /// same kind: a button may be pressed twice while the first one loads.
    /// </summary>
    public static IEnumerator Open<T>(string layout, SceneObject parent, Action<T>? opened = null)
        where T : Component
    {
        var load = AssetLoader.LoadAsync<Template>(layout);
        yield return load;
        if (load.GetAsset() is not { } template || !parent.Alive() || parent.Children.Any(child => child.Get<T>() != null))
            yield break;
        var window = template.Copy<T>(parent);
        opened?.Invoke(window);
    }
}
