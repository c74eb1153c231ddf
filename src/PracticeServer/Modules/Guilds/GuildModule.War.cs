/*
 * Answers the war windows with the player's standing, honor and the ranking. Each method calls
 * war.Update for the player before it reads, so the numbers are current.
 */
using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

// What the war's windows ask. These commands have no refusals: who is no member gets an empty answer.
public partial class GuildModule
{
    private const int MostRanks = 100;

    private GuildAction GetWarInfo(GuildData? guild, Player player)
    {
        war.Update(player);
        return guild != null && GuildBook.IsMember(guild, player.Id) ? war.Show(ActType.GetGuildWarInfo_Success, guild, player) : Answer(ActType.GetGuildWarInfo_Success);
    }

    private GuildAction LookAtHonor(GuildData? guild, Player player)
    {
        var answer = Answer(ActType.LookGuildWarHonor_Success);
        if (guild == null || !GuildBook.IsMember(guild, player.Id))
            return answer;
        var fighter = war.Update(player);
        // Set before ViewSelf builds the answer below, so the view is made after the honor counts
        // as seen.
        fighter.LastLookHonor = fighter.Honor;
        (answer.GID, answer.GuildMemberS) = (guild.GID, [guilds.ViewSelf(guild, player)]);
        return answer;
    }

    private GuildAction GetWarRanks(Player player, int first, int last)
    {
        war.Update(player);
        // From 11 to 20, Take keeps 20 and Skip drops 10, which leaves ranks 11 to 20. A first
        // below 1 counts as 1, and a last below first gives an empty list.
        return new() { m_ActType = ActType.GetWarRank_Success, GuildWarDatas = [.. war.GetRanking().Take(last).Skip(Math.Max(first, 1) - 1).Take(MostRanks)] };
    }
}
