/*
 * Checks when passive skills and territories give buffs, using the settings of the sample game.
 * Units are placed, CheckPassiveSkill is run, and the buffs on each hero tell the result. Buffs
 * don't follow a change of HP or position by themselves in these tests: after each change the
 * check, or the update of the fields, is called again before the buffs are read.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using GameCore.Tests.Sample;

namespace Client.Tests.Battle.Controller;

/// <summary>The talents of the sample game's heroes.</summary>
public class PassiveSkillTests() : TestBattle(SampleData.Settings)
{
    [Fact]
    public void EveryTalentIsWorthSomethingToAHeroWhoIsWellOrInNeed()
    {
        // Spreads the heroes over columns 1, 5 and 9 and rows 1, 4, 7 and 10, so that none has a
        // neighbour. A 10 by 10 board thus has room for 12.
        foreach (var (row, hero) in SampleData.Settings.Heros.Where(hero => hero.SortNum != 0).Index())
            Place(UnitType.Player, 1 + row % 3 * 4, 1 + row / 3 * 3, Hero(hero.Id));
        Battle.CheckPassiveSkill();
        // The set has to be filled now. Left as a lazy query, it would be evaluated after the loss
        // of HP and no longer tell who was served while well.
        var served = Battle.AllUnitList.Where(HasBuff).ToHashSet();
        foreach (var unit in Battle.AllUnitList)
            unit.UpdateHP(-unit.m_BHero!.m_HP * 3 / 4, 1, false);
        Battle.CheckPassiveSkill();
        Assert.All(Battle.AllUnitList, unit => Assert.True(served.Contains(unit) || HasBuff(unit), $"{unit.m_BHero!.pName}'s talent does nothing."));

        static bool HasBuff(BattleUnit unit) => unit.m_BHero!.GetAliveBuffS().Any();
    }

    [Fact]
    public void TerritoriesHelpTheirSideOnTheirGround()
    {
        // Takes the first hero whose first status has a territory as its talent.
        var owner = Place(UnitType.Player, 5, 5, Hero(SampleData.Settings.Heros.First(hero => IsTerritory(SampleData.Settings.HeroStatus.Find(hero.AllStatusId[0]))).Id));
        var (near, far, enemy) = (Place(UnitType.Player, 6, 6), Place(UnitType.Player, 9, 9), Place(UnitType.Enemy, 5, 6));
        Battle.CheckPassiveSkill();
        Assert.Equal([true, true, false, false], new[] { owner, near, far, enemy }.Select(unit => unit.m_BHero!.GetAliveBuffS().Any(buff => buff.Field)));
        owner.m_Pos = new GridPos(9, 8);
        // The cell that was left must be handed over, because m_Pos already holds the new one. The
        // recalculation then moves the buff from the near unit to the far one.
        Battle.UpdateAllFieldBBuff(owner, new GridPos(5, 5));
        Battle.ReCalcAllUnitFieldBuff();
        Assert.Equal([true, false, true], new[] { owner, near, far }.Select(unit => unit.m_BHero!.GetAliveBuffS().Any(buff => buff.Field)));
        owner.UpdateHP(-99999, 1, false);
        Battle.CheckPassiveSkill();
        Assert.DoesNotContain(far.m_BHero!.GetAliveBuffS(), buff => buff.Field);

        // A missing skill gives null, which is not Territory, so such heroes are passed over.
        static bool IsTerritory(HeroStatusSetting? status) => SampleData.Settings.Skills.Find(status?.TalentSkillId ?? 0)?.Skilltype == SkillType.Territory;
    }

    [Fact]
    public void ATerritoryAgainstFoesSparesItsOwnSide()
    {
        // The target Enemy is meant from the owner's side: for a monster it is the player's unit
        // that gets the buff.
        var row = SampleData.Settings.Enemys.First(row => SampleData.Settings.Skills.Find(row.PassiveSkill) is { Skilltype: SkillType.Territory, aTarget: SkillEffectTarget.Enemy });
        BattleUnit[] units = [Place(UnitType.Enemy, 5, 5, row), Place(UnitType.Enemy, 6, 6), Place(UnitType.Player, 5, 6)];
        Battle.CheckPassiveSkill();
        Assert.Equal([false, false, true], units.Select(unit => unit.m_BHero!.GetAliveBuffS().Any()));
    }

    /// <summary>
    /// The limit of HP is inclusive: at 0.5, 50 counts and 51 doesn't. The enemy at (6, 6) touches
    /// only by a corner, so it is among the 8 cells around but not the 4. A value that is no number
    /// leaves the skill inactive.
    /// </summary>
    [Theory]
    [InlineData(BonusIF.SkillHPRateDown, "0.5", 50, true)]
    [InlineData(BonusIF.SkillHPRateDown, "0.5", 51, false)]
    [InlineData(BonusIF.SkillProb, "0", 9, true)]
    [InlineData(BonusIF.SkillRoundUp, "2", 9, false)]
    [InlineData(BonusIF.SkillAround4EnemyUp, "1", 9, false)]
    [InlineData(BonusIF.SkillAround8EnemyUp, "1", 9, true)]
    [InlineData(BonusIF.SkillAround4AllyDown, "x", 9, false)]
    public void PassiveSkillsHaveConditions(BonusIF condition, string value, int hp, bool isActive)
    {
        var unit = Place(UnitType.Player, 5, 5);
        Place(UnitType.Enemy, 6, 6);
        unit.m_BHero!.m_HP = hp;
        Battle.m_nRound = 1;
        var row = new SkillSetting { Id = 1, BonusThenDmg_if1 = condition, BonusThenDmgIf_val1 = value };
        // The row is built by hand and not loaded, so the step that follows loading has to be
        // called here.
        row.OnLoadFinished();
        Assert.Equal(isActive, Battle.IsPassiveActive(new BSkill(BSKType.TalentSKill, row, Battle.m_Settings), unit, 0, true));
    }

    private static BHero Hero(uint id) => new(SampleData.Settings, new HeroData(Guid.NewGuid(), Guid.Empty, id, 1) { Level = 1 }, null, null);
}
