/*
 * Checks the honor rules of monster PvP: the total built up over the hierarchy steps, the merging
 * of daily rewards, and the honor one fight brings by relative strength and outcome.
 */
using GameCore.PvpGameCore;

namespace GameCore.Tests.Pvp;

public class MonsterPvpHonorTests
{
    [Fact]
    public void TheTotalCountsEveryStepReached()
    {
        var rows = TestGameData.Least["monster_pvp_hierarchy_reward.xml"].Replace("/>", " threshold='10'/>");
        var settings = TestGameData.Load(
            ("monster_pvp_hierarchy_reward.xml", rows.Replace("id='1' ", "id='1' daily_reward1='7 100' daily_reward2='7 50' ")),
            ("item.xml", "<item id='7' item_name='Honor' effect_type='物品'/>"));
        // Two whole tiers of five steps and three steps of Silver make 13, at 10 each, plus the 50
        // already held: 180. A default opponent still counts one step.
        Assert.Equal(50 + ((5 + 5 + 3) * 10), settings.CalcTotalHonor(50, Hierarchy.Silver, SubHierarchy.III));
        Assert.Equal(10, settings.CalcTotalHonor(new OpponentData()));
        // Both daily rewards name item 7, so they merge into one of 100 + 50.
        Assert.Equal(150u, Assert.Single(settings.MonsterPvpHierarchyRewards.Find(1)!.DailyRewards).Num);
    }

    /// <summary>
    /// A gap of ten percent counts, edge included: a defender of 1100 against 1000 is the H case,
    /// 1099 still N.
    /// </summary>
    [Theory]
    [InlineData(1000, 1100, true, 1)]
    [InlineData(1000, 1099, true, 2)]
    [InlineData(1100, 1000, true, 3)]
    [InlineData(1000, 1100, false, 4)]
    [InlineData(1099, 1000, false, 5)]
    [InlineData(1100, 1000, false, 6)]
    public void HonorDependsOnTheStrengthOfTheDefender(long attacker, long defender, bool won, int honor)
    {
        var row = new MonsterPvpHonorCalcSetting { AtkWinH = 1, AtkWinN = 2, AtkWinE = 3, AtkLoseH = 4, AtkLoseN = 5, AtkLoseE = 6 };
        Assert.Equal(honor, row.GetAddHonor(attacker, defender, won));
    }
}
