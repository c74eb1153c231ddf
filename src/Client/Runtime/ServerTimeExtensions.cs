namespace Vyr.Runtime;

public static class ServerTimeExtensions
{
    /// <summary>The number of the server's calendar day, counted from the start of year 1.</summary>
    public static int ClampToDayTicks(this ServerTimeManager serverTime) => (int)(serverTime.ServerTime.Date.Ticks / TimeSpan.TicksPerDay);
}
