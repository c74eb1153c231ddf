/*
 * Hands out the awards of closed events that the score has reached and the player has not taken.
 * It goes on from GetAwardIndex, the same counter that GetAward moves, so no award goes out by
 * both ways.
 */
using GameCore.ItemsGameCore;
using GameCore.MultiQuestGroupGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.MultiQuestGroups;

// What the points of an event have earned, and nobody has claimed before it closed.
public partial class MultiQuestGroupModule
{
    /// <summary>It comes by mail. Mails can't carry monsters, so these join at once.</summary>
    public override void Review(Player player)
    {
        foreach (var data in player.MultiQuestGroups.GetAll())
        {
            if (settings.MultiQuestGroups.Find(data.SettingId) is not { } setting || data.GetAwardIndex >= setting.Awards.Count
                || player.Now < setting.GetClosing(player.Character.CreateTime))
                continue;
            var score = setting.GetScore(player.Quests, settings);
            List<GetItemBoxData> gifts = [];
            var names = "";
            // Awards go in list order up to the first one above the score: if they ask for 10, 20
            // and 30, a score of 25 earns two.
            while (data.GetAwardIndex < setting.Awards.Count && setting.Awards[data.GetAwardIndex] is var award && award.Score <= score)
            {
                var gain = GetGain(award);
                if (gain.Type != GetItemBoxData.GetItemDataType.Monster)
                {
                    gifts.Add(gain);
                }
                else if (rewards.FindRoom(player, gain) == Room.Enough)
                {
                    rewards.Give(player, gain);
                    names += $" {settings.Monsters.Find(award.AwardId)?.Name} has joined you already.";
                }
                else
                {
                    // The index stays on this monster, so a later Review tries again once there is
                    // room. The awards behind it wait too.
                    break;
                }
                data.GetAwardIndex++;
            }
            if (gifts.Count > 0 || names != "")
                Mail.SendUnclaimed(player, $"Your points in \"{setting.XmlName}\" had earned them.{names}", gifts);
        }
    }
}
