using System.Numerics;
using Vyr.Engine;

namespace MapSpace;

/// <summary>The dotted line between two linked areas.</summary>
public sealed class TrackLine : Component
{
    /// <summary>The scale at which its layout stands in the world.</summary>
    private const float Scale = 0.003f;

    private const float SamePlace = 0.00001f;

    [Wired] private Box Parent = null!;

    private Vector2 m_PointA;
    private Vector2 m_PointB;

    public void SetData(Vector3 pointA, Vector3 pointB)
    {
        var way = pointB - pointA;
        (m_PointA, m_PointB) = (pointA.AsVector2(), pointB.AsVector2());
        var slope = way.Z == 0 || way.Y == 0 ? 0 : MathF.Atan(way.Z / way.Y);
        Object.LocalPosition = pointA;
        Object.LocalAngles = new Vector3(float.RadiansToDegrees(slope), 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
        Parent.Size = Parent.Size with { X = way.Length() / Scale };
    }

    /// <summary>Whether it joins the two places, in either direction.</summary>
    public bool CheckPoint(Vector3 pointA, Vector3 pointB) => Joins(pointA, pointB) || Joins(pointB, pointA);

    private bool Joins(Vector3 from, Vector3 to) =>
        Vector2.Distance(m_PointA, from.AsVector2()) <= SamePlace && Vector2.Distance(m_PointB, to.AsVector2()) <= SamePlace;
}
