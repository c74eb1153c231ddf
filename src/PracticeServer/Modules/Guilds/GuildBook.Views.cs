/*
 * Builds the copies of a guild that are shown to players. View starts from ViewFromOutside and
 * adds more for an applicant, and most for a member. The private Refresh methods bring names,
 * levels and war figures up to date from the players themselves.
 */
using GameCore.GuildsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Guilds;

// What each player sees of a guild, with its people as they are now.
public sealed partial class GuildBook
{
    /// <summary>For members and applicants it is their own guild; only members see board, requests and other applicants.</summary>
    public GuildData View(GuildData guild, Player viewer)
    {
        var view = ViewFromOutside(guild);
        if (FindMember(guild, viewer.Id) is not { } self)
            return view;
        view.IsPlayerMember = true;
        if (self.memberType != MemberType.Joiner)
        {
            view.pAnnounce = guild.pAnnounce;
            view.GuildMembers = [.. view.GuildMembers, .. GetApplicants(guild).Select(ShowToOthers)];
            view.GuildMsgMasters = [.. guild.GuildMsgMasters.TakeLast(GuildDefine.OnceShowMsgCount)];
            // Requests of people who have left are filtered out, since Refresh must find the asker
            // in the guild. Names are current here because ViewFromOutside has already refreshed
            // the members.
            view.GuildRequests = [.. guild.GuildRequests.Where(request => IsMember(guild, request.CharacterId)).Select(request => Refresh(request, guild))];
        }
        // Puts in the viewer's own record with the launched heroes and monsters that ShowToOthers
        // blanks.
        view.UpdateGuildMember([Refresh(self)]);
        return view;
    }

    public GuildData ViewFromOutside(GuildData guild)
    {
        GuildMemberData[] members = [.. GetMembers(guild).Select(ShowToOthers)];
        return new GuildData(guild)
        {
            Author = GuildRights.Author,
            pAnnounce = "",
            Leader = Array.Find(members, member => member.memberType == MemberType.Leader),
            GuildMembers = members,
            MemberCnt = members.Length,
            MaxMemberCnt = MaxMembers,
        };
    }

    /// <summary>A member's own record.</summary>
    public GuildMemberData ViewSelf(GuildData guild, Player member) => Refresh(FindMember(guild, member.Id)!);

    /// <summary>
    /// Blanks a copy, so the stored record keeps its launched heroes and monsters.
    /// </summary>
    private GuildMemberData ShowToOthers(GuildMemberData member) => new(Refresh(member)) { WarLaunchedHero = "", WarLaunchedMonster = "" };

    /// <summary>
    /// Writes into the record it is given and returns that same one. If the player isn't found, the
    /// old values stay; without a fighter, an empty WarFighter is written and not saved.
    /// </summary>
    private GuildMemberData Refresh(GuildMemberData member)
    {
        if (players.Find(member.CharacterId) is not { } player)
            return member;
        member.Name = player.Character.Name;
        member.Level = player.Character.Level;
        member.LoginTime = player.Character.LoginTime.Ticks;
        // Offline shows as a logout one tick after the login, online as 0.
        member.LogoutTime = players.GetConnection(player) == null ? member.LoginTime + 1 : 0;
        member.mainHeroSettingId = player.Character.SetHeroSettingId;
        member.TotalPower = player.GetTotalPower(settings);
        (players.Shared.War.Fighters.GetValueOrDefault(player.Id) ?? new()).WriteTo(member);
        return member;
    }

    private static GuildRequestData Refresh(GuildRequestData request, GuildData guild)
    {
        var asker = FindMember(guild, request.CharacterId)!;
        return new(request) { Name = asker.Name, Level = asker.Level, MemberType = asker.m_MemberType, MainHero = asker.mainHeroSettingId };
    }
}
