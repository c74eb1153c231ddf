using System.Collections;
using System.Reflection;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>The one door for windows and pop-ups: it opens each once, in the layers of whatever scene is shown.</summary>
public static class WindowHost
{
    private const string NotLoaded = "This window could not be opened. Please start the game again.";

    private static readonly List<Window> All = [];

    /// <summary>The scene's layer for windows that fill the screen.</summary>
    public static SceneObject Pages => WindowLayers.Current?.Pages ?? WindowLayers.Spare;

    /// <summary>The scene's layer for pop-ups.</summary>
    public static SceneObject Popups => WindowLayers.Current?.Popups ?? WindowLayers.Spare;

    /// <summary>The latest open window of the type, be it hidden for now.</summary>
    public static T? Find<T>()
        where T : class
    {
        for (var i = All.Count - 1; i >= 0; i--)
        {
            if (All[i] is T window && All[i] is { Object: not null } && All[i].Alive())
                return window;
        }

        return null;
    }

    /// <summary>
    /// Opens a window above the others of its layer. Gives nothing if one of its kind is open already, or if it can't be loaded,
    /// which the player is told.
    /// </summary>
    /// <param name="parent">Instead of the layer: <see cref="Pages"/> for a <see cref="MapWindow"/>, else <see cref="Popups"/>.</param>
    public static T? Open<T>(SceneObject? parent = null)
        where T : Window => MayOpen<T>() ? Show<T>(Asset.Load<Template>(Of<T>.Window.Layout), parent) : null;

    /// <summary>As <see cref="Open{T}"/>, but a routine that loads beside the frames, while no press counts: for large windows.</summary>
    public static IEnumerator OpenAsync<T>(SceneObject? parent = null, Action<T>? opened = null)
        where T : Window
    {
        if (!MayOpen<T>())
            yield break;
        var load = AssetLoader.LoadAsync<Template>(Of<T>.Window.Layout);
        // What was pressed meanwhile would open beside this window, or on a page that it no longer belongs to.
        using (LoadingCanvas.Connecting())
            yield return load;
        if (MayOpen<T>() && Show<T>(load.GetAsset(), parent) is { } window)
            opened?.Invoke(window);
    }

    internal static void Enrol(Window window)
    {
        All.RemoveAll(other => !other.Alive());
        All.Add(window);
    }

    private static bool MayOpen<T>()
        where T : Window => Of<T>.Window.Stacks || Find<T>() == null;

    private static T? Show<T>(Template? template, SceneObject? parent)
        where T : Window
    {
        if (parent != null && !parent.Alive())
            return null;
        try
        {
            if (template != null)
                return template.Copy<T>(parent ?? LayerOf<T>());
            EngineLog.Warning($"{typeof(T).Name}: there is no layout '{Of<T>.Window.Layout}'.");
        }
        catch (LayoutException error)
        {
            Guard.Report(typeof(T).Name, error);
        }

        if (typeof(T) != typeof(AlertMessage))
            AlertMessage.Create(NotLoaded);
        return null;
    }

    private static SceneObject? LayerOf<T>() =>
        Of<T>.Window.StandsAlone ? null : typeof(T).IsAssignableTo(typeof(MapWindow)) ? Pages : Popups;

    private static class Of<T>
    {
        public static readonly WindowAttribute Window = typeof(T).GetCustomAttribute<WindowAttribute>()
            ?? throw new InvalidOperationException($"{typeof(T).Name} names no layout: give it [Window(\"…\")].");
    }
}
