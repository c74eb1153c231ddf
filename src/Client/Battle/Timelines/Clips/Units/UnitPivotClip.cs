using System.Numerics;
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>A clip that turns or scales figures about a point.</summary>
public abstract class UnitPivotClip() : CurveClip(followsTime: false)
{
    public ActionType m_Target;

    /// <summary>Stays after the timeline, unseen while the figure stands plain.</summary>
    public PivotType m_PivotType;

    /// <summary>Shifts the point until the timeline ends.</summary>
    public Vector3 m_Pivot;

    // Each is shifted once, however often a pause lets the clip begin.
    private readonly HashSet<BattleUnit> _shifted = [];
    private List<(SceneObject Node, Vector3 From, Vector3 To)> m_Heros = [];

    /// <summary>Where a unit's rotation node starts, and its goal.</summary>
    protected abstract (Vector3 From, Vector3 To) WayOf(SceneObject node);

    protected abstract void Set(SceneObject node, Vector3 value);

    protected sealed override bool Aim()
    {
        m_Heros = [];
        foreach (var unit in Units(m_Target))
        {
            if (unit.Rotation is not { } node)
                continue;
            var (from, to) = WayOf(node);
            m_Heros.Add((node, from, to));
            unit.SetPivotType(m_PivotType == PivotType.UnitGround);
            if (_shifted.Add(unit))
                unit.SetRotationPivot(m_Pivot);
        }

        return true;
    }

    protected sealed override void Apply(float share)
    {
        foreach (var (node, from, to) in m_Heros)
        {
            if (node.Alive())
                Set(node, Vector3.Lerp(from, to, share));
        }
    }

    protected override void Restore()
    {
        foreach (var unit in _shifted.Where(unit => unit.Alive()))
        {
            unit.SetPivotType(m_PivotType == PivotType.UnitGround);
            unit.SetRotationPivot(-m_Pivot);
        }

        _shifted.Clear();
    }
}
