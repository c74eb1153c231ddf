/*
 * Takes the guild commands of a client and gives back one action for each. Command passes them to
 * Run, which finds the guild, lets GuildRights refuse, and hands over to the method for that type.
 * Those methods change guilds through GuildBook and word their answers with GuildNews or the bare
 * Answer. Sign-in and review give the made-up people of GuildFolk their turn, as they act only
 * within a player's requests.
 */
using GameCore.GuildsGameCore;
using PracticeServer.Modules.GuildWars;
using PracticeServer.Players;
using static GameCore.GuildsGameCore.GuildAction;
using CmdType = GameCore.GuildsGameCore.GuildCmd.CmdType;

namespace PracticeServer.Modules.Guilds;

/// <summary>Guilds: founding and finding them, their members, texts, message board and requests for fragments.</summary>
public partial class GuildModule(
    GameSettingContext settings, PlayerBook players, GuildBook guilds, GuildNews news, FragmentRequests requests, GuildFolk folk, WarBook war) : Module
{
    /// <summary>Windows send one at a time. Thousands would hold up everybody, for an answer that fits no frame.</summary>
    private const int MaxCommands = 8;

    public override void SignIn(Player player) => folk.KeepComing(player.Now);

    /// <summary>
    /// Nothing runs on a timer: Act compares times with player.Now, so what fell due while nobody
    /// played is done at the next call.
    /// </summary>
    public override void Review(Player player) => folk.Act(player);

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_GuildAction { GuildActionS = [GetOwn(player)] }];

    /// <summary>
    /// Of ten commands the first eight are run and the rest get no answer. They run in order, so a
    /// later one sees what an earlier one changed.
    /// </summary>
    public M2C_GuildAction Command(C2M_GuildCmd request, Player player) =>
        new() { GuildActionS = [.. (request.GuildCmdS ?? []).Take(MaxCommands).Select(command => Run(command, player))] };

    private GuildAction Run(GuildCmd command, Player player)
    {
        // The number comes from the client, so it may match no CmdType. Such a command, unless
        // refused, falls through to the empty action at the end of the switch.
        var type = (CmdType)command.cmdType;
        // Who asks for older posts names no guild.
        var guild = type == CmdType.GetMsgMaster ? guilds.FindOwn(player) : guilds.Find(command.GID);
        // Guild may be null here. The calls below with guild! count on this check having refused
        // that, while those that pass plain guild deal with null themselves. A new command must do
        // one or the other.
        if (GuildRights.Check(type, guild, player.Id) is { } refusal)
            return Answer(refusal);
        // No targets become an empty list, from which FirstOrDefault takes Guid.Empty. The methods
        // then look that up like any other id and answer that there is no such member.
        var targets = command.TarGuids1 ?? [];
        var text = command.StringVal ?? "";
        return type switch
        {
            CmdType.CreateGuild => Create(command, player),
            CmdType.GetGuildList => Search(text),
            CmdType.GetGuildListByTargetCharacterId =>
                List(guilds.All.Where(other => (command.TarGuids2 ?? []).Any(id => GuildBook.IsMember(other, id))), ActType.GetGuildListByTargetCharacterId),
            CmdType.GetSelfGuild => GetOwn(player),
            CmdType.GetGuildInfo => List(guild == null ? [] : [guild], ActType.GetGuildInfo),
            CmdType.WantJoinGuild => Apply(guild, player),
            CmdType.CancelJoinGuild => CancelApplication(guild, player),
            CmdType.AgreeJoinGuild => Accept(guild!, player, targets),
            CmdType.RejectJoinGuild => Reject(guild!, player, targets),
            CmdType.KickGuildMember => Kick(guild!, player, targets.FirstOrDefault()),
            CmdType.TransLeader => HandOver(guild!, player, targets.FirstOrDefault()),
            CmdType.SetMemberType => SetRank(guild!, player, targets.FirstOrDefault(), (MemberType)command.TarType),
            CmdType.ExitGuild => Exit(guild!, player),
            CmdType.SetGuildFlag => SetFlag(guild!, player, command.UintTarVal1),
            CmdType.EditAnnounce => EditAnnounce(guild!, player, text),
            CmdType.EditRecruit => EditRecruit(guild!, player, text),
            CmdType.CreateMsgMaster => Post(guild!, player, (GuildMsgMasterData.MsgType)command.TarType, command.StringVal2 ?? ""),
            CmdType.GetMsgMaster => GetPosts(guild!, command.TimeVal),
            CmdType.ReadMsg => ReadPosts(guild!, player),
            CmdType.SendRequest => AskForFragments(guild!, player, (uint)command.IntVal1),
            CmdType.SendRequestItem => GiveFragment(guild!, player, targets.FirstOrDefault(), (uint)command.IntVal1),
            CmdType.GetHelpRequestCharacters => GetGivers(guild!, player),
            CmdType.LookGuildWarHonor => LookAtHonor(guild, player),
            CmdType.GetGuildWarInfo => GetWarInfo(guild, player),
            CmdType.GetWarTargetRankInfo => GetWarRanks(player, command.IntVal1, command.IntVal2),

            // No window sends these: rights stay as they are, and posts are neither deleted nor answered.
            CmdType.SetGuildAuthor => Answer(ActType.SetGuildAuthor_NonModify),
            CmdType.DeleteMsgMaster => Answer(ActType.DeleteMsgMaster_HaveNoAuthor),
            CmdType.CreateMsgSlave => Answer(ActType.CreateMsgSlave_HaveNoAuthor),
            CmdType.DeleteMsgSlave => Answer(ActType.DeleteMsgSlave_HaveNoAuthor),
            _ => new GuildAction(),
        };
    }

    private GuildAction Create(GuildCmd command, Player player)
    {
        // Trimmed before the check for length, so a name of nothing but spaces counts as empty.
        var (name, recruit) = (NameText.Tidy(command.StringVal).Trim(), command.StringVal3 ?? "");
        settings.TryGetSysVal(SysValSetting.ID.GuildCreateOpenLevel, out int level);
        settings.TryGetSysVal(SysValSetting.ID.GuildCreateMoney, out int money);
        if (name.Length == 0)
            return Answer(ActType.CreateGuild_NameEmpty);
        if (!guilds.IsFitName(name))
            return Answer(ActType.CreateGuild_NameIllegal);
        if (!guilds.IsFit(recruit, GuildDefine.MAX_GUILD_RECRUIT_CHAR))
            return Answer(ActType.CreateGuild_RecruitIllegal);
        if (player.Character.Level < level)
            return Answer(ActType.CreateGuild_LevelError);
        // An open application counts as well, so the player has to cancel it before founding a
        // guild.
        if (guilds.FindChosen(player) != null)
            return Answer(ActType.CreateGuild_HaveGuild);
        if (guilds.IsTaken(name))
            return Answer(ActType.CreateGuild_NameRepeat);
        // The last check, with the payment right after it: no refusal can follow once the money is
        // taken.
        if (!player.Purse.HasMoney(money))
            return Answer(ActType.CreateGuild_PlayerNoMoney);
        player.Purse.TakeMoney(money);
        var guild = guilds.Found(player, name, recruit, command.Val, player.Now);
        // Up to two made-up players may join or apply here, so it runs before Show, whose answer
        // then includes them.
        folk.Notice(guild, player);
        return news.Show(ActType.CreateGuild_Success, guild, player);
    }

    /// <summary>
    /// FindChosen also gives a guild the player has merely applied to, so a waiting applicant sees
    /// it here. Without any guild the list is empty, which is no refusal.
    /// </summary>
    private GuildAction GetOwn(Player player) => new()
    {
        m_ActType = ActType.GetSelfGuild,
        GuildDataS = guilds.FindChosen(player) is { } guild ? [guilds.View(guild, player)] : [],
    };

    /// <summary>One page is all there is, so the very name comes first, and then who has room.</summary>
    private GuildAction Search(string name)
    {
        // False sorts before true, so the exact name leads and full guilds go last. For "Tide", a
        // full Tide comes first, then Riptide with room, then a full Tidewatch. The order matters
        // because List cuts off what doesn't fit the page.
        var found = guilds.All.Where(guild => NameText.Tidy(guild.Name).Contains(NameText.Tidy(name), StringComparison.OrdinalIgnoreCase))
            .OrderBy(guild => !NameText.IsSame(guild.Name, name)).ThenBy(guilds.IsFull).ToArray();
        return found.Length == 0 ? Answer(ActType.NOT_SEARCHED_ANY_GUILD) : List(found, ActType.GetGuildList);
    }

    /// <summary>
    /// Callers sort beforehand, as the first guilds are the ones kept. An empty list still answers
    /// with the given type, as for GetGuildInfo with an unknown guild.
    /// </summary>
    private GuildAction List(IEnumerable<GuildData> found, ActType type) =>
        new() { m_ActType = type, GuildDataS = [.. found.Take(GuildDefine.MAX_GUILD_CNT_PER_PAGE).Select(guilds.ViewFromOutside)], Page = 1, MaxPage = 1 };

    /// <summary>
    /// Carries the type and no guild data, which suits refusals; where the window needs the guild's
    /// state too, news.Show is used.
    /// </summary>
    private static GuildAction Answer(ActType type) => new() { m_ActType = type };
}
