using GameCore.GuildsGameCore;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;

namespace PracticeServer.Modules.Guilds;

/// <summary>Guilds: founding and finding them, their members, texts and message board. Wars and requests for fragments are not held here.</summary>
public partial class GuildModule(GameSettingContext settings, PlayerBook players, GuildBook guilds) : Module
{
    private const int MaxPosts = 200;

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
        [new M2C_GuildAction { GuildActionS = [GetOwn(player)] }];

    public M2C_GuildAction Command(C2M_GuildCmd request, Player player) =>
        new() { GuildActionS = [.. (request.GuildCmdS ?? []).Select(command => Run(command, player))] };

    private GuildAction Run(GuildCmd command, Player player)
    {
        var guild = guilds.Find(command.GID);
        return (GuildCmd.CmdType)command.cmdType switch
        {
            GuildCmd.CmdType.CreateGuild => Create(command, player),
            GuildCmd.CmdType.GetGuildList => List(player, guilds.All.Where(other => other.Name.Contains(command.StringVal ?? "", StringComparison.OrdinalIgnoreCase)), ActType.GetGuildList),
            GuildCmd.CmdType.GetGuildListByTargetCharacterId =>
                List(player, guilds.All.Where(other => GuildBook.GetMembers(other).Any(member => command.TarGuids2?.Contains(member.CharacterId) == true)), ActType.GetGuildListByTargetCharacterId),
            GuildCmd.CmdType.GetSelfGuild => GetOwn(player),
            GuildCmd.CmdType.GetGuildInfo => List(player, guild == null ? [] : [guild], ActType.GetGuildInfo),
            GuildCmd.CmdType.WantJoinGuild => Apply(guild, player),
            GuildCmd.CmdType.CancelJoinGuild => CancelApplication(guild, player),
            GuildCmd.CmdType.AgreeJoinGuild => Accept(guild, player, command.TarGuids1 ?? []),
            GuildCmd.CmdType.RejectJoinGuild => Reject(guild, player, command.TarGuids1 ?? []),
            GuildCmd.CmdType.KickGuildMember => Kick(guild, player, command.TarGuids1?.FirstOrDefault() ?? default),
            GuildCmd.CmdType.TransLeader => HandOver(guild, player, command.TarGuids1?.FirstOrDefault() ?? default),
            GuildCmd.CmdType.SetMemberType => SetRank(guild, player, command.TarGuids1?.FirstOrDefault() ?? default, (MemberType)command.TarType),
            GuildCmd.CmdType.ExitGuild => Exit(guild, player),
            GuildCmd.CmdType.SetGuildFlag => SetFlag(guild, player, command.UintTarVal1),
            GuildCmd.CmdType.EditAnnounce => EditAnnounce(guild, player, command.StringVal ?? ""),
            GuildCmd.CmdType.EditRecruit => EditRecruit(guild, player, command.StringVal ?? ""),
            GuildCmd.CmdType.CreateMsgMaster => Post(guild, player, command),
            GuildCmd.CmdType.GetMsgMaster => GetPosts(player, command.TimeVal),
            GuildCmd.CmdType.ReadMsg => ReadPosts(guild, player),
            _ => new GuildAction(),
        };
    }

    private GuildAction Create(GuildCmd command, Player player)
    {
        var name = (command.StringVal ?? "").Trim();
        settings.TryGetSysVal(SysValSetting.ID.GuildCreateOpenLevel, out int level);
        settings.TryGetSysVal(SysValSetting.ID.GuildCreateMoney, out int money);
        if (name.Length == 0)
            return Answer(ActType.CreateGuild_NameEmpty);
        if (name.Length > GuildDefine.MAX_GUILD_NAME_CHAR || IsIllegal(name))
            return Answer(ActType.CreateGuild_NameIllegal);
        if (command.StringVal3?.Length > GuildDefine.MAX_GUILD_RECRUIT_CHAR || IsIllegal(command.StringVal3 ?? ""))
            return Answer(ActType.CreateGuild_RecruitIllegal);
        if (player.Character.Level < level)
            return Answer(ActType.CreateGuild_LevelError);
        if (player.Character.GID != null)
            return Answer(ActType.CreateGuild_HaveGuild);
        if (guilds.All.Any(other => other.Name.Equals(name, StringComparison.OrdinalIgnoreCase)))
            return Answer(ActType.CreateGuild_NameRepeat);
        if (!player.Purse.HasMoney(money))
            return Answer(ActType.CreateGuild_PlayerNoMoney);
        player.Purse.TakeMoney(money);
        player.Changes.Character = true;
        return Answer(ActType.CreateGuild_Success, guilds.Found(player, name, command.StringVal3 ?? "", command.Val, player.Now), player);
    }

    private GuildAction GetOwn(Player player) => new()
    {
        m_ActType = ActType.GetSelfGuild,
        GuildDataS = [.. guilds.All.Where(guild => GuildBook.FindMember(guild, player.Id) != null).Select(guild => guilds.View(guild, player))],
    };

    private GuildAction List(Player player, IEnumerable<GuildData> found, ActType type)
    {
        GuildData[] views = [.. found.Select(guild => guilds.View(guild, player))];
        return views.Length == 0 && type == ActType.GetGuildList
            ? Answer(ActType.NOT_SEARCHED_ANY_GUILD)
            : new() { m_ActType = type, GuildDataS = views, Page = 1, MaxPage = 1 };
    }

    private bool IsIllegal(string text) => settings.IsReservedWord(text) || settings.IsFilterWord(text);

    private static GuildAction Answer(ActType type) => new() { m_ActType = type };

    private GuildAction Answer(ActType type, GuildData guild, Player player) =>
        new() { m_ActType = type, GID = guild.GID, CharacterId = player.Id, GuildDataS = [guilds.View(guild, player)] };

    /// <summary>Answers a change, and shows the guild as it is now to its other members.</summary>
    private GuildAction Announce(ActType type, GuildData guild, Player player)
    {
        foreach (var member in GuildBook.GetMembers(guild).Select(member => players.Find(member.CharacterId)).OfType<Player>().Where(member => member != player))
            Tell(player, member, Answer(ActType.UpdateGuild, guild, member));
        return Answer(type, guild, player);
    }

    private static void Tell(Player player, Player receiver, GuildAction action) =>
        player.Changes.Pushes.Add((receiver, new M2C_GuildAction { GuildActionS = [action] }));

    private static bool Has(GuildData guild, Player player, GuildData.AUTHOR_FLAG right) =>
        GuildBook.FindMember(guild, player.Id) is { } self && guild.hasAuthor(self.memberType, right);

    private static bool IsMember(GuildData guild, Player player) =>
        GuildBook.FindMember(guild, player.Id) is { } self && self.memberType != MemberType.Joiner;
}
