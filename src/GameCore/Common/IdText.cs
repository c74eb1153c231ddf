using System.Globalization;

namespace GameCore;

/// <summary>Reads columns that list ids separated by "/".</summary>
internal static class IdText
{
    /// <summary>Each id once, where it first stands; what is no number is left out.</summary>
    public static uint[] Parse(string? text) => string.IsNullOrEmpty(text) ? [] :
        text.Split('/')
            .Select(part => uint.TryParse(part, CultureInfo.InvariantCulture, out var id) ? id : (uint?)null)
            .OfType<uint>()
            .Distinct()
            .ToArray();
}
