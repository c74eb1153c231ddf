using System.Globalization;
using System.Text.Json;
using Norv.Utilities;

namespace Vyr.Engine;

/// <summary>
/// Small values that outlive the run, by their exact keys. Kept in memory alone until <see cref="Open"/> names a file;
/// written by <see cref="Flush"/> and at the program's end. A copy beside the file stands in for it if it is damaged.
/// </summary>
public static class Preferences
{
    private static readonly JsonSerializerOptions Form = new() { WriteIndented = true };
    private static Dictionary<string, string> _values = [];
    private static string? _file;
    private static bool _changed;

    private static string CopyPath => _file + ".good";

    /// <summary>Takes the values of the file and keeps it from now on. A damaged file is put aside, not overwritten.</summary>
    public static void Open(string file)
    {
        Flush();
        _file = file;
        var isWhole = TryRead(file, out _values);
        // What comes from the copy is written to the file again.
        _changed = !isWhole && TryRead(CopyPath, out _values);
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
        _changed = true;
    }

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public static void Delete(string key) => _changed |= _values.Remove(key);

    /// <summary>Writes what changed. A failure is logged and tried again next time.</summary>
    /// <returns>Whether all values are safe.</returns>
    public static bool Flush()
    {
        if (!_changed || _file == null)
            return true;
        try
        {
            var bytes = JsonSerializer.SerializeToUtf8Bytes(new SortedDictionary<string, string>(_values, StringComparer.Ordinal), Form);
            WholeFile.Write(_file, bytes);
            _changed = false;
            WholeFile.Write(CopyPath, bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The preferences can't be written. {error.Message}");
        }

        return !_changed;
    }

    /// <summary>Writes, and forgets the file with its values.</summary>
    public static void Close()
    {
        Flush();
        _file = null;
        _values.Clear();
        _changed = false;
    }

    private static bool TryRead(string file, out Dictionary<string, string> values)
    {
        values = [];
        if (!File.Exists(file))
            return false;
        try
        {
            // The window waits for its size, so this does without a serializer, which takes its time to prepare itself.
            using var document = JsonDocument.Parse(File.ReadAllBytes(file));
            foreach (var entry in document.RootElement.EnumerateObject())
                values[entry.Name] = entry.Value.GetString() ?? "";
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The preferences in {Path.GetFileName(file)} can't be read. {error.Message}");
            values.Clear();
            PutAside(file);
            return false;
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
