/*
 * Fills the parts that describe a guild to outsiders, for both a row of the guild list and the
 * window for applying.
 */
using GameCore;
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>What a guild shows to those outside: name, leader, invitation and who may join.</summary>
public sealed class GuildSign : GameComponent
{
    private const uint FreeJoinString = 4008;
    private const uint NeedAgreeString = 4009;

    [Wired] private Text GuildName = null!;
    [Wired] private Text LeaderName = null!;
    [Wired] private MemberPic LeaderPic = null!;
    [Wired] private Text Recruit = null!;
    [Wired] private Text JoinType = null!;

    public void SetData(GuildData guild)
    {
        GuildName.Content = guild.Name;
        // A guild without a leader record shows no name.
        LeaderName.Content = guild.Leader?.Name ?? "";
        LeaderPic.SetData(guild.Leader);
        Recruit.Content = guild.Recruit;
        // Text and colour hang on the same test, so they must change together.
        JoinType.Content = Settings.GetString(guild.IsFreeJoin() ? FreeJoinString : NeedAgreeString);
        JoinType.Color = StyleSheet.Current.ColorOf(guild.IsFreeJoin() ? "good" : "link");
    }
}
