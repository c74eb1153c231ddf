/*
 * Turns the text of a system value into a number, a string or a time span, and throws
 * InvalidDataException when it can't. The number readers differ only in their type and share
 * Parse. Parse takes the text apart from the row, so that GetTimeSpanPar and SysValLvUpAward can
 * read one piece of a text and still have the error show the whole of it. RowOf fetches the rows
 * for the typed groups.
 */
using Norv.Settings;

namespace GameCore;

/// <summary>Reads the text of a system value that must be there; an error names the value by its tag.</summary>
public static class SysValTransFunc
{
    /// <summary>
    /// A null row gives a null text, which ends in the exception. So does a number outside the
    /// type, such as 300 for a byte.
    /// </summary>
    public static byte GetBytePar(SysValSetting? row, string tag) => Parse<byte>(row?.pSpVal, tag, row);

    public static short GetShortPar(SysValSetting? row, string tag) => Parse<short>(row?.pSpVal, tag, row);

    public static ushort GetUShortPar(SysValSetting? row, string tag) => Parse<ushort>(row?.pSpVal, tag, row);

    public static int GetIntPar(SysValSetting? row, string tag) => Parse<int>(row?.pSpVal, tag, row);

    public static uint GetUIntPar(SysValSetting? row, string tag) => Parse<uint>(row?.pSpVal, tag, row);

    public static long GetLongPar(SysValSetting? row, string tag) => Parse<long>(row?.pSpVal, tag, row);

    public static ulong GetULongPar(SysValSetting? row, string tag) => Parse<ulong>(row?.pSpVal, tag, row);

    public static float GetFloatPar(SysValSetting? row, string tag) => Parse<float>(row?.pSpVal, tag, row);

    public static double GetDoublePar(SysValSetting? row, string tag) => Parse<double>(row?.pSpVal, tag, row);

    /// <summary>
    /// Only a null or empty text counts as not filled in; a single blank is returned as it stands.
    /// </summary>
    public static string GetStringPar(SysValSetting? row, string tag) =>
        string.IsNullOrEmpty(row?.pSpVal) ? throw NotFilled(tag, row) : row.pSpVal;

    /// <summary>Hours, minutes and seconds, all three required.</summary>
    public static TimeSpan GetTimeSpanPar(SysValSetting? row, string tag)
    {
        // 01:30:00 gives an hour and a half. With no text or fewer than three parts, a part is
        // null and Parse throws; parts after the third are ignored.
        var parts = row?.pSpVal?.Split(':') ?? [];
        return new TimeSpan(Part(0), Part(1), Part(2));

        int Part(int index) => Parse<int>(parts.ElementAtOrDefault(index), tag, row);
    }

    /// <summary>A lost row counts as an empty one, so that the error can name it.</summary>
    internal static SysValSetting RowOf(this SettingDictionary<uint, SysValSetting> values, uint id) => values.Find(id) ?? new SysValSetting { Id = id };

    internal static T Parse<T>(string? text, string tag, SysValSetting? row)
        where T : struct, ISpanParsable<T> =>
        NumberText.TryParse(text, out T value) ? value : throw NotFilled(tag, row);

    /// <summary>
    /// A null row has no id to name. One made by RowOf does, and its lost text shows as empty
    /// quotes.
    /// </summary>
    private static InvalidDataException NotFilled(string tag, SysValSetting? row) =>
        new($"{tag} 參數未填寫正確 ({(row == null ? "sysval.xml lacks its row" : $"sysval.xml #{row.Id}: '{row.pSpVal}' can't be read")})");
}
