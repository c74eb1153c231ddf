using Norv.Loggers;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>
/// Turns the content folder into bundles: drawings into pixels, music into waves; and its tables into one file. What did
/// not change since the last time is left as it is; the same content always gives the same bytes.
/// </summary>
public static class ContentPacker
{
    /// <summary>
    /// Packs into <c>target/platform</c>, where the manifest bears the platform's name too. Gives the number of bundles
    /// that were packed anew.
    /// </summary>
    public static int Pack(string content, string target, string platform, PackCache? cache = null)
    {
        platform = platform.ToLowerInvariant();
        using var turn = PackTurn.WaitFor(target);
        var record = PackRecord.Load(Path.Combine(target, $".{platform}.json"));
        var stamp = FolderStamp.Of(content);
        if (record.Stamp == stamp && record.Bundles.Keys.All(name => File.Exists(FileOf(name))) && record.Loose?.All(name => File.Exists(Path.Combine(target, name))) == true)
            return 0;

        // Interrupted, this packing leaves files of a content that may be gone the next time.
        record.Stamp = "";
        record.Save();
        // Half files of a killed packer would be served as some of its own.
        foreach (var folder in (string[])[target, Path.Combine(target, platform)])
            WholeFile.ClearDrafts(Path.Combine(folder, "*"));
        var files = new ContentFolder(content);
        var hasAll = HasAll(files);
        record.Loose = LooseFiles.Write(files, target, record.Loose ?? []);
        // A mistake in the bundles ends the packing, and the next one must know which of these files are its own.
        record.Save();
        if (!GameData.Write(files, target, hasAll))
            stamp = "";
        var plans = BundlePlan.Make(files);
        var changed = plans.AsParallel().Where(plan => !IsPacked(plan)).ToArray();
        foreach (var (plan, bytes, isWhole) in BundleWriter.Write(changed, cache))
        {
            WholeFile.Write(FileOf(plan.Name), bytes);
            // Mistakes are named again each time, until they are mended.
            record.Bundles[plan.Name] = new PackRecord.Bundle(isWhole ? plan.SourceKey : "", BundleHash.Of(bytes).ToString());
            if (!isWhole)
                stamp = "";
        }

        foreach (var gone in record.Bundles.Keys.Except(plans.Select(plan => plan.Name)).ToArray())
        {
            File.Delete(FileOf(gone));
            record.Bundles.Remove(gone);
        }

        WholeFile.Write(FileOf(platform), ManifestOf(plans, record));
        record.Stamp = stamp;
        record.Save();
        return changed.Length;

        string FileOf(string name) => name == PackedFolder.Resources ? Path.Combine(target, name) : Path.Combine(target, platform, name);

        // The key comes first: worked out after the packing, it would hide what was saved meanwhile. The file may be that of
        // an interrupted packing, which the record doesn't know.
        bool IsPacked(BundlePlan plan) => plan.SourceKey == record.Bundles.GetValueOrDefault(plan.Name)?.Source && File.Exists(FileOf(plan.Name))
            && BundleHash.OfFile(FileOf(plan.Name)).ToString() == record.Bundles[plan.Name].Hash;
    }

    /// <summary>What is wrong with files that can't be read, and with the rows that others grow from, each once.</summary>
    public static string[] FindMistakes(string content) =>
        [.. new ContentFolder(content).Files.AsParallel().AsOrdered().Select(MistakeOf).OfType<string>().Distinct()];

    /// <summary>Whether no row or sheet was left out, which is then in the log.</summary>
    private static bool HasAll(ContentFolder files)
    {
        var hasAll = true;
        EngineLog.Written += Take;
        _ = files.Files;
        EngineLog.Written -= Take;
        return hasAll;

        void Take(LogLevel level, string text) => hasAll &= level != LogLevel.Error;
    }

    private static string? MistakeOf(AssetFile file)
    {
        try
        {
            file.ReadBytes();
            return null;
        }
        catch (FormatException mistake)
        {
            return mistake.Message;
        }
        catch (Exception error)
        {
            return $"{file}: {error.Message}";
        }
    }

    private static byte[] ManifestOf(IReadOnlyList<BundlePlan> plans, PackRecord record)
    {
        var needs = BundleNeeds.Find(plans);
        var manifest = new BundleManifest(plans.Where(plan => plan.Name != PackedFolder.Resources).Select(plan => KeyValuePair.Create(
            plan.Name, new BundleManifest.Part(record.Bundles[plan.Name].Hash, needs[plan.Name]))));
        return BundleFormat.Write(new(false, [BundleWriter.Entry("AssetBundleManifest" + BundleManifest.Extension, manifest.Write())]));
    }
}
