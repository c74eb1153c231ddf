namespace Vyr.Engine;

/// <summary>
/// What puts several keys together to one letter or word, as Korean and Chinese are written. It works while a field is
/// written in, and begins anew in each, so that nothing of one text turns up in the next.
/// </summary>
internal static class InputMethod
{
    private const double EchoTime = 0.3;

    private static string _taken = "";
    private static double _begunAt;

    /// <summary>Switches the system's own on or off; set by the host.</summary>
    public static Action<bool>? Switch { get; set; }

    /// <summary>Whether the user writes with its help: from the first text that it puts together until a letter comes as it is.</summary>
    public static bool IsHelping { get; set; }

    public static void Begin()
    {
        _begunAt = Clock.RealTime;
        Switch?.Invoke(true);
    }

    /// <param name="taken">What was still being put together; the field keeps it.</param>
    public static void End(string taken)
    {
        _taken = taken;
        Switch?.Invoke(false);
    }

    /// <summary>
    /// Whether this has been taken already. When the Korean method is stopped, it hands over its letter all the same,
    /// which comes in as soon as the next field is written in.
    /// </summary>
    public static bool IsEcho(string typed)
    {
        if (typed != _taken || Clock.RealTime - _begunAt > EchoTime)
            return false;
        _taken = "";
        return true;
    }
}
