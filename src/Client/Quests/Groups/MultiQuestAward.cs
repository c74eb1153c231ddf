using GameCore;
using GameCore.MultiQuestGroupGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Quests;

/// <summary>What a number of points earns in an event.</summary>
public sealed class MultiQuestAward : GameComponent
{
    private const uint ScoreString = 9104;

    [Wired] private ItemObj ItemObj = null!;
    [Wired] private Text ScoreText = null!;
    [Wired] private SceneObject CanGet = null!;
    [Wired] private SceneObject GetObj = null!;

    public void SetData(MultiQuestGroupAward award, bool isReached, bool isClaimed)
    {
        switch (award.AwardType)
        {
            case MultiQuestGroupAwardType.Hero:
                ItemObj.SetData(Settings.Heros.Find(award.AwardId));
                break;
            case MultiQuestGroupAwardType.Monster:
                ItemObj.SetData(Settings.Monsters.Find(award.AwardId));
                break;
            default:
                ItemObj.SetData(Settings.Items.Find(award.AwardId), (int)award.AwardNum, doTip: true);
                break;
        }

        ScoreText.Content = string.Format(Settings.GetString(ScoreString), award.Score);
        CanGet.Active = isReached;
        GetObj.Active = isClaimed;
    }
}
