using System.Text.Json;
using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>What the last packing made, and of what.</summary>
internal sealed class PackRecord
{
    private string _file = "";

    /// <summary>Tells whether any file of the content was touched.</summary>
    public string Stamp { get; set; } = "";

    public SortedDictionary<string, Bundle> Bundles { get; set; } = new(StringComparer.Ordinal);

    /// <summary>The plain files beside the bundles; nothing if they were never written.</summary>
    public string[]? Loose { get; set; }

    public static PackRecord Load(string file)
    {
        var record = new PackRecord();
        try
        {
            if (File.Exists(file))
                record = JsonSerializer.Deserialize<PackRecord>(File.ReadAllBytes(file)) ?? record;
        }
        catch (JsonException)
        {
            // Without a record everything is packed anew.
        }

        record._file = file;
        return record;
    }

    public void Save() => WholeFile.Write(_file, JsonSerializer.SerializeToUtf8Bytes(this));

    public sealed record Bundle(string Source, string Hash);
}
