/*
 * Checks what items, packages and explorations pay out, and when a sale or an exploration is
 * refused. The tests share one set of settings, in which special value 9 is both the content of
 * box 2 and each of the four reward groups of exploration 2. Draws come from a generator with a
 * fixed seed, so they are the same in every run.
 */
using GameCore.ExploresGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using Norv.Utilities;

namespace GameCore.Tests.Economy;

public class RewardTests
{
    /// <summary>
    /// The columns of special value 9 belong together by position: 2 of item 3 with weight 70, hero
    /// 101 with 30, and 50 money with 0. Row 461 holds the 8 hours of exploration 2, and rows 462
    /// to 465 its groups.
    /// </summary>
    private static readonly GameSettingContext Settings = TestGameData.Load(
        ("item.xml",
            "<item id='1' item_name='money' effect_type='遊戲幣' effect_value1='500'/>" +
            "<item id='2' item_name='box' effect_type='寶箱' effect_value1='9' effect_value2='1000'/>" +
            "<item id='3' item_name='stone' effect_type='物品' price='7'/>"),
        ("special_value.xml",
            "<special_value id='9'>" +
            "<tar_type>道具</tar_type><tar_type>英雄</tar_type><tar_type>遊戲幣</tar_type>" +
            "<tar_id>3</tar_id><tar_id>101</tar_id><tar_id>0</tar_id>" +
            "<tar_prob>70</tar_prob><tar_prob>30</tar_prob><tar_prob>0</tar_prob>" +
            "<tar_num>2</tar_num><tar_num>1</tar_num><tar_num>50</tar_num></special_value>"),
        ("sysval.xml", TestGameData.Least["sysval.xml"] +
            "<sysval id='461' sp_val='8'/><sysval id='462' sp_val='9'/><sysval id='463' sp_val='9'/><sysval id='464' sp_val='9'/><sysval id='465' sp_val='9'/>"));

    private readonly MersenneTwister random = new(1);

    [Fact]
    public void ABoxIsDrawnByWeight()
    {
        // Item 2 names special value 9 in effect_value1 and the number of draws, 1000, in
        // effect_value2.
        var rewards = Rewards.Use(Settings.Items.Find(2)!, Settings, random);
        Assert.Equal(1000, rewards.Length);
        var heroes = rewards.Count(reward => reward is { Type: GetItemBoxData.GetItemDataType.Hero, SettingId: 101, Amount: 1 });
        // A weight of 30 in 100 gives about 300 heroes in 1000 draws; the rest must be item 3, as
        // the money has no weight.
        Assert.InRange(heroes, 250, 350);
        Assert.Equal(1000 - heroes, rewards.Count(reward => reward is { Type: GetItemBoxData.GetItemDataType.Item, SettingId: 3, Amount: 2 }));
    }

    [Fact]
    public void APackageGivesEverythingAndMoneyIsGivenAsItsItem()
    {
        // All ignores the weights, so the money comes too, and its id 0 turns into item 1.
        Assert.Equal([(3u, 2u), (101u, 1u), (1u, 50u)], Rewards.All(Settings.SpecialValues.Find(9)).Select(reward => (reward.SettingId, reward.Amount)));
        Assert.Equal((1u, 500u), Rewards.Use(Settings.Items.Find(1)!, Settings, random).Select(reward => (reward.SettingId, reward.Amount)).Single());
        Assert.Empty(Rewards.Use(Settings.Items.Find(3)!, Settings, random));
    }

    /// <summary>
    /// The stack holds 5 pieces. Item 1 has no price in its row and can't be sold, and id 9 has no
    /// row.
    /// </summary>
    [Theory]
    [InlineData(3, 5, M2C_SellItem.ResultType.Success)]
    [InlineData(3, 6, M2C_SellItem.ResultType.ItemAmountError)]
    [InlineData(3, 0, M2C_SellItem.ResultType.ItemAmountError)]
    [InlineData(1, 1, M2C_SellItem.ResultType.CanNotSell)]
    [InlineData(9, 1, M2C_SellItem.ResultType.ItemDataError)]
    public void ASaleIsChecked(uint settingId, int num, M2C_SellItem.ResultType result) =>
        Assert.Equal(result, ItemTrade.CheckSell(new ItemData(Guid.Empty, settingId, 5), Settings.Items.Find(settingId), num));

    [Fact]
    public void AnExplorationIsCheckedAndPaysFromItsGroups()
    {
        var explores = new ExploreManagerBase();
        Guid[] heroes = [Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid()];
        var monster = Guid.NewGuid();
        // This running exploration is what later starts collide with: it holds type 1, the first
        // two heroes and the monster.
        explores.Add(new ExploreData { Id = Guid.NewGuid(), ExploreType = 1, Hero1Id = heroes[0], Hero2Id = heroes[1], MonsterId = monster });

        // Each refused start differs in one thing from the accepted one, which sends the third and
        // fourth hero to type 2 without a monster.
        Assert.Equal(M2C_StartExplore.Result.AlreadyExplore, Start(1, heroes[2], heroes[3]));
        Assert.Equal(M2C_StartExplore.Result.HeroIdIsNull, Start(2, heroes[2], Guid.Empty));
        Assert.Equal(M2C_StartExplore.Result.HeroNotFind, Start(2, heroes[2], Guid.NewGuid()));
        Assert.Equal(M2C_StartExplore.Result.UseSameHero, Start(2, heroes[2], heroes[2]));
        Assert.Equal(M2C_StartExplore.Result.OtherExploreUseHero, Start(2, heroes[2], heroes[0]));
        Assert.Equal(M2C_StartExplore.Result.MonsterNotFind, Start(2, heroes[2], heroes[3], Guid.NewGuid()));
        Assert.Equal(M2C_StartExplore.Result.OtherExploreUseMonster, Start(2, heroes[2], heroes[3], monster));
        Assert.Equal(M2C_StartExplore.Result.ExploreTimeDataError, Start(3, heroes[2], heroes[3]));
        Assert.Equal(M2C_StartExplore.Result.SUCCESS, Start(2, heroes[2], heroes[3]));
        Assert.Equal(TimeSpan.FromHours(8), ExploreRules.GetNeedTime(Settings, 2));
        Assert.Equal(4, ExploreRules.DrawRewards(Settings, 2, random).Length);
        Assert.Equal([3u, 3, 3, 3], ExploreRules.GetShownItems(Settings, 2).Select(item => item.Id));
        // A monster helps when its addition covers all explorations or this one; for another
        // exploration, or for item 999, which no group holds, it doesn't.
        Assert.Equal(
            [true, true, false, false],
            [Helps(ExploreAddition.AllExplore), Helps(ExploreAddition.Explore2), Helps(ExploreAddition.Explore1), Helps(ExploreAddition.Explore2, AdditionType.TargetItem)]);

        // Without help no amount is above 50, so one above 100,000 can only come from the
        // addition.
        bool Helps(ExploreAddition where, AdditionType what = AdditionType.AllItem) => ExploreRules
            .DrawRewards(Settings, 2, random, new MonsterSetting { AdditionExplore = where, AdditionType = what, AdditionItem = 999, AdditionNum = 10_000_000 })
            .Any(reward => reward.Amount > 100_000);

        M2C_StartExplore.Result Start(byte type, Guid hero1, Guid hero2, Guid monsterId = default) => ExploreRules.CheckStart(
            explores,
            new C2M_StartExplore { cExploreType = type, Character1Id = hero1, Character2Id = hero2, MonsterId = monsterId },
            Settings, heroes.Contains, id => id == monster);
    }
}
