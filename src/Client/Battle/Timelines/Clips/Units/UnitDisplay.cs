/*
 * Fades living units and their shadows in or out, by whether they are the attacker, a defender, on
 * either one's side, or none of these. Aim notes the alphas to start from, Apply blends from them
 * to the goal, and Snap sets the goal outright. Restore does not return to the noted alphas: it
 * makes living units active and fully opaque, shadows included.
 */
using BattleSpace;

namespace Assets.Modules.Battle;

/// <summary>Shows and hides units by their part in the action. At the timeline's end all are seen again.</summary>
public sealed class UnitDisplay() : CurveClip(followsTime: false)
{
    /// <summary>The attacker is shown.</summary>
    public bool Target = true;

    /// <summary>The attacker's side is shown.</summary>
    public bool Other = true;

    /// <summary>The defenders are shown.</summary>
    public bool m_Target = true;

    /// <summary>The first defender's side is shown.</summary>
    public bool m_Other = true;

    /// <summary>All others are shown.</summary>
    public bool m_ThirdOther = true;

    private Dictionary<BattleUnit, (float Figure, float Shadow)> startAlpha = [];

    private IEnumerable<BattleUnit> Living => Battle?.AllAliveUnits ?? [];

    protected override bool Aim()
    {
        // A figure that is already invisible starts with its shadow at 0 too, whatever alpha the
        // shadow sprite still has.
        startAlpha = Living.ToDictionary(unit => unit, unit => unit.GetColor().A > 0 ? AlphasOf(unit) : (0, 0));
        return true;
    }

    protected override void Apply(float share)
    {
        foreach (var unit in Living)
        {
            unit.Object.Active = true;
            Fade(unit, IsShown(unit), share);
        }
    }

    protected override void Snap()
    {
        foreach (var unit in Living)
        {
            // Without an attacker, a clip that follows time leaves the defenders and their side at
            // the alpha they last had; other units get their final state.
            if (!m_FollowTime)
                Fade(unit, IsShownAtOnce(unit), 1);
            else if (Director.Attacker != null || !(IsDefender(unit) || IsOfDefenders(unit)))
                Fade(unit, IsShown(unit), 1);
        }
    }

    protected override void Restore()
    {
        foreach (var unit in Living)
        {
            unit.Object.Active = true;
            SetDisplay(unit, 1, 1);
        }
    }

    private static (float Figure, float Shadow) AlphasOf(BattleUnit unit) => (unit.GetColor().A, unit.m_ShadowSprite?.Color.A ?? 0);

    private static void SetDisplay(BattleUnit unit, float alpha, float shadowAlpha)
    {
        unit.SetColor(unit.GetColor().WithAlpha(alpha));
        if (unit.m_ShadowSprite is { } shadow)
            shadow.Color = shadow.Color.WithAlpha(shadowAlpha);
    }

    private void Fade(BattleUnit unit, bool isShown, float share)
    {
        // A unit that Aim did not note starts from its present alpha. From 0.8, a figure to be
        // hidden has 0.6 at share 0.25; at share 1 the start no longer matters.
        var (figure, shadow) = startAlpha.TryGetValue(unit, out var start) ? start : AlphasOf(unit);
        SetDisplay(unit, float.Lerp(figure, isShown ? 1 : 0, share), float.Lerp(shadow, isShown ? unit.m_TimeLineShadowAlpha : 0, share));
    }

    /// <summary>
    /// The first match wins, so the order counts. An ally of the attacker who is also a defender
    /// follows m_Target, not Other: with m_Target false and Other true it is hidden here, yet
    /// IsShownAtOnce shows it.
    /// </summary>
    private bool IsShown(BattleUnit unit) =>
        unit == Director.Attacker ? Target
        : IsDefender(unit) ? m_Target
        : IsOfAttacker(unit) ? Other
        : IsOfDefenders(unit) ? m_Other
        : m_ThirdOther;

    // Here a unit that belongs to two groups is shown if either is.
    private bool IsShownAtOnce(BattleUnit unit) =>
        Director.Attacker == null ? m_ThirdOther
        : unit == Director.Attacker ? Target
        : IsDefender(unit) ? m_Target || (Other && IsOfAttacker(unit))
        : IsOfDefenders(unit) ? m_Other || (Other && IsOfAttacker(unit))
        : IsShown(unit);

    private bool IsDefender(BattleUnit unit) => Director.Defenders.Exists(defender => defender.UniqueId == unit.m_UniqueId);

    private bool IsOfAttacker(BattleUnit unit) => unit.UnitType == Director.Attacker?.UnitType;

    private bool IsOfDefenders(BattleUnit unit) => unit.UnitType == DefenderAt(0)?.UnitType;
}
