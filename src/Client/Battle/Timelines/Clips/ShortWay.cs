using System.Numerics;

namespace Assets.Modules.Battle;

/// <summary>Goals for turns that never take more than half a round.</summary>
public static class ShortWay
{
    public static float To(float goal, float from) => (goal - from) switch
    {
        > 180 => goal - 360,
        < -180 => goal + 360,
        _ => goal,
    };

    public static Vector3 To(Vector3 goal, Vector3 from) => new(To(goal.X, from.X), To(goal.Y, from.Y), To(goal.Z, from.Z));
}
