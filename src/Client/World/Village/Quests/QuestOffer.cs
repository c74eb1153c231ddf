/*
 * Fills the part that VillageLaunchWnd and VillageQuestWnd have in common; they call Show on
 * opening and add their own conditions and buttons.
 */
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Quests;

namespace MapSpace;

/// <summary>What both windows that offer a quest show: who asks, for what, and what it pays.</summary>
public sealed class QuestOffer : GameComponent
{
    private const int MAX_ITEM_CNT = 10;

    [Wired] private Text QuestName = null!;
    [Wired] private Image QuestTypePic = null!;
    [Wired] private NpcPortrait Giver = null!;
    [Wired] private Text QuestDesc = null!;
    [Wired] private CellGroup QuestRewardAnchor = null!;

    public void Show(QuestSetting quest, VillageNpc giver, string? mark)
    {
        QuestName.Content = quest.Name;
        QuestTypePic.Load(mark);
        Giver.Show(giver);
        // QuestDesc is looked up as a village dialog, and the condition text stands in if none is
        // found.
        QuestDesc.Content = Settings.VillageDialogs.Find(quest.QuestDesc)?.Talk ?? quest.QuestConditionStr;
        QuestRewardData[] rewards = [.. QuestRewardData.Of(quest, Settings, withStamina: false).Take(MAX_ITEM_CNT)];
        QuestRewardAnchor.Show<DropItemObj, QuestRewardData>(rewards, (cell, reward) =>
        {
            cell.SetData(reward.Setting, reward.Number);
            // With 4 rewards the flag is true, with 5 it is false, as the limit is half of ten.
            cell.OfferTip(rewards.Length < MAX_ITEM_CNT / 2);
        });
    }
}
