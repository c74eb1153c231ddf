/*
 * Works out the unit's numbers before buffs, which the totals with buffs start from. CalcStatus
 * first gathers genes, power and badges, then fills the fields from the row of a hero, monster or
 * enemy, and KeepFloors finishes them. It relies on the rows and the equipment being loaded
 * already. A unit from a recorded battle takes its numbers through TakeStatus instead.
 */
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Battle;

/// <remarks>
/// All is worked out in floats: the order of the sums and each cut to a whole number count.
/// </remarks>
public partial class BHero
{
    // What the unit is worth before buffs.
    private float m_TotalHPMax;
    private float m_TotalAtk;
    private float m_TotalPhysicalDef;
    private float m_TotalMagicDef;

    /// <summary>Action points at the start and with every turn.</summary>
    private float m_TotalRAP;

    private float m_TotalCrit;

    /// <summary>The most action points that the unit can have.</summary>
    private float m_TotalMAXAction;

    private int m_TotalMove;
    private int m_TotalJump;

    /// <summary>Lets a unit for show move as far as the caller wants.</summary>
    public void ResetTotalMoveForFake(int nMove) => m_TotalMove = nMove;

    private void CalcStatus(GameSettingContext settings)
    {
        // A unit that does not exist keeps 0 in these fields.
        if (!bExist)
            return;
        // Genes come first because both the power and CalcMonster use them; badges have to be in
        // before CalcHero reads them.
        AddGenes(settings);
        CalcPower();
        AddBadges(settings);
        // The loaded rows decide here, not dataType. If the star setting is missing, the bonus is
        // 0 and stars change nothing.
        if (heroStatus is { } status && xmlHero is { } hero)
            CalcHero(hero, status);
        else if (xmlMonster is { } monster && dbMonster is { } record)
            CalcMonster(monster, record, settings.TryGetSysVal(SysValSetting.ID.MonsterStarAddAble, out float starBonus) ? starBonus : 0);
        else if (xmlEnemy is { } enemy)
            CalcEnemy(enemy);
        KeepFloors();
    }

    private void CalcHero(HeroSetting hero, HeroStatusSetting status)
    {
        (m_TotalHPMax, m_TotalAtk, m_TotalPhysicalDef, m_TotalMagicDef, m_TotalCrit) = UnitWorth.OfHero(status, Level, _equipment, _badges);
        // Action points gain from badges only, move and jump from equipment only.
        m_TotalRAP = status.RAP + _badges.RapRecover;
        m_TotalMAXAction = status.MaxRAP + _badges.RapLimit;
        m_TotalMove = hero.BaseMove + _equipment.Move;
        m_TotalJump = hero.BaseJump + _equipment.Jump;
    }

    /// <param name="starBonus">How much faster a monster grows with each star after the first.</param>
    private void CalcMonster(MonsterSetting monster, MonsterData record, float starBonus)
    {
        m_TotalHPMax = Grow(m_GeneHPMax, monster.GrowHp, monster.BaseHp, m_GeneHpPercent, record.ReinHp);
        m_TotalAtk = Grow(m_GeneAtk, monster.GrowAtk, monster.BaseAtk, m_GeneAtkPercent, record.ReinAtk);
        m_TotalPhysicalDef = Grow(m_GenePhysicalDef, monster.GrowPhysicalDef, monster.BasePhysicalDef, m_GenePhysicalDefPercent, record.ReinPhysicalDef);
        m_TotalMagicDef = Grow(m_GeneMagicDef, monster.GrowMagicDef, monster.BaseMagicDef, m_GeneMagicDefPercent, record.ReinMagicDef);
        // From here on neither level nor stars count, and only crit and the most action points
        // gain from genes.
        m_TotalCrit = monster.BaseLuck + m_GeneCrit;
        m_TotalRAP = monster.BaseRAP;
        m_TotalMAXAction = monster.MaxRAP + m_GeneAddRapLimit;
        m_TotalMove = monster.BaseMove;
        m_TotalJump = monster.BaseJump;

        // Stars speed up growth only, so they do nothing at level 1. The share acts on start and
        // growth, but not on the flat gene or the reinforcement. Growth 10, level 5, star bonus
        // 0.1, 3 stars, start 100, share 0.2, reinforcement 7 and gene 5 give 40 * 1.2 + 100 =
        // 148, then 177.6, then 189.6.
        float Grow(float gene, float grow, float start, float percent, uint reinforcement) =>
            gene + ((grow * (Level - 1) * (starBonus * (record.Star - 1) + 1) + start) * (1 + percent) + reinforcement);
    }

    private void CalcEnemy(EnemySetting enemy)
    {
        // Level 1 has the row's plain numbers: 200 HP with growth 15 makes 245 at level 4.
        var levels = Level - 1;
        m_TotalHPMax = enemy.GrowHp * levels + enemy.HP;
        m_TotalAtk = enemy.GrowAtk * levels + enemy.Atk;
        m_TotalPhysicalDef = enemy.GrowPhysicalDef * levels + enemy.PhysicalDef;
        m_TotalMagicDef = enemy.GrowMagicDef * levels + enemy.MagicDef;
        m_TotalCrit = enemy.GrowLuck * levels + enemy.Luck;
        m_TotalRAP = enemy.RAP;
        m_TotalMAXAction = enemy.MaxRAP;
        m_TotalMove = (int)enemy.Move;
        m_TotalJump = (int)enemy.Jump;
    }

    private void KeepFloors()
    {
        (m_TotalHPMax, m_TotalAtk, m_TotalPhysicalDef, m_TotalMagicDef, m_TotalCrit) =
            new UnitWorth(m_TotalHPMax, m_TotalAtk, m_TotalPhysicalDef, m_TotalMagicDef, m_TotalCrit).KeepFloors();
        // Halved after the floors, so it is not raised again here. The half is kept: 101 becomes
        // 50.5 and is cut only when the total is read.
        if (m_PVPEnemy)
            m_TotalHPMax /= 2;
        // A unit keeps at least 1 action point, while move and jump may be 0.
        m_TotalRAP = MathF.Max(m_TotalRAP, 1);
        m_TotalMAXAction = MathF.Max(m_TotalMAXAction, 1);
        m_TotalMove = Math.Max(m_TotalMove, 0);
        m_TotalJump = Math.Max(m_TotalJump, 0);
    }

    /// <summary>Takes the numbers that a recorded battle tells.</summary>
    private void TakeStatus(BattleLogHeroData log)
    {
        // Numbers that the log lacks count as 0, and no floors are applied. The one at position 1
        // is not used here.
        var numbers = log.GetIntParam();
        m_TotalHPMax = log.nHP;
        m_TotalAtk = numbers.ElementAtOrDefault(0);
        m_TotalPhysicalDef = numbers.ElementAtOrDefault(2);
        m_TotalMagicDef = numbers.ElementAtOrDefault(3);
        m_TotalCrit = numbers.ElementAtOrDefault(4);
        m_TotalMove = numbers.ElementAtOrDefault(5);
        m_TotalJump = numbers.ElementAtOrDefault(6);
        // The log has one number for action points, which serves as both the gain per turn and the
        // most.
        m_TotalRAP = m_TotalMAXAction = log.nRAP;
    }
}
