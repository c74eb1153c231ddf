/*
 * Shows an applicant through MemberLine and passes the click on either button to the caller as a
 * command type, sending nothing itself.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace GuildSpace;

/// <summary>An applicant's row.</summary>
public sealed class JoinerObj : Component
{
    [Wired] private MemberLine Line = null!;
    [Wired] private Button AgreeBtn = null!;
    [Wired] private Button RejectBtn = null!;

    /// <param name="decided">Gets the command that accepts or rejects.</param>
    public void SetData(GuildMemberData joiner, Action<CmdType> decided)
    {
        Line.SetData(joiner);
        // Assigned rather than added, so a row that is filled again decides about its present
        // applicant alone.
        AgreeBtn.Clicked = () => decided(CmdType.AgreeJoinGuild);
        RejectBtn.Clicked = () => decided(CmdType.RejectJoinGuild);
    }
}
