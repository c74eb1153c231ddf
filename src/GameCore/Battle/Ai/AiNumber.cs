using System.Globalization;

namespace GameCore.BattleGameCore;

/// <summary>Numbers of rule parameters: plain decimals.</summary>
internal static class AiNumber
{
    public static bool TryParse(string? text, out uint value) =>
        uint.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out value);

    /// <summary>An empty text is 0.</summary>
    public static bool TryParseOptional(string? text, out uint value)
    {
        value = 0;
        return string.IsNullOrEmpty(text) || TryParse(text, out value);
    }

    /// <summary>An empty text is 0.</summary>
    public static bool TryParseOptional(string? text, out int value)
    {
        value = 0;
        return string.IsNullOrEmpty(text) || int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out value);
    }
}
