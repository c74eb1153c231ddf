using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Stretches figures until the timeline ends. Each keeps looking where it does: its view below holds that sign.</summary>
public sealed class UnitScale : UnitPivotClip
{
    public ScaleType m_Type;
    public Vector3 m_Scale = Vector3.One;

    private Dictionary<BattleUnit, Vector3> initScale = [];

    protected override void Record() => initScale = Units(m_Target).Distinct().ToDictionary(unit => unit, unit => unit.LocalScale);

    protected override (Vector3 From, Vector3 To) WayOf(SceneObject node) =>
        (node.LocalScale, m_Type == ScaleType.Offset ? node.LocalScale * m_Scale : m_Scale);

    protected override void Set(SceneObject node, Vector3 value) => node.LocalScale = value;

    protected override void Restore()
    {
        base.Restore();
        foreach (var (unit, scale) in initScale)
            unit.OrNone()?.LocalScale = scale;
    }
}
