using GameCore.BattleGameCore;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using PracticeServer.Modules.Pvp;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

public partial class BattleModule
{
    private M2C_BattleStart StartArena(C2M_BattleStart request, Player player)
    {
        var record = arena.GetRecord(player, player.Now);
        var reply = new M2C_BattleStart
        {
            uStageID = PvpDefine.MonsterPvpStageId,
            battleType = request.battleType,
            Result = !record.HasDefence() ? BattleStartResult.AtkerNotHaveDefParty
                : !Arena.IsOpponent(player, request.deferCharacterId) ? BattleStartResult.DeferNotFind
                : record.TicketCnt == 0 ? BattleStartResult.PvpTicketFalt
                : BattleStartResult.Success,
        };
        if (reply.Result != BattleStartResult.Success)
            return reply;
        reply.AtkerMonsterPvpPlayer = record;
        reply.DeferMonsterPvpPlayer = Arena.Publish(players.Find(request.deferCharacterId)!);
        return Begin(reply, player, request.deferCharacterId);
    }

    private M2C_BattleFinish FinishArena(C2M_BattleFinish request, RunningBattle battle, Player player)
    {
        var hasWon = request.pResult == "2";
        if (players.Find(battle.DefenderId) is not { } defender)
            return Refuse(request, BattleFinishResult.PvpPlayerFalt);
        // A day or a season may have ended during the fight.
        arenaSeasons.Close(player.Now);
        var record = arena.GetRecord(player, player.Now);
        // Of the records in the report only the attackers count: they stand ready next time.
        if (arena.SetParty(player, PartyType.Atk, request.AtkerMonsterPvpPlayer?.AtkPartyDatas ?? []) != M2C_EditMonsterPvpParty.Result.Success && hasWon)
            return Refuse(request, BattleFinishResult.MonsterDataError);
        // Taken only now: who looks at the board and goes back has not fought.
        record.TicketCnt--;
        var honor = arena.Settle(player, defender, hasWon, player.Now);
        var coins = arenaPrizes.PayFight(player, hasWon);
        RewardItem[] prizes = [.. arenaPrizes.PayWinPoints(player, hasWon), .. arenaPrizes.PayKills(player), .. arenaPrizes.PayTiers(player)];
        player.Note(QuestType.MonsterPvpBattleTimes);
        arena.DrawOpponents(player);
        player.Changes.Arena = true;
        player.Changes.OtherPlayers.Add(defender);
        player.Changes.Pushes.Add((defender, new M2C_UpdateMonsterPvp { UpdatePvpPlayerData = defender.Pvp }));

        var reply = Refuse(request, hasWon ? BattleFinishResult.Win : BattleFinishResult.Lose);
        // Losers see no result screen, so the arena's window shows them their coins too.
        reply.PvpShowGetItemDatas = ToGroups(hasWon ? prizes : [.. coins, .. prizes]);
        if (!hasWon)
            return reply;
        player.Note(QuestType.MonsterPvpBattleWinTimes);
        reply.UpdateStageData = new() { StageId = PvpDefine.MonsterPvpStageId };
        reply.GetItemDatas = ToGroups([new(PvpDefine.PvpHonorItemId, honor), .. coins]);
        return reply;

        static GetItemData[] ToGroups(RewardItem[] items) => items.Length == 0 ? [] : [new() { GetItems = items }];
    }
}
