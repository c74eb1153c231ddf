/*
 * Exercises what makes a hero stronger: food, star rises, skills, fragments and equipment. Each
 * test prepares a fresh player, sends a request to the rules and compares the reply with what is
 * left of the player's items, fragments and coins. Refusals are checked as closely as successes,
 * since a refused request must take nothing. Several tests send counts that are too high or
 * repeated, which the rules have to limit by what the player owns.
 */
using GameCore.HeroEquipsGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;

namespace GameCore.Tests.Growth;

public class HeroGrowthTests
{
    private readonly Player player = new();

    /// <summary>
    /// The stock of item 2 is 10: 6 and 4 just fit, while 6 and 5 make 11 and are refused, although
    /// either entry alone could be met. Item 1 exists but is no food, and item 99 has no setting.
    /// </summary>
    [Theory]
    [InlineData(2, 6, 4, M2C_StrengthenHero.Result.SUCCESS, 5)]
    // The same items listed twice must not be eaten twice.
    [InlineData(2, 6, 5, M2C_StrengthenHero.Result.ITEM_COUNT_ERROR, 1)]
    [InlineData(1, 1, 0, M2C_StrengthenHero.Result.ITEM_FUNCTION_ERROR, 1)]
    [InlineData(99, 1, 0, M2C_StrengthenHero.Result.NO_ITEM_DATA, 1)]
    public void FoodIsEatenWholeAndRaisesUpToThePlayersLevel(uint item, uint num, uint more, M2C_StrengthenHero.Result result, int level)
    {
        // Read before the call, because a successful call lowers the count in place.
        var before = player.Items.GetItemCount(item);
        var request = new C2M_StrengthenHero { HeroID = player.Hero.Id, ItemCnts = [new ItemCnt(item, num), new ItemCnt(item, more)] };
        // The 5 is the player's level, which caps the hero; the successful case ends exactly
        // there.
        var reply = HeroGrowth.Strengthen(request, player.Heros, 5, player.Settings, player.Purse);
        Assert.Equal((result, level), (reply.result, player.Hero.Level));
        Assert.Equal(result == M2C_StrengthenHero.Result.SUCCESS ? before - num - more : before, player.Items.GetItemCount(item));
    }

    /// <summary>
    /// The rise needs 10. With 12 fragments 2 remain; with 7 the missing 3 are paid in soul coins,
    /// 5 - 3 = 2; 7 and 2 make only 9, so both stay as they were.
    /// </summary>
    [Theory]
    [InlineData(12, 0, M2C_ExceedHero.ResultType.Success, 2, 0)]
    [InlineData(7, 5, M2C_ExceedHero.ResultType.Success, 0, 2)]
    [InlineData(7, 2, M2C_ExceedHero.ResultType.FragCountNotEnoungh, 7, 2)]
    public void SoulCoinsStandInForMissingFragments(uint frags, int soul, M2C_ExceedHero.ResultType result, uint fragsLeft, int soulLeft)
    {
        // This is the stored record itself, so its Count shows the payment after the call.
        var frag = player.AddHeroFrags(frags);
        player.Coins.SoulCoin = soul;
        var reply = HeroGrowth.Exceed(new C2M_ExceedHero { HeroId = player.Hero.Id }, player.Heros, player.Settings, player.Purse);
        Assert.Equal((result, fragsLeft, soulLeft), (reply.Result, frag.Count, player.Coins.SoulCoin));
        // OldHero has to keep the values from before the rise: it still shows star 1 while
        // UpdateHero shows 2.
        if (result == M2C_ExceedHero.ResultType.Success)
            Assert.Equal((1, 2), (reply.OldHero!.Star, reply.UpdateHero!.Star));
    }

    [Fact]
    public void ASkillRisesOnceForEachPaymentAndHasOneRecord()
    {
        var frag = player.AddHeroFrags(10);
        var request = new C2M_StrengthenHeroSkill { HeroId = player.Hero.Id, SkillGroupId = 101 };
        // The hero starts with skill 1011 of group 101. Raising it replaces that record by 1012
        // instead of adding a second one, which Assert.Single would reject.
        player.Hero.UpdateSkillData(new HeroSkillData(player.Hero.Id, 101, 1011));
        Assert.Equal(M2C_StrengthenHeroSkill.Result.SUCCESS, HeroGrowth.StrengthenSkill(request, player.Heros, player.Settings, player.Purse).result);
        Assert.Equal(1012u, Assert.Single(player.Hero.SkillDatas).SkillId);
        Assert.Equal(M2C_StrengthenHeroSkill.Result.SkillLvMax, HeroGrowth.StrengthenSkill(request, player.Heros, player.Settings, player.Purse).result);
        // Only the first call was paid, with 4 fragments and 10 coins; the refused one at the
        // highest level took nothing.
        Assert.Equal((6u, 990), (frag.Count, player.Coins.Money));
    }

