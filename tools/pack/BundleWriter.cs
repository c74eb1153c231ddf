using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Packer;

internal static class BundleWriter
{
    /// <summary>Packs the bundles' files side by side, since one folder can hold most of the work.</summary>
    public static IEnumerable<(BundlePlan Plan, byte[] Bytes)> Write(IReadOnlyList<BundlePlan> plans)
    {
        var entries = plans.SelectMany(plan => plan.Files).Distinct()
            .AsParallel().WithMergeOptions(ParallelMergeOptions.NotBuffered)
            .Select(file => (file, Entry: Convert(file)))
            .ToDictionary(pair => pair.file, pair => pair.Entry);
        foreach (var plan in plans)
        {
            var content = new BundleFormat.Content(HoldsScenes(plan), [.. plan.Files.Select(file => entries[file]).OfType<BundleEntry>()]);
            yield return (plan, BundleFormat.Write(content));
        }
    }

    public static BundleEntry Entry(string path, byte[] bytes)
    {
        var block = Compression.Pack(bytes);
        return new BundleEntry(path, bytes.Length, () => block);
    }

    private static BundleEntry? Convert(AssetFile file)
    {
        var name = AssetPath.WithoutExtension(file.Path);
        if (AssetReaders.CanRead(file, typeof(Sprite)))
            return AssetReaders.Read(file, typeof(Sprite)) is Sprite sprite ? Plain(name + PackedSprite.Extension, PackedSprite.Write(sprite)) : null;
        // Effects are played from their scores in no time; music would keep players waiting.
        if (file.Extension == Synthesizer.Extension && AssetReaders.Read(file, typeof(SoundClip)) is SoundClip { IsLong: true } clip)
            return Plain(name + OggFile.Extension, OggWriter.Write(clip.Wave));
        return Entry(file.Path, file.ReadBytes());
    }

    private static BundleEntry Plain(string path, byte[] bytes) => new(path, bytes.Length, () => bytes);

    private static bool HoldsScenes(BundlePlan plan)
    {
        if (plan.Name == PackedFolder.Resources)
            return false;
        var scenes = plan.Files.Count(file => file.Extension == AssetExtension.Scene && XDocument.Parse(file.ReadText()).Root!.Name == "scene");
        if (scenes > 0 && scenes < plan.Files.Count)
            EngineLog.Error($"{plan.Name}: scenes need a folder of their own, since opening one of its assets opens a scene.");
        return scenes > 0;
    }
}
