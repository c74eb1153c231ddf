using GameCore.BattleGameCore;
using GameCore.PvpGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

public partial class BattleModule
{
    private const int MaxResults = 50;

    private M2C_BattleStart StartArena(C2M_BattleStart request, Player player)
    {
        var reply = new M2C_BattleStart { uStageID = PvpDefine.MonsterPvpStageId, battleType = request.battleType };
        var record = arena.GetRecord(player, player.Now);
        if (players.Find(request.deferCharacterId) is not { } defender || defender == player)
            reply.Result = BattleStartResult.DeferNotFind;
        else if (record.TicketCnt == 0)
            reply.Result = BattleStartResult.PvpTicketFalt;
        if (reply.Result != BattleStartResult.Success)
            return reply;
        record.TicketCnt--;
        reply.AtkerMonsterPvpPlayer = record;
        reply.DeferMonsterPvpPlayer = arena.GetRecord(players.Find(request.deferCharacterId)!, player.Now);
        return Begin(reply, player, request.deferCharacterId);
    }

    private M2C_BattleFinish FinishArena(C2M_BattleFinish request, RunningBattle battle, Player player)
    {
        var hasWon = request.pResult == "2";
        if (players.Find(battle.DefenderId) is not { } defender)
            return Refuse(request, BattleFinishResult.PvpPlayerFalt);
        var honor = arena.Settle(player, defender, hasWon);
        Note(player, defender, hasWon, MonsterPvpResult.Side.Atker, honor, player.Now);
        Note(defender, player, !hasWon, MonsterPvpResult.Side.Defer, 0, player.Now);
        player.Note(GameCore.QuestsGameCore.QuestType.MonsterPvpBattleTimes);
        if (hasWon)
            player.Note(GameCore.QuestsGameCore.QuestType.MonsterPvpBattleWinTimes);
        player.Changes.OtherPlayers.Add(defender);
        arena.DrawOpponents(player, player.Now);
        player.Changes.Arena = true;
        return Refuse(request, hasWon ? BattleFinishResult.Win : BattleFinishResult.Lose);
    }

    private static void Note(Player player, Player opponent, bool hasWon, MonsterPvpResult.Side side, int honor, DateTime now) => player.PvpResults =
    [
        .. player.PvpResults.TakeLast(MaxResults - 1),
        new MonsterPvpResult
        {
            result = (byte)(hasWon ? 0 : 1),
            side = (byte)side,
            AddHonor = honor,
            OpponentName = opponent.Character.Name,
            OpponentLv = opponent.Character.Level,
            OpponentParty = string.Join('/', (opponent.Pvp.DefPartyDatas ?? []).Select(member => $"{member.MonsterData?.SettingId}#{member.MonsterData?.Level}")),
            time = now,
        },
    ];
}
