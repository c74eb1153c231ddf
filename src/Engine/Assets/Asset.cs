using System.Collections.Concurrent;

namespace Vyr.Engine;

/// <summary>
/// Loads assets by name: the path below the content root, in any letter case, with or without extension. The folders
/// "Resources" and "Bundles" can be left out of a name. What is missing gives nothing and one warning.
/// </summary>
/// <remarks>
/// Types: <see cref="Sprite"/>, <see cref="Atlas"/>, <see cref="Picture"/>, <see cref="TextAsset"/>,
/// <see cref="Template"/>, <see cref="SoundClip"/>, <see cref="AnimatorController"/>, and whatever
/// <see cref="AssetReaders"/> is told about.
/// </remarks>
public static class Asset
{
    private static readonly string[] ShortForms = ["", "resources/", "bundles/"];
    private static readonly ConcurrentDictionary<string, bool> Warned = [];
    private static volatile AssetSource[] _sources = [];
    private static volatile int _loads;

    /// <summary>Tells of everything that was asked for and is not there, on the thread that asked.</summary>
    public static event Action<string>? Missed;

    /// <summary>For tests: loads inside the call, so that quick frames don't run ahead of the disk.</summary>
    public static bool LoadsAtOnce { get; set; }

    /// <summary>For tests: whether assets are being loaded beside the frames.</summary>
    public static bool IsLoading => _loads > 0;

    /// <summary>Where assets are looked for, the latest addition first.</summary>
    public static IReadOnlyList<AssetSource> Sources => _sources;

    public static void AddSource(AssetSource source)
    {
        _sources = [source, .. _sources];
        Warned.Clear();
    }

    public static void RemoveSource(AssetSource source) => _sources = [.. _sources.Where(other => other != source)];

    /// <summary>Loads at once: for built-in resources, and for what a template refers to. Callable from any thread.</summary>
    public static T? Load<T>(string? name)
        where T : class => Load(name, typeof(T)) as T;

    internal static object? Load(string? name, Type type) => FindOrWarn(name, type)?.Load(type);

    /// <summary>Loads beside the frames and finishes at the beginning of one.</summary>
    public static AssetRequest<T> LoadAsync<T>(string? name)
        where T : class
    {
        var request = new AssetRequest<T>();
        var file = FindOrWarn(name, typeof(T));
        if (file == null || file.IsLoaded(typeof(T)))
            request.Finish(file?.Load(typeof(T)) as T);
        else
            Run(request, () => Prepare(file.Load(typeof(T)) as T));
        return request;
    }

    /// <summary>All assets of the type below a folder, ordered by name; of a file that holds several, those.</summary>
    public static T[] LoadAll<T>(string? folder)
        where T : class => [.. LoadAll(FindAll<T>(folder), typeof(T)).Cast<T>()];

    /// <summary>As <see cref="LoadAll{T}(string?)"/>, beside the frames. The result is empty, not missing, if there are none.</summary>
    public static AssetRequest<T[]> LoadAllAsync<T>(string? folder)
        where T : class
    {
        var request = new AssetRequest<T[]>();
        var files = FindAll<T>(folder);
        Run(request, () => LoadAll(files, typeof(T)).Cast<T>().ToArray());
        return request;
    }

    /// <summary>The names of all assets of the type below a folder, without loading any.</summary>
    public static string[] ListNames<T>(string? folder)
        where T : class => [.. FindAll<T>(folder).Select(file => file.Name)];

    /// <summary>Whether an asset of the type exists under the name. Never warns.</summary>
    public static bool Exists<T>(string? name)
        where T : class => Exists(name, typeof(T));

    internal static bool Exists(string? name, Type type) => AssetPath.TryNormalize(name, out var key) && Find(key, type) != null;

    /// <summary>Forgets all that was loaded and looks at the files anew; assets in use stay valid.</summary>
    public static void Refresh()
    {
        foreach (var source in _sources)
            source.Refresh();
        Warned.Clear();
    }

    internal static object[] LoadAll(IEnumerable<AssetFile> files, Type type) =>
        [.. SideBySide.Select(files, file =>
            file.Load(type) is { } one ? [one] : file.Load(type.MakeArrayType()) as object[] ?? []).SelectMany(found => found)];

    internal static void Run<T>(AssetRequest<T> request, Func<T?> load)
        where T : class
    {
        if (LoadsAtOnce)
        {
            request.Finish(load());
            return;
        }

        Interlocked.Increment(ref _loads);
        Task.Run(() =>
        {
            T? asset = null;
            Guard.Run("Asset load", () => asset = load());
            Interlocked.Decrement(ref _loads);
            MainThread.Post(() => request.Finish(asset));
        });
    }

    /// <summary>Templates read their parts on the way, so that the first copy does not hold up a frame.</summary>
    internal static T? Prepare<T>(T? asset)
        where T : class
    {
        (asset as Template)?.Prepare();
        return asset;
    }

    private static AssetFile? FindOrWarn(string? name, Type type)
    {
        if (!AssetPath.TryNormalize(name, out var key))
        {
            Warn($"'{name}' can't be the name of an asset.");
            return null;
        }

        var file = Find(key, type);
        if (file == null)
            Warn($"There is no {type.Name} '{name}'.");
        return file;
    }

    private static AssetFile? Find(string key, Type type) => Find(_sources, key, type);

    internal static AssetFile? Find(IReadOnlyList<AssetSource> sources, string key, Type type)
    {
        foreach (var form in ShortForms)
        {
            foreach (var source in sources)
            {
                if (source.Find(form + key, type) is { } file)
                    return file;
            }
        }

        return null;
    }

    private static AssetFile[] FindAll<T>(string? folder)
    {
        if (!AssetPath.TryNormalize(folder, out var key))
        {
            Warn($"'{folder}' can't be the name of a folder.");
            return [];
        }

        var files = FindAll(_sources, key, typeof(T));
        if (files.Length == 0)
            Warn($"There is no {typeof(T).Name} in '{folder}'.");
        return files;
    }

    internal static AssetFile[] FindAll(IReadOnlyList<AssetSource> sources, string key, Type type)
    {
        foreach (var form in ShortForms)
        {
            foreach (var source in sources)
            {
                AssetFile[] files = [.. source.FindAll(form + key, type)];
                if (files.Length > 0)
                    return files;
            }
        }

        return [];
    }

    internal static void Warn(string text)
    {
        if (!Warned.TryAdd(text, true))
            return;
        EngineLog.Warning(text);
        Missed?.Invoke(text);
    }
}
