/*
 * Checks how EnemySetting joins three columns into quest drops: $ parts the groups, which are
 * matched by position, and / lists quests that share an item.
 */
using GameCore.BattleGameCore;

namespace GameCore.Tests.Battle;

public class EnemySettingTests
{
    /// <summary>
    /// An unreadable item drops its group, an empty chance becomes 0, and unequal numbers of groups
    /// give no drops.
    /// </summary>
    [Theory]
    [InlineData("11/12#500$13#501", "2$3", "0.5$0.25", "(11, 500, 2, 0.5) (12, 500, 2, 0.5) (13, 501, 3, 0.25)")]
    [InlineData("11#x$13#501", "2$3", "0.5$", "(13, 501, 3, 0)")]
    [InlineData("11#500$13#501", "2", "0.5$0.25", "")]
    public void QuestDropsAreReadInGroups(string items, string counts, string chances, string drops)
    {
        var row = new EnemySetting { Id = 1, pDropQuestItemID = items, pDropQuestItemNum = counts, pDropQuestItemProb = chances };
        Assert.True(row.OnLoadFinished());
        Assert.Equal(drops, string.Join(' ', row.DropDropQuestItemDatas.Select(drop => (drop.uQuestID, drop.uItem, drop.nNum, drop.fProb))));
    }
}
