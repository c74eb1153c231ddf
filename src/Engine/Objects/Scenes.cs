namespace Vyr.Engine;

/// <summary>The loaded scenes and their changes.</summary>
public static class Scenes
{
    private static readonly List<Scene> LoadedList = [];
    private static readonly List<(Scene Scene, Action Build, SceneMode Mode)> Next = [];

    static Scenes() => Reset();

    /// <summary>Raised when a scene's objects exist and are enabled, before their start steps.</summary>
    public static event Action<Scene, SceneMode>? Loaded;

    /// <summary>Raised when a scene's objects are gone; on a change, before the new scene is made.</summary>
    public static event Action<Scene>? Unloaded;

    /// <summary>Where new objects without a parent go.</summary>
    public static Scene Current { get; private set; } = null!;

    /// <summary>Holds what survives scene changes.</summary>
    public static Scene Survivors { get; private set; } = null!;

    public static IReadOnlyList<Scene> All => LoadedList;

    /// <summary>The first component of the type in any scene, survivors included, or nothing.</summary>
    public static T? FindComponent<T>(bool includeInactive = false)
        where T : class
    {
        foreach (var root in AllRoots())
        {
            if (root.GetBelow<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first object at the top of any scene with exactly this name, or nothing.</summary>
    public static SceneObject? FindRoot(string name) => AllRoots().FirstOrDefault(root => root.Name == name);

    public static IEnumerable<SceneObject> AllRoots() => LoadedList.Append(Survivors).SelectMany(scene => scene.Roots);

    /// <summary>
    /// Changes to a scene whose objects the given action makes. The change happens between two frames, so the caller's
    /// own step runs to its end; wait for <see cref="Scene.IsLoaded"/>.
    /// </summary>
    public static Scene Load(string name, Action build, SceneMode mode = SceneMode.Single)
    {
        var scene = new Scene(name);
        if (mode != SceneMode.Additive)
        {
            foreach (var waiting in Next)
                EngineLog.Warning($"Scene '{waiting.Scene}' gives way to '{name}' before it was loaded.");
            Next.Clear();
        }

        Next.Add((scene, build, mode));
        return scene;
    }

    public static void Unload(Scene scene)
    {
        if (!LoadedList.Remove(scene))
            return;
        scene.Clear();
        scene.IsLoaded = false;
        if (Current == scene)
            Current = LoadedList.LastOrDefault() ?? new Scene("");
        Guard.Raise("Scene notice", Unloaded, scene);
    }

    /// <summary>Carries out the changes that were asked for. Called by the loop between frames.</summary>
    internal static void ApplyChanges()
    {
        if (Next.Count == 0)
            return;
        // What the new scenes ask for comes a frame later.
        var changes = Next.ToArray();
        Next.Clear();
        foreach (var (scene, build, mode) in changes)
            Change(scene, build, mode);
    }

    private static void Change(Scene scene, Action build, SceneMode mode)
    {
        if (mode != SceneMode.Additive)
        {
            foreach (var old in LoadedList.ToArray())
                Unload(old);
            Current.Clear();
        }

        LoadedList.Add(scene);
        Current = scene;
        Guard.Run(scene, build);
        scene.IsLoaded = true;
        foreach (var listener in Delegate.EnumerateInvocationList(Loaded))
            Guard.Run("Scene notice", () => listener(scene, mode));
    }

    /// <summary>Destroys everything, survivors last, and forgets all listeners.</summary>
    internal static void Reset()
    {
        foreach (var scene in LoadedList.ToArray())
            Unload(scene);
        Current?.Clear();
        Survivors?.Clear();
        Next.Clear();
        Loaded = null;
        Unloaded = null;
        Current = new Scene("");
        Survivors = new Scene("Survivors");
    }
}
