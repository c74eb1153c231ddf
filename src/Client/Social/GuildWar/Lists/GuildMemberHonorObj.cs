/*
 * Fills one member's row in a guild's honor list, purely from the member passed in. It keeps no
 * state, so SetData can refill a row.
 */
using GameCore.GuildsGameCore;
using Vyr.Engine;

namespace GuildSpace;

/// <summary>A member's honor in the war.</summary>
public sealed class GuildMemberHonorObj : Component
{
    [Wired] private Image Ground = null!;
    [Wired] private MemberPic Head = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Honor = null!;

    public void SetData(GuildMemberData member)
    {
        Name.Content = member.Name;
        Honor.Content = $"{member.WarHonor}";
        Head.SetData(member);
        Ground.Sprite = GuildMemberObj.GroundOf(member);
    }
}
