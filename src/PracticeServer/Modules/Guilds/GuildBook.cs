using GameCore.GuildsGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Guilds;

/// <summary>All guilds, who is in them, and what stands on their boards.</summary>
public sealed partial class GuildBook(GameSettingContext settings, PlayerBook players)
{
    private const int DefaultMaxMembers = 30;
    private const int MaxPosts = 200;

    public IReadOnlyList<GuildData> All => players.Shared.Guilds;

    public int MaxMembers => settings.TryGetSysVal(SysValSetting.ID.MaxGuildMemberBaseCnt, out int count) && count > 0 ? count : DefaultMaxMembers;

    public GuildData? Find(Guid id) => All.FirstOrDefault(guild => guild.GID == id);

    /// <summary>The guild that the player is a member of.</summary>
    public GuildData? FindOwn(Player player) => player.Character.GID is { } id ? Find(id) : null;

    /// <summary>The guild that the player is a member of, or has applied to.</summary>
    public GuildData? FindChosen(Player player) => FindOwn(player) ?? All.FirstOrDefault(guild => FindMember(guild, player.Id) != null);

    public bool IsTaken(string name) => All.Any(guild => NameText.IsSame(guild.Name, name));

    /// <summary>Whether others may be shown a text. The limits also keep a guild small enough for one message, and a post in its row.</summary>
    public bool IsFit(string text, int maxLength) => text.Length <= maxLength && !text.Any(char.IsControl) && !settings.IsFilterWord(text);

    public bool IsFitName(string name) => IsFit(name, GuildDefine.MAX_GUILD_NAME_CHAR) && !settings.IsReservedWord(name);

    public bool IsFull(GuildData guild) => GetMembers(guild).Length >= MaxMembers;

    public GuildData Found(Player leader, string name, string recruit, bool freeJoin, DateTime now)
    {
        var guild = new GuildData
        {
            GID = Guid.NewGuid(),
            Name = name,
            Recruit = recruit,
            pAnnounce = "Welcome to the guild!",
            Flag = freeJoin ? (uint)GuildData.GUILD_FLAG.FREE_JOIN : 0,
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
        player.Changes.Character = true;
        // Who has found a guild needs no other.
        foreach (var other in All.Where(other => other != guild))
            other.DeleteGuildMember([player.Id]);
    }

    /// <summary>A guild without members is gone. A request stays unseen until its time is up, so that coming back allows no second one.</summary>
    public void Leave(GuildData guild, Player player)
    {
        guild.DeleteGuildMember([player.Id]);
        if (player.Character.GID == guild.GID)
            (player.Character.GID, player.Changes.Character) = (null, true);
        if (GetMembers(guild).Length == 0)
            players.Shared.Guilds = [.. players.Shared.Guilds.Where(other => other != guild)];
    }

    public static GuildMsgMasterData Post(GuildData guild, Player author, GuildMsgMasterData.MsgType type, string text, DateTime now)
    {
        // Older posts are asked for by their time, so no two may share one.
        guild.LastMasterMsg = Math.Max(now.Ticks, guild.LastMasterMsg + 1);
        var post = new GuildMsgMasterData
        {
            MID = Guid.NewGuid(),
            GID = guild.GID,
            CharacterId = author.Id,
            Level = author.Character.Level,
            m_MsgType = (byte)type,
            CreateTime = new(guild.LastMasterMsg),
            Msg = text,
            Name = author.Character.Name,
            memberType = FindMember(guild, author.Id)!.m_MemberType,
            mainHeroSettingId = author.Character.SetHeroSettingId,
        };
        guild.GuildMsgMasters = [.. guild.GuildMsgMasters.TakeLast(MaxPosts - 1), post];
        return post;
    }

    public static bool IsFreeToJoin(GuildData guild) => GuildData.hasFlag(guild.Flag, (uint)GuildData.GUILD_FLAG.FREE_JOIN);

    public static GuildMemberData[] GetMembers(GuildData guild) => Array.FindAll(guild.GuildMembers, member => member.memberType != MemberType.Joiner);

    public static GuildMemberData[] GetApplicants(GuildData guild) => Array.FindAll(guild.GuildMembers, member => member.memberType == MemberType.Joiner);

    /// <summary>A member or an applicant.</summary>
    public static GuildMemberData? FindMember(GuildData guild, Guid characterId) => Array.Find(guild.GuildMembers, member => member.CharacterId == characterId);

    public static bool IsMember(GuildData guild, Guid characterId) => FindMember(guild, characterId) is { memberType: not MemberType.Joiner };

    public Player[] GetPlayers(IEnumerable<GuildMemberData> members) => [.. members.Select(member => players.Find(member.CharacterId)).OfType<Player>()];
}
