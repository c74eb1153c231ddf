using Norv.Settings;

namespace GameCore;

/// <summary>Looks texts up in the string table; a missing one shows its number, so that it is noticed.</summary>
public static class StringSettingDictionaryEx
{
    /// <summary>Tells the id of a text that was asked for and is not there. 0 stands for no text, and is not told.</summary>
    public static event Action<uint>? Missed;

    public static string GetString(this SettingDictionary<uint, StringSetting> strings, uint id) =>
        strings.GetString(id, $"string#{id}");

    public static string GetString(this SettingDictionary<uint, StringSetting> strings, uint id, string ifNotFoundValue)
    {
        if (Look(strings, id) is not { } row)
            return ifNotFoundValue;
        return GameSettingContext.DebugMode ? row.fullText : row.text;
    }

    public static string Format(this SettingDictionary<uint, StringSetting> strings, uint id, params object?[] args) =>
        Look(strings, id) is { } row
            ? FilledText.Fill(StringSetting.FileName, id, row.text, args)
            : $"string#{id} {string.Join(",", args)}";

    private static StringSetting? Look(SettingDictionary<uint, StringSetting> strings, uint id)
    {
        if (!strings.TryFind(id, out var row) && id != 0)
            Missed?.Invoke(id);
        return row;
    }
}
