namespace BattleSpace;

/// <remarks>What buffs do to the unit when its turn begins. The amounts are kept for the show: bleeding would give others by then.</remarks>
public partial class BattleUnit
{
    public int TurnStartRecovery { get; private set; }

    public int TurnStartDamage { get; private set; }

    public void ApplyTurnStart(int nowRound)
    {
        if (m_BHero is not { } hero)
            return;
        (TurnStartRecovery, TurnStartDamage) = (hero.TurnEndHpRecover, hero.TurnEndHpDamage);
        UpdateHP(TurnStartRecovery - TurnStartDamage, nowRound, true);
        UpdateRAP(hero.TurnEndBuffRapRecover);
        UpdateAoyiPower(hero.TurnEndBuffAoyiPowerRecover);
    }

    public void ForgetTurnStart() => TurnStartRecovery = TurnStartDamage = 0;
}
