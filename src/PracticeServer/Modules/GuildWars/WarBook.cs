using GameCore.GuildsGameCore;
using GameCore.MapGameCore;
using PracticeServer.Modules.Guilds;
using PracticeServer.Players;

namespace PracticeServer.Modules.GuildWars;

/// <summary>The war of each month: when it runs, who has won what in it, and where the guilds stand.</summary>
public sealed partial class WarBook(GameSettingContext settings, PlayerBook players, GuildBook guilds, GuildNews news)
{
    private WarRecord War => players.Shared.War;

    private uint DailyTickets => settings.TryGetSysVal(SysValSetting.ID.GuildWarDailyLaunchCount, out uint count) ? count : 0;

    public bool IsOpen(DateTime now) => settings.GetWarDates(now) is var (start, close) && now >= start && now < close;

    public bool IsWarStage(StageSetting stage) => settings.StageAreas.Find(stage.StageAreaId)?.AreaType == AreaType.GuildWar;

    /// <summary>Moves the war on to the moment of the player's request, and gives the player's part in it.</summary>
    public WarFighter Update(Player player)
    {
        Settle(player.Now);
        if (IsOpen(player.Now) && settings.GetWarDates(player.Now) is var (start, close))
        {
            if (start != War.Start)
                Begin(start);
            War.Close = close;
            LetFolkFight(player.Now);
        }
        var fighter = GetFighter(player.Id);
        var nextReset = Settings.GetNextDailyRefreshTime(player.Now, settings.DefaultRefreshTime);
        // A clock that was ahead has named a later one.
        if (fighter.NextReset != nextReset)
        {
            fighter.Tickets = DailyTickets;
            (fighter.Heros, fighter.Monsters) = ([], []);
            fighter.NextReset = nextReset;
        }
        return fighter;
    }

    /// <summary>A new day may have brought all of them back already.</summary>
    public void ReturnTicket(Player player)
    {
        var fighter = Update(player);
        fighter.Tickets = Math.Min(fighter.Tickets + 1, DailyTickets);
    }

    public void AddHonor(GuildData guild, Guid characterId, uint stageId, ulong honor)
    {
        GetFighter(characterId).Honor += honor;
        guild.UpdateGuildWarStage([new() { Gid = guild.GID, StageId = stageId, Honor = (guild.FindWarStage(stageId)?.Honor ?? 0) + honor }]);
    }

    /// <summary>The guild as a member sees it, with its standing.</summary>
    public GuildAction Show(GuildAction.ActType type, GuildData guild, Player viewer)
    {
        var action = news.Show(type, guild, viewer);
        var standing = GetRanking().First(entry => entry.GID == guild.GID);
        standing.guildData = guilds.ViewFromOutside(guild);
        action.GuildWarDatas = [standing];
        return action;
    }

    public void TellMembers(Player sender, GuildData guild) => news.TellMembers(sender, guild, null, viewer => Show(GuildAction.ActType.Query, guild, viewer));

    /// <summary>All guilds, the best first, each with no more than its name and size. Without honor there is no place.</summary>
    public GuildWarData[] GetRanking()
    {
        var real = guilds.All.Select(guild => Enter(
            guild.GID, guild.Name, GuildBook.GetMembers(guild).Length, guild.GuildWarStages.Aggregate(0ul, (sum, stage) => sum + stage.Honor), GuildWarData.DataType.Player));
        GuildWarData[] ranking = [.. real.Concat(GetFarGuilds()).OrderByDescending(entry => entry.TotalHonor)];
        foreach (var (place, entry) in ranking.Index().Where(pair => pair.Item.TotalHonor > 0))
            entry.totalRank = place + 1;
        return ranking;
    }

    private GuildWarData Enter(Guid id, string name, int members, ulong honor, GuildWarData.DataType type) => new()
    {
        GID = id,
        dataType = (byte)type,
        TotalHonor = honor,
        guildData = new() { GID = id, Name = name, MemberCnt = members, MaxMemberCnt = guilds.MaxMembers },
    };

    private WarFighter GetFighter(Guid characterId) => War.Fighters.GetValueOrDefault(characterId) ?? (War.Fighters[characterId] = new());

    /// <summary>Those who have fought share in their guild's place.</summary>
    private void Settle(DateTime now)
    {
        if (War.IsSettled || War.Days == 0 || now < War.Close)
            return;
        LetFolkFight(War.Close.AddTicks(-1));
        War.IsSettled = true;
        foreach (var entry in GetRanking().Where(entry => entry is { totalRank: > 0, dataType: (byte)GuildWarData.DataType.Player }))
        {
            var members = guilds.GetPlayers(GuildBook.GetMembers(guilds.Find(entry.GID)!));
            foreach (var member in members.Where(member => GetFighter(member.Id).Honor > 0 && !Residents.IsResident(member.AccountName)))
                War.Prizes[member.Id] = entry.totalRank;
        }
    }

    private void Begin(DateTime start)
    {
        players.Shared.War = new() { Start = start, Prizes = War.Prizes };
        foreach (var guild in guilds.All)
            guild.GuildWarStages = [];
    }
}
