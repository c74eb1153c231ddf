using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>All changes of the gauges in a battle. The unit's looks follow them.</remarks>
public partial class BattleUnit
{
    /// <summary>Puts a unit on the board, unhurt and with the action points that it begins with.</summary>
    public void SetModel(BHero hero, UnitType unitType, uint actionOrder, int nowRound)
    {
        m_BHero = hero;
        ChangeUnitType(unitType);
        SetActionOrder(actionOrder);
        UpdateHP(hero.TotalHPMax, nowRound, true);
        SetRAP(hero.TotalRAP);
        UpdateAoyiPower(hero.TotalAoyiPower);
    }

    /// <param name="isUpdateHpBar">False while a show of the change is still to come.</param>
    public void UpdateHP(int nAdd, int nowRound, bool isUpdateHpBar)
    {
        if (m_BHero is not { } hero)
            return;
        hero.m_HP = (int)Math.Clamp((long)hero.m_HP + nAdd, 0, hero.TotalHPMax);
        if (hero.m_HP == 0)
            DeadRound = nowRound;
        if (isUpdateHpBar)
            ShowHp();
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
        ShowRap();
    }

    public void UpdateAoyiPower(int nAdd)
    {
        if (m_BHero is not { } hero)
            return;
        hero.m_AoyiPower = (int)Math.Clamp((long)hero.m_AoyiPower + nAdd, 0, hero.m_MaxAoyi);
        ShowAoyi();
    }

    partial void ShowHp();

    partial void ShowRap();

    partial void ShowAoyi();
}
