using System.Numerics;

namespace Vyr.Engine;

/// <summary>The fingers on a touch screen, for gestures. Presses and drags come through <see cref="Pointer"/>, as those of a mouse do.</summary>
public static class Touches
{
    private static readonly List<Touch> Down = [];

    /// <summary>In the order in which they came down.</summary>
    public static IReadOnlyList<Touch> All => Down;

    /// <summary>While it is off, a finger that comes down beside another is not noticed.</summary>
    public static bool IsMultiTouch
    {
        get;
        set
        {
            field = value;
            if (!value && Down.Count > 1)
                Down.RemoveRange(1, Down.Count - 1);
        }
    } = true;

    /// <summary>How far the first two fingers are apart; 0 with fewer.</summary>
    public static float Distance => Down is [var a, var b, ..] ? Vector2.Distance(a.Position, b.Position) : 0;

    /// <summary>How much <see cref="Distance"/> has grown through their movement in this frame.</summary>
    public static float Spread => Down is [var a, var b, ..] ? Distance - Vector2.Distance(a.Position - a.Movement, b.Position - b.Movement) : 0;

    internal static void BeginFrame()
    {
        for (var i = 0; i < Down.Count; i++)
            Down[i] = Down[i] with { Movement = default };
    }

    internal static void Put(long finger, Vector2 position)
    {
        Lift(finger);
        if (IsMultiTouch || Down.Count == 0)
            Down.Add(new Touch(finger, position, default));
    }

    internal static void Move(long finger, Vector2 position)
    {
        var i = Down.FindIndex(touch => touch.Finger == finger);
        if (i >= 0)
            Down[i] = new Touch(finger, position, Down[i].Movement + position - Down[i].Position);
    }

    internal static void Lift(long finger) => Down.RemoveAll(touch => touch.Finger == finger);

    internal static void Reset()
    {
        Down.Clear();
        IsMultiTouch = true;
    }
}
