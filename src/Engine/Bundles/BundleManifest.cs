using System.Text.Json;

namespace Vyr.Engine;

/// <summary>The bundles that belong together: their hashes, and what each needs to be open beside it.</summary>
public sealed class BundleManifest
{
    internal const string Extension = ".manifest";

    private readonly SortedDictionary<string, Part> _parts;

    internal BundleManifest(IEnumerable<KeyValuePair<string, Part>> parts) =>
        _parts = new SortedDictionary<string, Part>(parts.ToDictionary(), StringComparer.Ordinal);

    /// <summary>In alphabetical order.</summary>
    public IReadOnlyCollection<string> Names => _parts.Keys;

    public BundleHash HashOf(string name) =>
        _parts.TryGetValue(name, out var part) && BundleHash.TryParse(part.Hash, out var hash) ? hash : default;

    /// <summary>All bundles that the bundle needs, directly or through others.</summary>
    public string[] DependenciesOf(string name) => _parts.TryGetValue(name, out var part) ? [.. part.Needs] : [];

    /// <summary>One number for all contents: the sum of the hashes' 32-bit words.</summary>
    public uint TotalHash() => Names.Select(name => HashOf(name).Value)
        .Aggregate(0u, (sum, hash) => unchecked(sum + (uint)hash + (uint)(hash >> 32) + (uint)(hash >> 64) + (uint)(hash >> 96)));

    /// <summary>For the log: each bundle with its hash, but for the many maps.</summary>
    public string Dump() => string.Join('\n', Names.Where(name => !name.StartsWith("map", StringComparison.Ordinal))
        .Select(name => $"{name}: {HashOf(name)}").Prepend(nameof(BundleManifest)));

    internal static BundleManifest Read(AssetFile file)
    {
        // A serializer would take longer to prepare itself than all this to read, and the start waits for it.
        using var document = JsonDocument.Parse(file.ReadBytes());
        return new(document.RootElement.EnumerateObject().Select(part => KeyValuePair.Create(part.Name, ReadPart(part.Value))));
    }

    internal byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(_parts);

    private static Part ReadPart(JsonElement part) => new(
        part.GetProperty(nameof(Part.Hash)).GetString() ?? "",
        [.. part.GetProperty(nameof(Part.Needs)).EnumerateArray().Select(name => name.GetString() ?? "")]);

    internal sealed record Part(string Hash, string[] Needs);
}
