using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Pvp;

/// <summary>The windows of the monster arena. Its fights are battles like any other.</summary>
public class PvpModule(GameSettingContext settings, Arena arena) : Module
{
    private const int RankingPage = 20;
    private const int RanksAround = 5;

    public M2C_GetMonsterPvpInfo GetInfo(C2M_GetMonsterPvpInfo request, Player player)
    {
        if (arena.GetRecord(player, player.Now).Opponents is not { Length: > 0 })
            arena.DrawOpponents(player, player.Now);
        return new() { result = (byte)M2C_GetMonsterPvpInfo.Result.Success, MonsterPvpPlayer = player.Pvp };
    }

    public M2C_RefreshPvpOpponent Refresh(C2M_RefreshPvpOpponent request, Player player)
    {
        var record = arena.GetRecord(player, player.Now);
        if (record.RefreshCnt == 0)
            return new() { result = (byte)M2C_RefreshPvpOpponent.Result.RefreshCntNotEnough };
        record.RefreshCnt--;
        arena.DrawOpponents(player, player.Now);
        return new() { result = (byte)M2C_RefreshPvpOpponent.Result.Success, MonsterPvpPlayer = record };
    }

    public M2C_EditMonsterPvpParty EditParty(C2M_EditMonsterPvpParty request, Player player)
    {
        var members = request.PvpPartyDatas ?? [];
        var result = Check(members, (PartyType)request.PartyType, player);
        if (result != M2C_EditMonsterPvpParty.Result.Success)
            return new() { result = (byte)result };
        var record = arena.GetRecord(player, player.Now);
        record.PartyDatas =
        [
            .. record.PartyDatas!.Where(member => member.cPartyType != request.PartyType),
            .. members.Select(member => new MonsterPvpPartyData(
                player.Id, member.MonsterId, request.PartyType, member.PosX, member.PosY, member.ActionOrder, null)),
        ];
        return new() { result = (byte)result, UpdatePvpPlayerData = arena.GetRecord(player, player.Now) };
    }

    public M2C_GetMonsterPvpRanking GetRanking(C2M_GetMonsterPvpRanking request, Player player) =>
        new() { monsterPvpPlayers = [.. arena.GetRanking(player.Now).Where(record => record.Rank >= Math.Max(request.Ranking, 1)).Take(RankingPage)] };

    public M2C_GetMyMonsterPvpRanking GetMyRanking(C2M_GetMyMonsterPvpRanking request, Player player)
    {
        var rank = arena.GetRecord(player, player.Now).Rank;
        return new() { monsterPvpPlayers = [.. arena.GetRanking(player.Now).Where(record => Math.Abs(record.Rank - rank) <= RanksAround)] };
    }

    public M2C_GetMonsterPvpResult GetResults(C2M_GetMonsterPvpResult request, Player player) =>
        new() { monsterPvpResults = [.. player.PvpResults.Where(result => result.time > request.time)] };

    /// <summary>No season has ended here yet.</summary>
    public M2C_GetMonsterPvpTopThree GetTopThree(C2M_GetMonsterPvpTopThree request, Player player) => new() { pvpTopThrees = [] };

    /// <summary>This server pays by honor alone.</summary>
    public M2C_ReceiveAllKillReward GetKillRewards(C2M_ReceiveAllKillReward request, Player player) =>
        new() { result = (byte)M2C_ReceiveAllKillReward.Result.NotHaveAnyCanReceive };

    private M2C_EditMonsterPvpParty.Result Check(MonsterPvpPartyData[] members, PartyType type, Player player)
    {
        if (!Enum.IsDefined(type))
            return M2C_EditMonsterPvpParty.Result.DataPartyTypeError;
        if (members.Length is 0 or > PvpDefine.MaxMonsterPvpPartyCount)
            return M2C_EditMonsterPvpParty.Result.PartyCountError;
        if (members.DistinctBy(member => member.MonsterId).Count() != members.Length)
            return M2C_EditMonsterPvpParty.Result.MonsterReUse;
        foreach (var member in members)
        {
            if (!player.Monsters.TryGet(member.MonsterId, out var monster))
                return M2C_EditMonsterPvpParty.Result.MonsterDataNotExist;
            if (monster.GetSetting(settings) == null)
                return M2C_EditMonsterPvpParty.Result.XmlMonsterNotExist;
        }
        return M2C_EditMonsterPvpParty.Result.Success;
    }
}
