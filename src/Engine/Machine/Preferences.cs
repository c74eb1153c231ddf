using System.Globalization;
using System.Text.Json;
using Norv.Utilities;

namespace Vyr.Engine;

/// <summary>
/// Small values that outlive the run, by their exact keys. Kept in memory alone until <see cref="Open"/> names a file;
/// written by <see cref="Flush"/> and at the program's end. A copy beside the file stands in for it if it is damaged.
/// Several windows may have the file open: each writes only what it has changed itself.
/// </summary>
public static class Preferences
{
    private static readonly JsonSerializerOptions Form = new() { WriteIndented = true };

    /// <summary>The keys that this run has set or deleted since it wrote last.</summary>
    private static readonly HashSet<string> Changed = [];

    private static Dictionary<string, string> _values = [];
    private static string? _file;

    /// <summary>The values came from the copy, and have to be written to the file again.</summary>
    private static bool _needsFile;

    private static string CopyPath => _file + ".good";

    /// <summary>Takes the values of the file and keeps it from now on. A damaged file is put aside, not overwritten.</summary>
    public static void Open(string file)
    {
        Flush();
        _file = file;
        Changed.Clear();
        _values = Read() ?? [];
    }

    /// <summary>Takes over what other windows have written since.</summary>
    public static void Refresh()
    {
        if (_file != null && Flush())
            _values = Read() ?? _values;
    }

    public static bool Has(string key) => _values.ContainsKey(key);

    public static string GetText(string key, string standard = "") => _values.GetValueOrDefault(key, standard);

    public static int GetInt(string key, int standard = 0) =>
        int.TryParse(_values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : standard;

    public static float GetFloat(string key, float standard = 0) =>
        float.TryParse(_values.GetValueOrDefault(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : standard;

    public static void Set(string key, string value)
    {
        if (_values.TryGetValue(key, out var old) && old == value)
            return;
        _values[key] = value;
        Changed.Add(key);
    }

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key)
    {
        if (_values.Remove(key))
            Changed.Add(key);
    }

    /// <summary>Writes what changed. A failure is logged and tried again next time.</summary>
    /// <returns>Whether all values are safe.</returns>
    public static bool Flush()
    {
        if ((Changed.Count == 0 && !_needsFile) || _file == null)
            return true;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(_file)!);
            using var turn = LockFile.Await(_file + ".lock");
            // This window goes on with its own values: what another one plays is not for it.
            var merged = new SortedDictionary<string, string>(Merge(Read()), StringComparer.Ordinal);
            var bytes = JsonSerializer.SerializeToUtf8Bytes(merged, Form);
            WholeFile.Write(_file, bytes);
            Changed.Clear();
            _needsFile = false;
            WholeFile.Write(CopyPath, bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The preferences can't be written. {error.Message}");
        }

        return Changed.Count == 0 && !_needsFile;
    }

    /// <summary>Writes, and forgets the file with its values.</summary>
    public static void Close()
    {
        Flush();
        _file = null;
        _values.Clear();
        Changed.Clear();
        _needsFile = false;
    }

    /// <summary>Puts the changes of this run into what is stored.</summary>
    private static Dictionary<string, string> Merge(Dictionary<string, string>? stored)
    {
        if (stored == null)
            return _values;
        foreach (var key in Changed)
        {
            if (_values.TryGetValue(key, out var value))
                stored[key] = value;
            else
                stored.Remove(key);
        }

        return stored;
    }

    /// <summary>What is stored now, if anything is.</summary>
    private static Dictionary<string, string>? Read()
    {
        var values = Read(_file!);
        _needsFile = values == null && (values = Read(CopyPath)) != null;
        return values;
    }

    private static Dictionary<string, string>? Read(string file)
    {
        if (!File.Exists(file))
            return null;
        try
        {
            // The window waits for its size, so this does without a serializer, which takes its time to prepare itself.
            using var document = JsonDocument.Parse(WholeFile.Read(file));
            var values = new Dictionary<string, string>();
            foreach (var entry in document.RootElement.EnumerateObject())
                values[entry.Name] = entry.Value.GetString() ?? "";
            return values;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The preferences in {Path.GetFileName(file)} can't be read. {error.Message}");
            PutAside(file);
            return null;
        }
    }

    private static void PutAside(string file)
    {
        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The damaged preferences can't be put aside. {error.Message}");
        }
    }
}
