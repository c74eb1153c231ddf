namespace GameCore;

/// <summary>The open and close columns of everything that is offered for a while. The default date means no bound.</summary>
public static class SaleTime
{
    public static DateTime Parse(string? text)
    {
        GameSettingContext.TryGetParseDateTime(text, out var time);
        return time;
    }

    public static bool IsOpen(DateTime open, DateTime close, DateTime now) =>
        (open == default || now >= open) && (close == default || now < close);
}
