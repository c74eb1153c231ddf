using System.Globalization;

namespace GameCore;

/// <summary>The open and close columns of everything that is offered for a while. The default date means no bound.</summary>
public static class SaleTime
{
    public static DateTime Parse(string? text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : default;

    public static bool IsOpen(DateTime open, DateTime close, DateTime now) =>
        (open == default || now >= open) && (close == default || now < close);
}
