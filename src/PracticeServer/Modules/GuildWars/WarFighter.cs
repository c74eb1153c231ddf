/*
 * Keeps a player's honor, tickets and launched heroes and monsters for one war, and copies them
 * into a guild member's record.
 */
using GameCore.GuildsGameCore;

namespace PracticeServer.Modules.GuildWars;

/// <summary>One player's part in a war.</summary>
public class WarFighter
{
    public ulong Honor, LastLookHonor;

    // These begin anew each day.
    public uint Tickets;
    public Guid[] Heros = [], Monsters = [];
    public DateTime NextReset;

    /// <summary>
    /// Ids are joined with '/', and an empty list becomes an empty string.
    /// </summary>
    public void WriteTo(GuildMemberData member)
    {
        (member.WarHonor, member.LastLookWarHonor, member.WarTicketCnt, member.NextResetTime) = (Honor, LastLookHonor, Tickets, NextReset);
        (member.WarLaunchedHero, member.WarLaunchedMonster) = (string.Join('/', Heros), string.Join('/', Monsters));
    }
}
