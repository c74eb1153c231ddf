using System.Numerics;

namespace BattleSpace;

/// <remarks>
/// Whoever stands behind somebody on higher ground has the same place in the picture, and would be missed: its bars rise above
/// those of the one in front.
/// </remarks>
public partial class BattleBase
{
    // The room that a unit's bars take in the picture, and the marks above them that tell what an attack has on its side.
    private const float BarWidth = 1.2f, BarHeight = 0.35f, MarkHeight = 0.25f;

    protected override void OnUpdate()
    {
        if (!HasScene)
            return;
        foreach (var unit in m_AllUnitList)
        {
            if (unit.ShowsInfo)
                unit.RaiseInfo(FindRise(unit));
        }
    }

    private float FindRise(BattleUnit unit)
    {
        var (camera, rise) = (m_BCamera.Object, 0f);
        foreach (var other in m_AllUnitList)
        {
            var way = unit.InfoHome - other.InfoHome;
            if (!other.ShowsInfo || Vector3.Dot(way, camera.Forward) <= 0 || Math.Abs(Vector3.Dot(way, camera.Right)) >= BarWidth)
                continue;
            var (above, room) = (Vector3.Dot(way, camera.Up), other.RestMark is { Active: true } ? BarHeight + MarkHeight : BarHeight);
            if (above > -BarHeight && above < room)
                rise = MathF.Max(rise, (room - above) / Vector3.Dot(unit.Object.Up, camera.Up));
        }
        return rise;
    }
}
