using System.Globalization;

namespace ChatSpace;

public static class ChatTime
{
    /// <summary>Writes as much of a time as is needed to know it today.</summary>
    public static string Write(DateTime time, DateTime now) => time.ToString(
        time.Date == now.Date ? "H:mm" : time.Year == now.Year ? "MM/dd H:mm" : "yyyy/MM/dd H:mm", CultureInfo.InvariantCulture);
}
