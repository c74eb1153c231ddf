using GameCore.PvpGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Pvp;

/// <summary>The windows of the monster arena. Its fights are battles like any other.</summary>
public class PvpModule(Arena arena, ArenaPrizes prizes, ArenaSeasons seasons, ArenaRivals rivals) : Module
{
    private const int RankingPage = 20;
    private const int RanksAround = 5;

    public override void BeginDay(Player player) => prizes.SendMails(player, isNewDay: true);

    public override void SignIn(Player player)
    {
        prizes.SendMails(player, isNewDay: false);
        rivals.Visit(player);
    }

    public M2C_GetMonsterPvpInfo GetInfo(C2M_GetMonsterPvpInfo request, Player player)
    {
        // Going back from the board sends nothing but this.
        if (player.Battle is { IsOpenArenaFight: true })
            player.Battle = null;
        rivals.MoveIn(player.Now);
        seasons.Close(player.Now);
        if (arena.GetRecord(player, player.Now).Opponents!.Length < PvpDefine.MonsterPvpMaxOpponentCount)
            arena.DrawOpponents(player);
        return new() { result = (byte)M2C_GetMonsterPvpInfo.Result.Success, MonsterPvpPlayer = arena.GetRecord(player, player.Now) };
    }

    public M2C_RefreshPvpOpponent Refresh(C2M_RefreshPvpOpponent request, Player player)
    {
        var record = arena.GetRecord(player, player.Now);
        if (record.RefreshCnt == 0)
            return new() { result = (byte)M2C_RefreshPvpOpponent.Result.RefreshCntNotEnough };
        record.RefreshCnt--;
        arena.DrawOpponents(player);
        return new() { result = (byte)M2C_RefreshPvpOpponent.Result.Success, MonsterPvpPlayer = record };
    }

    /// <summary>Only says whether there is a ticket; the battle itself takes it.</summary>
    public M2C_PvpGoBattleCost CheckCost(C2M_PvpGoBattleCost request, Player player)
    {
        var record = arena.GetRecord(player, player.Now);
        return new() { result = (byte)(record.TicketCnt > 0 ? M2C_PvpGoBattleCost.Result.Success : M2C_PvpGoBattleCost.Result.RefreshCntNotEnough), MonsterPvpPlayer = record };
    }

    public M2C_EditMonsterPvpParty EditParty(C2M_EditMonsterPvpParty request, Player player)
    {
        var result = arena.SetParty(player, (PartyType)request.PartyType, request.PvpPartyDatas ?? []);
        if (result != M2C_EditMonsterPvpParty.Result.Success)
            return new() { result = (byte)result };
        rivals.Visit(player);
        return new() { result = (byte)result, UpdatePvpPlayerData = arena.GetRecord(player, player.Now) };
    }

    /// <summary>1 asks for the first page; any other place is the last one that the client has.</summary>
    public M2C_GetMonsterPvpRanking GetRanking(C2M_GetMonsterPvpRanking request, Player player) =>
        new() { monsterPvpPlayers = [.. arena.GetRanking().Skip(request.Ranking > 1 ? request.Ranking : 0).Take(RankingPage).Select(Arena.Publish)] };

    /// <summary>Who has no place yet stands below the last.</summary>
    public M2C_GetMyMonsterPvpRanking GetMyRanking(C2M_GetMyMonsterPvpRanking request, Player player)
    {
        var ranking = arena.GetRanking().Union([player]).ToList();
        var own = ranking.IndexOf(player);
        return new() { monsterPvpPlayers = [.. ranking.Where((_, place) => Math.Abs(place - own) <= RanksAround).Select(Arena.Publish)] };
    }

    /// <summary>A mere date asks for the whole log; a moment is that of the latest fight that the client has.</summary>
    public M2C_GetMonsterPvpResult GetResults(C2M_GetMonsterPvpResult request, Player player) =>
        new() { monsterPvpResults = [.. player.PvpResults.Where(result => request.time == request.time.Date || result.time > request.time)] };

    public M2C_GetMonsterPvpTopThree GetTopThree(C2M_GetMonsterPvpTopThree request, Player player) => new() { pvpTopThrees = seasons.Close(player.Now) };

    /// <summary>Each fight pays these by itself, so there is seldom anything left.</summary>
    public M2C_ReceiveAllKillReward GetKillRewards(C2M_ReceiveAllKillReward request, Player player) => prizes.PayKills(player).Length == 0
        ? new() { result = (byte)M2C_ReceiveAllKillReward.Result.NotHaveAnyCanReceive }
        : new() { result = (byte)M2C_ReceiveAllKillReward.Result.Success, UpdatePvpPlayerData = arena.GetRecord(player, player.Now) };
}
