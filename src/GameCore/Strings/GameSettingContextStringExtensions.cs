using System.Buffers;
using Norv.Settings;

namespace GameCore;

/// <summary>Texts by number, and the rules for what players may write.</summary>
public static class GameSettingContextStringExtensions
{
    private const uint FirstUnitStringId = 200;

    private static readonly SearchValues<char> Banned = SearchValues.Create("\f\b\a\\\"'");
    private static readonly SearchValues<char> Extended = SearchValues.Create("\n\r\t\v~`!$^&*()[]{}=+|%<>/?,:; \u3000");
    private static readonly SearchValues<char> Symbols = SearchValues.Create("@#-_");

    public static string GetString(this GameSettingContext settings, uint StringId) =>
        settings.Strings.GetString(StringId, "");

    /// <summary>The text with the values in its places; nothing if it is missing.</summary>
    public static string Format(this GameSettingContext settings, uint id, params object?[] args) =>
        FilledText.Fill(StringSetting.FileName, id, settings.GetString(id), args);

    public static string GetUnitString(this GameSettingContext settings, StringSetting.UNIT unitType) =>
        settings.Strings.Find(FirstUnitStringId + (uint)unitType)?.text ?? "";

    /// <param name="bEx">Punctuation and blanks count as special.</param>
    /// <param name="bSp">The symbols of addresses and tags count as special.</param>
    public static bool IsSpecialWord(this GameSettingContext settings, string? pText, bool bEx, bool bSp) =>
        pText?.Any(letter => IsSpecial(letter, bEx, bSp)) ?? false;

    public static void ReplaceSpecialWord(this GameSettingContext settings, ref string pText, bool bEx, bool bSp, char rp = '*')
    {
        if (settings.IsSpecialWord(pText, bEx, bSp))
            pText = string.Concat(pText.Select(letter => IsSpecial(letter, bEx, bSp) ? rp : letter));
    }

    public static bool IsReservedWord(this GameSettingContext settings, string pText) => Words(settings.Reserved).Any(pText.Contains);

    public static bool IsFilterWord(this GameSettingContext settings, string pText) => Words(settings.Filter).Any(pText.Contains);

    public static void ReplaceFilterWord(this GameSettingContext settings, ref string pText, string rp = "*")
    {
        foreach (var word in Words(settings.Filter))
            pText = pText.Replace(word, rp);
    }

    public static bool IsAlphabetAndNumber(this GameSettingContext settings, string? value) =>
        !string.IsNullOrEmpty(value) && value.All(char.IsAsciiLetterOrDigit);

    private static bool IsSpecial(char letter, bool bEx, bool bSp) =>
        Banned.Contains(letter) || (bEx && Extended.Contains(letter)) || (bSp && Symbols.Contains(letter));

    /// <summary>Word tables are numbered from 1; what stands behind a gap is not in use.</summary>
    private static IEnumerable<string> Words<TRow>(SettingDictionary<uint, TRow> table)
        where TRow : StringSettingBase<TRow>
    {
        for (uint id = 1; table.TryFind(id, out var row); id++)
            yield return row.text;
    }
}
