using Assets.Modules.Guilds;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>What the player's own honor earns, and which of it is reached. The server notes that the player has looked.</summary>
[Window("GUI/GuildWar/PersonHonorRewardWnd")]
public sealed class PersonHonorRewardWnd : WarListWnd
{
    [Wired] private Text PersonHonor = null!;

    public void SetData(GuildMemberData guildMember)
    {
        Service<GuildManager>().SendGuildCmd(new GuildCmd(GuildCmd.CmdType.LookGuildWarHonor, guildMember.GID));
        PersonHonor.Content = $"{guildMember.WarHonor}";
        WarHonorRewardSetting[] rewards = [.. Settings.WarHonorRewards.OrderBy(row => row.Honor)];
        ScrollView.Show<PersonHonorRewardObj>(rewards.Length, (row, i) => row.SetData(guildMember, rewards[i]));
    }
}
