using GameCore.PvpGameCore;
using Norv.Utilities;
using PracticeServer.Players;

namespace PracticeServer.Modules.Pvp;

/// <summary>The monster arena: who stands where, who meets whom, and what a fight changes.</summary>
public sealed partial class Arena(GameSettingContext settings, PlayerBook players, RandomSource random)
{
    /// <summary>An opponent is drawn from so many who stand nearest.</summary>
    private const int Choice = 4;

    /// <summary>The player's record as it is now. A day brings new tickets, and new win points to earn; so does the end of a clock that was ahead.</summary>
    public MonsterPvpPlayerData GetRecord(Player player, DateTime now)
    {
        var record = Refresh(player);
        var nextReset = Settings.GetNextDailyRefreshTime(now, settings.DefaultRefreshTime);
        if (record.NextResetTime != nextReset)
        {
            record.NextResetTime = nextReset;
            (record.TicketCnt, record.RefreshCnt, record.WinPoint) = (Math.Max(record.TicketCnt, PvpDefine.MaxPvpTicketCnt), PvpDefine.MaxPvpRefreshCount, 0);
        }
        var ranking = GetRanking();
        record.Opponents = [.. ranking.Where(other => IsOpponent(player, other.Id)).Select(ToOpponent)];
        return record;
    }

    /// <summary>All who have a defence, best first, each with a place of their own. Among equals the older player leads.</summary>
    public List<Player> GetRanking()
    {
        var ranking = players.All.Where(player => Refresh(player).HasDefence())
            .OrderByDescending(HonorOf).ThenBy(player => player.Character.CreateTime).ThenBy(player => player.Id).ToList();
        foreach (var player in players.All)
            player.Pvp.Rank = 0;
        foreach (var (place, player) in ranking.Index())
            player.Pvp.Rank = place + 1;
        return ranking;
    }

    /// <summary>One who is harder, one who is easier and one who is equal, as far as there are such.</summary>
    public void DrawOpponents(Player player)
    {
        var own = HonorOf(player);
        var others = GetRanking().Where(other => other != player).OrderBy(other => Math.Abs(HonorOf(other) - own)).ToList();
        List<Player> drawn = [];
        Draw(other => HonorOf(other) - own >= MonsterPvpExtension.EqualRange);
        Draw(other => own - HonorOf(other) >= MonsterPvpExtension.EqualRange);
        while (drawn.Count < PvpDefine.MonsterPvpMaxOpponentCount && others.Count > 0)
            Draw(_ => true);
        player.Pvp.Opponents = [.. drawn.Select(ToOpponent)];

        void Draw(Func<Player, bool> fits)
        {
            if (others.Where(fits).Take(Choice).MinBy(_ => random.Next()) is not { } opponent)
                return;
            others.Remove(opponent);
            drawn.Add(opponent);
        }
    }

    public static bool IsOpponent(Player player, Guid otherId) => (player.Pvp.Opponents ?? []).Any(opponent => opponent.CharacterId == otherId);

    /// <summary>What others may know of a player: neither the opponents nor the attackers.</summary>
    public static MonsterPvpPlayerData Publish(Player player) => new(player.Pvp)
    {
        Rank = player.Pvp.Rank, Name = player.Pvp.Name, Desc = player.Pvp.Desc, MainHeroId = player.Pvp.MainHeroId,
        PartyDatas = player.Pvp.DefPartyDatas, Opponents = null,
    };

    private long HonorOf(Player player) => settings.CalcTotalHonor(player.Pvp);

    /// <summary>Takes over what has changed outside the arena. Monsters that the player has parted with leave their parties.</summary>
    private static MonsterPvpPlayerData Refresh(Player player)
    {
        var record = player.Pvp;
        (record.CharacterId, record.Name, record.Desc, record.MainHeroId) = (player.Id, player.Character.Name, player.Character.Description, player.Character.SetHeroSettingId);
        foreach (var member in record.PartyDatas ?? [])
            member.MonsterData = player.Monsters.TryGet(member.MonsterId, out var monster) ? monster : null;
        record.PartyDatas = [.. (record.PartyDatas ?? []).Where(member => member.MonsterData != null)];
        return record;
    }

    private static OpponentData ToOpponent(Player player) => new()
    {
        CharacterId = player.Id,
        CharacterName = player.Character.Name,
        CharacterLv = player.Character.Level,
        Hierarchy = player.Pvp.Hierarchy,
        SubHierarchy = player.Pvp.SubHierarchy,
        Honor = player.Pvp.Honor,
        Rank = player.Pvp.Rank,
        MainHeroId = player.Pvp.MainHeroId,
        DefWinCnt = player.Pvp.DefWinCnt,
        DefCnt = player.Pvp.DefCnt,
        PartyDatas = player.Pvp.DefPartyDatas,
    };
}
