namespace Vyr.Engine;

/// <summary>The times of the current frame. Set by the loop; code only reads them, but for the scale.</summary>
public static class Clock
{
    /// <summary>Length of a fixed step in scaled seconds.</summary>
    public const float FixedStep = 0.02f;

    /// <summary>Frames a second that the game aims at.</summary>
    public const int TargetRate = 30;

    /// <summary>Seconds of scaled game time.</summary>
    public static double Time { get; private set; }

    /// <summary>Scaled seconds since the last frame.</summary>
    public static float Delta { get; private set; }

    /// <summary>Seconds that no scale touches.</summary>
    public static double UnscaledTime { get; private set; }

    public static float UnscaledDelta { get; private set; }

    public static long Frame { get; private set; }

    /// <summary>Speed of game time; 0 pauses it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>A second factor, for slow motion that passes and must not undo the <see cref="Scale"/> that a player chose.</summary>
    public static float EffectScale { get; set; } = 1;

    /// <summary>Seconds of real time since the start, running on within a frame. Tests may set their own source.</summary>
    public static double RealTime => RealTimeSource();

    public static Func<double> RealTimeSource { get; set; } = DefaultRealTime;

    internal static void Advance(float seconds)
    {
        Frame++;
        UnscaledDelta = seconds;
        UnscaledTime += seconds;
        Delta = seconds * Scale * EffectScale;
        Time += Delta;
    }

    internal static void Reset()
    {
        (Time, Delta, UnscaledTime, UnscaledDelta, Frame, Scale, EffectScale) = (0, 0, 0, 0, 0, 1, 1);
        RealTimeSource = DefaultRealTime;
    }

    private static double DefaultRealTime() => Environment.TickCount64 / 1000.0;
}
