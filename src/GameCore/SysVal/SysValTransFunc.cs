using System.Globalization;

namespace GameCore;

/// <summary>Reads the text of a system value that must be there; an error names the value by its tag.</summary>
public static class SysValTransFunc
{
    public static byte GetBytePar(SysValSetting? row, string tag) => Parse<byte>(row?.pSpVal, tag);

    public static short GetShortPar(SysValSetting? row, string tag) => Parse<short>(row?.pSpVal, tag);

    public static ushort GetUShortPar(SysValSetting? row, string tag) => Parse<ushort>(row?.pSpVal, tag);

    public static int GetIntPar(SysValSetting? row, string tag) => Parse<int>(row?.pSpVal, tag);

    public static uint GetUIntPar(SysValSetting? row, string tag) => Parse<uint>(row?.pSpVal, tag);

    public static long GetLongPar(SysValSetting? row, string tag) => Parse<long>(row?.pSpVal, tag);

    public static ulong GetULongPar(SysValSetting? row, string tag) => Parse<ulong>(row?.pSpVal, tag);

    public static float GetFloatPar(SysValSetting? row, string tag) => Parse<float>(row?.pSpVal, tag);

    public static double GetDoublePar(SysValSetting? row, string tag) => Parse<double>(row?.pSpVal, tag);

    public static string GetStringPar(SysValSetting? row, string tag) =>
        string.IsNullOrEmpty(row?.pSpVal) ? throw NotFilled(tag) : row.pSpVal;

    /// <summary>Hours, minutes and seconds, all three required.</summary>
    public static TimeSpan GetTimeSpanPar(SysValSetting? row, string tag)
    {
        var parts = row?.pSpVal?.Split(':') ?? [];
        return new TimeSpan(Part(0), Part(1), Part(2));

        int Part(int index) => Parse<int>(parts.ElementAtOrDefault(index), tag);
    }

    internal static T Parse<T>(string? text, string tag)
        where T : IParsable<T> =>
        T.TryParse(text, CultureInfo.InvariantCulture, out var value) ? value : throw NotFilled(tag);

    private static InvalidDataException NotFilled(string tag) => new($"{tag} 參數未填寫正確");
}
