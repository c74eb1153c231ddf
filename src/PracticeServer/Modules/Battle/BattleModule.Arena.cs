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
        // Of the records in the report only the attackers count: they stand ready next time.
        if (arena.SetParty(player, PartyType.Atk, request.AtkerMonsterPvpPlayer?.AtkPartyDatas ?? []) != M2C_EditMonsterPvpParty.Result.Success && hasWon)
            return Refuse(request, BattleFinishResult.MonsterDataError);
        var (honor, coins, prizes) = Settle(player, defender, hasWon);
        NoteParty(player, [], FindMonsters(request, player) ?? []);
        player.Changes.Arena = true;
        player.Changes.Pushes.Add((defender, new M2C_UpdateMonsterPvp { UpdatePvpPlayerData = defender.Pvp }));

        var reply = Refuse(request, hasWon ? BattleFinishResult.Win : BattleFinishResult.Lose);
        // Losers see no result screen, so the arena's window shows them their coins too.
        reply.PvpShowGetItemDatas = ToGroups(hasWon ? prizes : [.. coins, .. prizes]);
        if (!hasWon)
            return reply;
        player.Note(QuestType.MonsterPvpBattleWinTimes);
        player.Note(QuestType.ClearStageMulit);
        reply.UpdateStageData = new() { StageId = PvpDefine.MonsterPvpStageId };
        reply.GetItemDatas = ToGroups([new(PvpDefine.PvpHonorItemId, honor), .. coins]);
        return reply;

        static GetItemData[] ToGroups(RewardItem[] items) => items.Length == 0 ? [] : [new() { GetItems = items }];
    }

    /// <summary>A fight that was begun but never reported is lost like any other, only that nobody was there to read it.</summary>
    private void LoseUnfinishedArena(Player player, Player defender)
    {
        var hadRow = player.Pvp.ContinueAtkWinCnt > 0;
        var (honor, coins, prizes) = Settle(player, defender, hasWon: false);
        var cost = (honor == 0 ? "a ticket" : $"a ticket and {-honor} honour") + (hadRow ? ", and ended your row of wins" : "");
        string[] earned = [.. NameItems([.. coins, .. prizes])];
        TellOfLoss(player, $"Your arena fight against {defender.Character.Name} counts as lost. It cost {cost}."
            + (earned.Length == 0 ? "" : $" You still earned {string.Join(", ", earned)}."));
    }

    /// <summary>What an attack changes and pays, however it has ended.</summary>
    /// <returns>The honor that the attacker has gained or lost, the coins of the fight, and what else it has brought.</returns>
    private (int Honor, RewardItem[] Coins, RewardItem[] Prizes) Settle(Player player, Player defender, bool hasWon)
    {
        // A day or a season may have ended during the fight.
        arenaSeasons.Close(player.Now);
        arenaPrizes.SendMails(player, isNewDay: false);
        // Taken only now: who looks at the board and goes back has not fought.
        arena.GetRecord(player, player.Now).TicketCnt--;
        var honor = arena.Settle(player, defender, hasWon, player.Now);
        arena.DrawOpponents(player);
        player.Changes.OtherPlayers.Add(defender);
        var coins = arenaPrizes.PayFight(player, hasWon);
        RewardItem[] prizes = [.. arenaPrizes.PayWinPoints(player, hasWon), .. arenaPrizes.PayKills(player), .. arenaPrizes.PayTiers(player)];
        player.Note(QuestType.MonsterPvpBattleTimes);
        return (honor, coins, prizes);
    }
}
