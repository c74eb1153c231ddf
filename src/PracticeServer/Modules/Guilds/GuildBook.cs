using GameCore.GuildsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Guilds;

/// <summary>All guilds, and what each player sees of them.</summary>
public sealed class GuildBook(GameSettingContext settings, PlayerBook players)
{
    private const int DefaultMaxMembers = 30;

    public IReadOnlyList<GuildData> All => players.Shared.Guilds;

    public int MaxMembers => settings.TryGetSysVal(SysValSetting.ID.MaxGuildMemberBaseCnt, out int count) && count > 0 ? count : DefaultMaxMembers;

    public GuildData? Find(Guid id) => All.FirstOrDefault(guild => guild.GID == id);

    public GuildData Found(Player leader, string name, string recruit, bool freeJoin, DateTime now)
    {
        var guild = new GuildData
        {
            GID = Guid.NewGuid(),
            Name = name,
            Recruit = recruit,
            Flag = freeJoin ? (uint)GuildData.GUILD_FLAG.FREE_JOIN : 0,
            Author = GuildData.TransAuthor(new Dictionary<byte, uint> { [(byte)MemberType.ViceLeader] = (uint)GuildData.AUTHOR_FLAG.FULL }),
            CreateTime = now,
        };
        players.Shared.Guilds = [.. players.Shared.Guilds, guild];
        Join(guild, leader, MemberType.Leader, now);
        return guild;
    }

    /// <summary>Takes a player in, or notes the application.</summary>
    public void Join(GuildData guild, Player player, MemberType type, DateTime now)
    {
        guild.UpdateGuildMember([new GuildMemberData { CharacterId = player.Id, GID = guild.GID, memberType = type, JoinTime = now.Ticks }]);
        if (type == MemberType.Joiner)
            return;
        player.Character.GID = guild.GID;
        // Who has found a guild needs no other.
        foreach (var other in All.Where(other => other != guild))
            other.DeleteGuildMember([player.Id]);
    }

    /// <summary>A guild without members is gone.</summary>
    public void Leave(GuildData guild, Guid characterId)
    {
        guild.DeleteGuildMember([characterId]);
        if (players.Find(characterId) is { } player && player.Character.GID == guild.GID)
            player.Character.GID = null;
        if (GetMembers(guild).Length == 0)
            players.Shared.Guilds = [.. players.Shared.Guilds.Where(other => other != guild)];
    }

    public static GuildMemberData[] GetMembers(GuildData guild) => Array.FindAll(guild.GuildMembers, member => member.memberType != MemberType.Joiner);

    public static GuildMemberData? FindMember(GuildData guild, Guid characterId) => Array.Find(guild.GuildMembers, member => member.CharacterId == characterId);

    /// <summary>The guild with its members as they are now. Only members see the message board.</summary>
    public GuildData View(GuildData guild, Player viewer)
    {
        foreach (var member in guild.GuildMembers)
            Refresh(member);
        var isMember = FindMember(guild, viewer.Id) is { } self && self.memberType != MemberType.Joiner;
        return new GuildData(guild)
        {
            Leader = Array.Find(guild.GuildMembers, member => member.memberType == MemberType.Leader),
            GuildMsgMasters = isMember ? [.. guild.GuildMsgMasters.TakeLast(GuildDefine.OnceShowMsgCount)] : [],
            IsPlayerMember = isMember,
            MemberCnt = GetMembers(guild).Length,
            MaxMemberCnt = MaxMembers,
        };
    }

    private void Refresh(GuildMemberData member)
    {
        if (players.Find(member.CharacterId) is not { } player)
            return;
        member.Name = player.Character.Name;
        member.Level = player.Character.Level;
        member.LoginTime = player.Character.LoginTime.Ticks;
        member.LogoutTime = players.GetConnection(player) == null ? member.LoginTime + 1 : 0;
        member.mainHeroSettingId = player.Character.SetHeroSettingId;
    }
}
