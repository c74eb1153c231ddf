/*
 * Exercises the badge rules: which abilities a rarity and level allow, what strengthening costs,
 * and how badges are worn, locked and sold. The tests put a badge into the player's collection
 * first, because requests name it by id and the rules look it up there. Results are then read from
 * the reply, the badge and the player's coins.
 */
using GameCore.BadgesGameCore;
using GameCore.ItemsGameCore;
using static GameCore.BadgesGameCore.BadgeAbleData;

namespace GameCore.Tests.Growth;

public class BadgeRulesTests
{
    /// <summary>
    /// xUnit builds the class anew for each test case, so coins and items spent in one case do not
    /// reach the next.
    /// </summary>
    private readonly Player player = new();

    [Theory]
    [InlineData(BadgeRare.N, 0, ValueGroup.None, 0)]
    [InlineData(BadgeRare.N, 12, ValueGroup.Medium, 0)]
    [InlineData(BadgeRare.R, 3, ValueGroup.Small, 1)]
    [InlineData(BadgeRare.R, 9, ValueGroup.None, 0)]
    [InlineData(BadgeRare.SR, 0, ValueGroup.Medium, 1)]
    [InlineData(BadgeRare.SR, 9, ValueGroup.Medium, 2)]
    [InlineData(BadgeRare.SSR, 9, ValueGroup.Large, 3)]
    [InlineData(BadgeRare.SSR, 12, ValueGroup.Medium, 2)]
    [InlineData(BadgeRare.SSR, 4, ValueGroup.None, 0)]
    public void RarityAndLevelDecideWhatMayBeAttached(BadgeRare rarity, int level, ValueGroup size, int groups)
    {
        // The size of the values comes back through the out parameter, the groups to draw from as
        // the returned list. Having no group is a valid answer: N at level 12 still reports Medium
        // but offers none.
        Assert.Equal(groups, GetAttachAbleGroupProbs(player.Settings, rarity, level, out var valueGroup).Count);
        Assert.Equal(size, valueGroup);
    }

    [Fact]
    public void EveryStepOfABadgeAddsToWhatItHas()
    {
        var badge = Add(5);
        var sum = badge.BadgeAbleDatas.Sum(able => able.Value);
        // Each pass supplies one more of item 1 for the step to use up. Only steps 3, 6, 9 and 12
        // may raise the sum, so it is compared with the sum after the previous step, not with the
        // first one.
        for (var level = 1; level <= 12; level++)
        {
            player.Items.Put(Player.Id, 1, 1, Player.Now);
            Assert.Equal(M2C_StrengthenBadge.Result.SUCCESS, Strengthen(badge));
            var newSum = badge.BadgeAbleDatas.Sum(able => able.Value);
            Assert.Equal(level % 3 == 0, newSum > sum);
            sum = newSum;
        }
        // A step past 12 is refused, and the coins checked below show that the refusal costs
        // nothing.
        Assert.Equal(M2C_StrengthenBadge.Result.BadgeLvMax, Strengthen(badge));
        // The first ability, one for each of the steps 3, 6 and 9, and the main one; step 12 raises one of them.
        Assert.Equal(5, badge.BadgeAbleDatas.Length);
        // Twelve steps took 120 of the 1000 coins, 10 a step on average.
        Assert.Equal(880, player.Coins.Money);
    }

    [Fact]
    public void TheDaysDiscountIsChargedAsItIsQuoted()
    {
        var badge = Add(5);
        player.Items.Put(Player.Id, 1, 1, Player.Now);
        // The bonus of 0.5 is passed to Quote and to Strengthen separately. Both must get the same
        // value, or the player pays another price than the one shown: here 5 coins, leaving 995 of
        // 1000.
        BadgeRules.Quote(badge, player.Settings, 0.5, out var price);
        Assert.Equal(new Price(5, 1, 1), price);
        Assert.Equal(M2C_StrengthenBadge.Result.SUCCESS, Strengthen(badge, 0.5));
        Assert.Equal(995, player.Coins.Money);
    }

    [Fact]
    public void ABadgeFitsItsHeroAndTakesThePlaceOfTheOldOne()
    {
        // The first two share a setting and fit the hero; the badge of setting 6 has the wrong
        // damage type.
        var (first, second, unfit) = (Add(5), Add(5), Add(6));
        M2C_HeroUseBadge Use(BadgeData badge, byte slot) => BadgeRules.Use(
            new C2M_HeroUseBadge { HeroId = player.Hero.Id, BadgeId = badge.Id, Slot = slot }, player.Badges, player.Heros, player.Settings);

        Assert.Equal(M2C_HeroUseBadge.Result.DmgTypeError, Use(unfit, 1).result);
        Assert.Equal(M2C_HeroUseBadge.Result.SlotError, Use(first, 3).result);
        Use(first, 1);
        // Two badges change: the one put on and the one that gives up slot 1. A caller has to
        // store both.
        Assert.Equal(2, Use(second, 1).UpdateBadges!.Length);
        Assert.Equal([second], player.Badges.FindBadgeByHeroId(player.Hero.Id));
        // Using a badge in the slot where it already sits takes it off.
        Use(second, 1);
        Assert.Empty(player.Badges.FindBadgeByHeroId(player.Hero.Id));
    }

    [Fact]
    public void ALockedBadgeIsNotSold()
    {
        var badge = Add(5);
        var sell = new C2M_SellBadge { BadgeId = badge.Id };
        // The call flips the lock, so the same request locks here and unlocks further down.
        BadgeRules.ToggleLock(new C2M_BadgeLock { badgeData = badge }, player.Badges);
        // A locked badge gets the same answer as one that does not exist.
        Assert.Equal(M2C_SellBadge.Result.NoBadge, BadgeRules.Sell(sell, player.Badges, player.Coins, player.Settings).result);
        BadgeRules.ToggleLock(new C2M_BadgeLock { badgeData = badge }, player.Badges);
        Assert.Equal(M2C_SellBadge.Result.SUCCESS, BadgeRules.Sell(sell, player.Badges, player.Coins, player.Settings).result);
        // The sale adds 40 to the 1000 coins.
        Assert.Equal(1040, player.Coins.Money);
        Assert.Empty(player.Badges.GetAll());
    }

    private BadgeData Add(uint settingId)
    {
        var badge = BadgeRules.Create(Player.Id, settingId, player.Settings, player.Random, Player.Now)!;
        // Create only builds the badge; without this step the rules would not find its id among
        // the player's badges.
        player.Badges.UpdateBadge(badge);
        return badge;
    }

    /// <summary>
    /// The rules change the stored badge itself, so callers can read the new abilities from the
    /// object they passed in.
    /// </summary>
    private M2C_StrengthenBadge.Result Strengthen(BadgeData badge, double costBonus = 0) =>
        BadgeRules.Strengthen(new C2M_StrengthenBadge { BadgeId = badge.Id }, player.Badges, player.Settings, costBonus, player.Random, player.Purse).result;
}
