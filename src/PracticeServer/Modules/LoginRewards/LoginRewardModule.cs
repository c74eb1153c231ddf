using GameCore.CharactersGameCore;
using GameCore.ItemsGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.LoginRewards;

/// <summary>Pays players for coming back day after day. What no longer fits into their bags comes by mail.</summary>
public class LoginRewardModule(GameSettingContext settings, RewardGiver rewards) : Module
{
    public override void BeginDay(Player player)
    {
        var today = LoginCycle.GetToday(player.Character.ContinueLoginCount);
        if (Rewards.All(settings.SpecialValues.Find(LoginCycle.Rewards)).ElementAtOrDefault(today) is not { } reward)
            return;
        if (rewards.FindRoom(player, reward) == Room.Enough)
            rewards.Give(player, reward);
        else
            Mail.Send(player, "For coming back", "There was no room in your backpack for this.", reward);
    }
}
