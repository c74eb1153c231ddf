using System.Globalization;
using System.Text.Json;
using Norv.Utilities;

namespace Vyr.Engine;

/// <summary>
/// Small values that outlive the run, by their exact keys. Kept in memory alone until <see cref="Open"/> names a file;
/// written by <see cref="Flush"/> and at the program's end.
/// </summary>
public static class Preferences
{
    private static readonly JsonSerializerOptions Form = new() { WriteIndented = true };
    private static SortedDictionary<string, string> _values = new(StringComparer.Ordinal);
    private static string? _file;
    private static bool _changed;

    /// <summary>Takes the values of the file and keeps it from now on. A damaged file is put aside, not overwritten.</summary>
    public static void Open(string file)
    {
        Flush();
        _file = file;
        _values = new SortedDictionary<string, string>(StringComparer.Ordinal);
        _changed = false;
        if (!File.Exists(file))
            return;
        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(File.ReadAllBytes(file)) ?? [])
                _values[key] = value;
        }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning($"The preferences can't be read and begin anew. {error.Message}");
            PutAside(file);
        }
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
    public static void Flush()
    {
        if (!_changed || _file == null)
            return;
        try
        {
            WholeFile.Write(_file, JsonSerializer.SerializeToUtf8Bytes(_values, Form));
            _changed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error($"The preferences can't be written. {error.Message}");
        }
    }

    /// <summary>Writes, and forgets the file with its values.</summary>
    public static void Close()
    {
        Flush();
        _file = null;
        _values.Clear();
        _changed = false;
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
