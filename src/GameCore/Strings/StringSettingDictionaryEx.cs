using Norv.Settings;

namespace GameCore;

/// <summary>Looks texts up in the string table; a missing one shows its number, so that it is noticed.</summary>
public static class StringSettingDictionaryEx
{
    public static string GetString(this SettingDictionary<uint, StringSetting> strings, uint id) =>
        strings.GetString(id, $"string#{id}");

    public static string GetString(this SettingDictionary<uint, StringSetting> strings, uint id, string ifNotFoundValue)
    {
        if (!strings.TryFind(id, out var row))
            return ifNotFoundValue;
        return GameSettingContext.DebugMode ? row.fullText : row.text;
    }

    public static string Format(this SettingDictionary<uint, StringSetting> strings, uint id, params object?[] args) =>
        strings.TryFind(id, out var row)
            ? string.Format(row.text, args)
            : $"string#{id} {string.Join(",", args)}";
}