    [Fact]
    public void FragmentsUnlockOnlyHeroesThatAreNotOwned()
    {
        var frag = player.AddHeroFrags(70);
        // The count of 999 in the request has no effect: the price of 30 fragments comes from the
        // rules, so 70 - 30 = 40 remain.
        var request = new C2M_FragToUnLockHero { useFrag = new HeroFragData { HeroId = 101, Count = 999 } };
        M2C_FragToUnLockHero.Result Unlock(out HeroData? hero) =>
            HeroFragTrade.Unlock(request, player.HeroFrags, player.Heros, player.Settings, Player.Now, out hero).result;

        Assert.Equal(M2C_FragToUnLockHero.Result.HeroDataError, Unlock(out _));
        // Empties the hero list, so hero 101 is no longer owned and the same request can succeed.
        player.Heros.LoadData([]);
        Assert.Equal(M2C_FragToUnLockHero.Result.SUCCESS, Unlock(out var unlocked));
        Assert.Equal((101u, 40u), (unlocked!.SettingId, frag.Count));
    }

    [Fact]
    public void SoulCoinsArePaidForFragmentsThatExist()
    {
        player.AddHeroFrags(4);
        player.Hero.Star = 5;
        // The entry is sent twice and each asks for 1000, but just 4 fragments exist. They are
        // paid once, at 3 soul coins each, which makes 12.
        var sell = new HeroFragData { HeroId = 101, Count = 1000 };
        var reply = HeroFragTrade.Sell(
            new C2M_FragToSoul { sells = [sell, sell] }, player.HeroFrags, player.Heros, player.Coins, player.Settings, Player.Now);
        Assert.Equal((12u, 12, 0u), (reply.uGetSoul, player.Coins.SoulCoin, reply.datas![0].Count));
    }

    [Fact]
    public void EquipmentFollowsItsPredecessorAndIsWornAlone()
    {
        var (heros, equips, settings) = (player.Heros, player.Equips, player.Settings);
        var unlock = new C2M_UnlockHeroEquip { HeroId = player.Hero.Id, equipId = 2 };
        var strengthen = new C2M_StrengthenHeroEquip { HeroId = player.Hero.Id, equipClass = (byte)EquipClass.Weapon };

        // Equipment 2 is refused while the hero lacks its predecessor. The callback always answers
        // true, so it is not what blocks the request.
        Assert.Equal(M2C_UnlockHeroEquip.Result.NotFindedTargetEquipCombine, HeroEquipRules.Unlock(unlock, equips, heros, _ => true, settings, player.Purse).result);
        // With no weapon yet, strengthening creates equipment 1 at step 1 and puts it on. This
        // must come before the second unlock, which builds on it.
        var sword = HeroEquipRules.Strengthen(strengthen, equips, heros, settings, player.Purse).UpdateEquipData!;
        Assert.Equal((1u, 1, true), (sword.EquipId, sword.Step, sword.IsEquiped));
        Assert.Equal(M2C_StrengthenHeroEquip.Result.RankMax, HeroEquipRules.Strengthen(strengthen, equips, heros, settings, player.Purse).result);

        // The unlocked piece is not worn yet; the Equip call below does that and hands back the
        // sword it displaces, so that the caller can store both.
        var blade = HeroEquipRules.Unlock(unlock, equips, heros, _ => true, settings, player.Purse).UpdateEquipData!;
        Assert.Equal(5, player.Items.GetItemCount(1));
        HeroEquipRules.Equip(new C2M_EquipHeroEquip { HeroId = player.Hero.Id, equipData = blade }, equips, heros, Player.Now, out var takenOff);
        Assert.Equal(sword, takenOff);
        Assert.Equal([blade], equips.FindEquipByHeroId(player.Hero.Id));
    }
}
