namespace BattleSpace;

/// <remarks>All changes of the gauges in a battle. The unit's looks follow them.</remarks>
public partial class BattleUnit
{
    /// <summary>The round in which the unit fell.</summary>
    public int DeadRound { get; set; }

    /// <param name="isUpdateHpBar">False while a show of the change is still to come.</param>
    public void UpdateHP(int nAdd, int nowRound, bool isUpdateHpBar)
    {
        if (m_BHero is not { } hero)
            return;
        hero.m_HP = (int)Math.Clamp((long)hero.m_HP + nAdd, 0, hero.TotalHPMax);
        if (hero.m_HP == 0)
        {
            DeadRound = nowRound;
            _bars?.StopLocks();
        }
        if (isUpdateHpBar)
            ResetHpBar();
    }

    /// <summary>For a change of which no show follows.</summary>
    public void UpdateHPImmediately(int nAdd, int nowRound)
    {
        UpdateHP(nAdd, nowRound, true);
        _bars?.SettleHp(HpRate);
    }

    public void UpdateRAP(int nAdd)
    {
        if (m_BHero is { } hero)
            SetRAP((int)Math.Clamp((long)hero.m_RAP + nAdd, 0, hero.xmlEnemy?.MaxRAP ?? hero.TotalMaxRAP));
    }

    /// <summary>Sets the action points as they are, even above the unit's limit.</summary>
    public void SetRAP(int nRAP)
    {
        if (m_BHero is not { } hero)
            return;
        hero.m_RAP = nRAP;
        _bars?.ShowRap(nRAP);
        _bars?.ShowSpent(IsSpent);
    }

    public void UpdateAoyiPower(int nAdd)
    {
        if (m_BHero is not { } hero)
            return;
        hero.m_AoyiPower = (int)Math.Clamp((long)hero.m_AoyiPower + nAdd, 0, hero.m_MaxAoyi);
        _bars?.ShowFullAoyi(HasFullAoyi);
        _bars?.ShowSpent(IsSpent);
    }

    /// <summary>As <see cref="UpdateAoyiPower"/>, and shows the gauge's bar.</summary>
    public void UpdateAoyiPowerImmediately(int nAdd)
    {
        UpdateAoyiPower(nAdd);
        if (m_BHero is { m_MaxAoyi: > 0 } hero)
            _bars?.ShowAoyiBar((float)hero.m_AoyiPower / hero.m_MaxAoyi);
    }
}
