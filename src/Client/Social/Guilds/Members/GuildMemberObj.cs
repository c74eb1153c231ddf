/*
 * Fills one row of the member list and decides whether a click on it opens AlertGuildMemberFunc.
 * GuildMemberPage calls SetData for each row it shows, passing the player's own record as self.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A member's row. The leader can act on all of them, everybody else on their own.</summary>
public sealed class GuildMemberObj : GuildPart
{
    private const string OtherRow = "GUI_Common/Plates/ButtonGuild2";
    private const string OwnRow = "GUI_Common/Plates/ButtonGuild3";

    [Wired(".")] private Button Btn = null!;
    [Wired] private Image Ground = null!;
    [Wired] private MemberLine Line = null!;
    [Wired] private SceneObject ActMark = null!;

    /// <summary>The player's own row stands out.</summary>
    public static Sprite? GroundOf(GuildMemberData member) => Asset.Load<Sprite>(member.CharacterId == Character.Id ? OwnRow : OtherRow);

    public void SetData(GuildData? guild, GuildMemberData? member, GuildMemberData? self)
    {
        if (guild == null || member == null)
        {
            EngineLog.Warning(guild == null ? "guild data is null" : "guild member data is null");
            return;
        }

        var isOwn = member.CharacterId == Character.Id;
        Line.SetData(member);
        Ground.Sprite = GroundOf(member);
        // Without a record of the player in this guild, self is null and no row can be acted on,
        // as when looking at another guild.
        ActMark.Active = self != null && (isOwn || self.IsLeader());
        // The null clears the handler of an earlier fill, so a row without the mark doesn't open
        // the popup.
        Btn.Clicked = ActMark.Active ? () => AlertGuildMemberFunc.Open(guild, member, self) : null;
    }
}
