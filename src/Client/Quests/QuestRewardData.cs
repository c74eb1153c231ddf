using GameCore;
using GameCore.ItemsGameCore;
using GameCore.QuestsGameCore;

namespace Vyr.Quests;

/// <summary>A quest's reward together with its item's row.</summary>
public sealed record QuestRewardData(ItemSetting Setting, int Number) : QuestGetItem(Setting.Id, Number)
{
    /// <summary>Experience and stamina are shown as the items that stand for them.</summary>
    private const uint ExpItem = 5;
    private const uint StaminaItem = 6;

    public static IEnumerable<QuestRewardData> Of(QuestSetting quest, GameSettingContext settings, bool withStamina = true)
    {
        QuestGetItem[] rewards = [new(ExpItem, quest.CharExp), new(StaminaItem, withStamina ? quest.GetAp : 0), .. quest.QuestGetItems];
        foreach (var (id, count) in rewards)
        {
            if (count > 0 && settings.Items.Find(id) is { } item)
                yield return new(item, count);
        }
    }
}
