using System.Xml;
using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Packer;

internal static class BundleWriter
{
    /// <summary>
    /// Packs the bundles' files side by side, since one folder can hold most of the work. A bundle whose files have
    /// mistakes is not whole.
    /// </summary>
    public static IEnumerable<(BundlePlan Plan, byte[] Bytes, bool IsWhole)> Write(IReadOnlyList<BundlePlan> plans, PackCache? cache)
    {
        var entries = plans.SelectMany(plan => plan.Files).Distinct()
            .AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(file => (file, Entry: cache != null && IsSlow(file) ? cache.Get(file, Convert) : Convert(file)))
            .ToDictionary(pair => pair.file, pair => pair.Entry);
        foreach (var plan in plans)
        {
            var holdsScenes = HoldsScenes(plan);
            var content = new BundleFormat.Content(holdsScenes == true, [.. plan.Files.Select(file => entries[file]).OfType<BundleEntry>()]);
            yield return (plan, BundleFormat.Write(content), holdsScenes != null && content.Entries.Count == plan.Files.Count);
        }
    }

    public static BundleEntry Entry(string path, byte[] bytes)
    {
        var block = new BundleBlock(bytes.Length, Compression.Pack(bytes));
        return new BundleEntry(path, () => block);
    }

    /// <summary>The file as players get it; nothing if it has a mistake, which is then in the log.</summary>
    private static BundleEntry? Convert(AssetFile file)
    {
        var name = AssetPath.WithoutExtension(file.Path);
        if (AssetReaders.CanRead(file, typeof(Sprite)))
            return AssetReaders.Read(file, typeof(Sprite)) is Sprite sprite ? Plain(name + PackedSprite.Extension, PackedSprite.Write(sprite)) : null;
        if (file.Extension != Synthesizer.Extension)
            return Entry(file.Path, file.ReadBytes());
        // Effects are played from their scores in no time; music would keep players waiting.
        return AssetReaders.Read(file, typeof(SoundClip)) is not SoundClip clip ? null
            : clip.IsLong ? Plain(name + OggFile.Extension, OggWriter.Write(clip.Wave))
            : Entry(file.Path, file.ReadBytes());
    }

    private static bool IsSlow(AssetFile file) => AssetReaders.CanRead(file, typeof(Sprite)) || file.Extension == Synthesizer.Extension;

    private static BundleEntry Plain(string path, byte[] bytes) => new(path, () => new BundleBlock(bytes.Length, bytes));

    /// <summary>Nothing if a layout can't be read, which is then in the log.</summary>
    private static bool? HoldsScenes(BundlePlan plan)
    {
        if (plan.Name == PackedFolder.Resources)
            return false;
        string?[] roots = [.. plan.Files.Where(file => file.Extension == AssetExtension.Scene).Select(RootOf)];
        if (roots.Contains(null))
            return null;
        var scenes = roots.Count(root => root == "scene");
        if (scenes > 0 && scenes < plan.Files.Count)
            EngineLog.Error($"{plan.Name}: scenes need a folder of their own, since opening one of its assets opens a scene.");
        return scenes > 0;
    }

    private static string? RootOf(AssetFile layout)
    {
        try
        {
            return XDocument.Parse(layout.ReadText()).Root!.Name.LocalName;
        }
        catch (XmlException error)
        {
            EngineLog.Error($"{layout.PlaceOf(error.LineNumber)}: {error.Message.Split(" Line ")[0]}");
            return null;
        }
    }
}
