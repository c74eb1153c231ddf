using System.Numerics;

namespace BattleSpace;

/// <summary>How things stand in each quarter turn, so that the camera sees them from the front.</summary>
public static class CameraRotes
{
    private static readonly Vector3[] Arrows = [new(111, -21, 180), new(66, -26, 180), new(71, 19, 180), new(116, 29, 180)];

    public static Vector3 RigAngles(this CameraRote turn) => new(0, 90 * (int)turn, 0);

    public static Vector3 FigureAngles(this CameraRote turn) => new(90 * (int)turn - 45, 90, -90);

    public static Vector3 ArrowAngles(this CameraRote turn) => Arrows[(int)turn];

    public static Vector3 LabelAngles(this CameraRote turn) => new(0, 0, -45 - 90 * (int)turn);
}
