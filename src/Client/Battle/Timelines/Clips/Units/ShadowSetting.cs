/*
 * Blends the alpha of shadow sprites from each unit's own value, noted in Aim, to a common end
 * value. Snap also writes that value to m_TimeLineShadowAlpha on the units; Restore sets this back
 * to 1 and hands out the alpha that Record read from the attacker.
 */
using BattleSpace;
using Vyr.Engine;

namespace Assets.Modules.Battle;

/// <summary>Fades the shadows of units. At the timeline's end, attacker and defenders have the one that the attacker had.</summary>
public sealed class ShadowSetting() : CurveClip(followsTime: true)
{
    public ActionType2 m_Target;
    /// <summary>
    /// The end value itself, not a factor: a shadow at 0.5 with 0.2 here is at 0.35 halfway.
    /// </summary>
    public float m_AlphaRate = 1;

    private Dictionary<BattleUnit, float> originalAlpha = [];
    private float initAlpha = 1;

    protected override void Record() => initAlpha = AlphaOf(Director.Attacker);

    protected override bool Aim()
    {
        originalAlpha = Units(m_Target).Distinct().ToDictionary(unit => unit, AlphaOf);
        return true;
    }

    protected override void Apply(float share)
    {
        foreach (var (unit, alpha) in originalAlpha)
            SetAlpha(unit, float.Lerp(alpha, m_AlphaRate, share));
    }

    protected override void Snap()
    {
        Apply(1);
        foreach (var unit in originalAlpha.Keys)
            unit.m_TimeLineShadowAlpha = m_AlphaRate;
    }

    /// <summary>
    /// Covers attacker and defenders whatever m_Target is, and also runs for a clip that is
    /// switched off.
    /// </summary>
    protected override void Restore()
    {
        foreach (var unit in Units(ActionType2.All))
        {
            SetAlpha(unit, initAlpha);
            unit.m_TimeLineShadowAlpha = 1;
        }
    }

    /// <summary>
    /// Without a unit or a shadow sprite the alpha counts as 1.
    /// </summary>
    private static float AlphaOf(BattleUnit? unit) => unit?.m_ShadowSprite?.Color.A ?? 1;

    private static void SetAlpha(BattleUnit unit, float alpha)
    {
        if (unit.m_ShadowSprite is { } shadow)
            shadow.Color = shadow.Color.WithAlpha(alpha);
    }
}
