/*
 * Shows one guild's total honor and a ranked list of its members, all from the data its opener
 * passes to SetData.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A guild's honor, and who has won how much of it.</summary>
[Window("GUI/GuildWar/GuildHonorInfoWnd")]
public sealed class GuildHonorInfoWnd : WarListWnd
{
    [Wired] private Text Honor = null!;
    [Wired] private Text GuildName = null!;

    public void SetData(GuildWarData? guildWarData)
    {
        // Without data or a guild the error is logged and the texts and list stay as they were.
        if (guildWarData?.guildData is not { } guild)
        {
            EngineLog.Error("guildWarData is null");
            return;
        }

        Honor.Content = $"{guildWarData.TotalHonor}";
        GuildName.Content = guild.Name;
        // Joiners are dropped before the count is applied, so they take no member's row. Members
        // with equal honor keep their incoming order.
        GuildMemberData[] members = [.. guild.GuildMembers.Where(member => !member.IsJoiner()).OrderByDescending(member => member.WarHonor).Take(guild.MemberCnt)];
        ScrollView.Show<GuildMemberHonorObj>(members.Length, (row, i) => row.SetData(members[i]));
    }
}
