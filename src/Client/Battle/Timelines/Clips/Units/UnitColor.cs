/*
 * Mixes a colour onto the target units and later gives back what they had. Record notes the
 * colours, Aim puts on the start colour, and Apply moves towards the end colour as the share
 * grows. Restore works from the notes alone.
 */
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Tints units until the timeline ends. Unless it follows time, it holds its start colour.</summary>
public sealed class UnitColor() : CurveClip(followsTime: false)
{
    public ActionType2 m_Target;
    public Color m_StartColor = Color.White;
    public Color m_EndColor = Color.White;

    private Dictionary<BattleUnit, Color> initColor = [];

    /// <summary>
    /// Covers running units beyond the targets, so Restore need not ask again whom m_Target names.
    /// Without a battle nothing is noted.
    /// </summary>
    protected override void Record() =>
        initColor = Battle?.AllUnitList.Where(unit => unit.IsRunning).ToDictionary(unit => unit, unit => unit.GetColor()) ?? [];

    protected override bool Aim()
    {
        Apply(0);
        return m_FollowTime;
    }

    protected override void Apply(float share)
    {
        foreach (var unit in Units(m_Target))
            unit.SetColor(Color.Mix(m_StartColor, m_EndColor, share));
    }

    protected override void Restore()
    {
        foreach (var (unit, color) in initColor)
        {
            if (unit.Alive() && unit.IsRunning)
                unit.SetColor(color);
        }
    }
}
