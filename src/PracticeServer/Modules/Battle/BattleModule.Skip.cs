/*
 * Wins a stage several times over without a battle, in exchange for skip tickets and the stage's
 * stamina. Skip runs through its checks first, and the local Refuse ends it with the reason in the
 * reply. After that it takes the tickets, raises the clear count, gives the experience and draws
 * the loot of every run. Drawing, giving and noting go through the same helpers as a fought win,
 * but no heroes or monsters take part.
 */
using GameCore.BattleGameCore;
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using PracticeServer.Modules.Mails;
using PracticeServer.Players;

namespace PracticeServer.Modules.Battle;

public partial class BattleModule
{
    private const uint MaxSkips = 100;

    /// <summary>A stage that was won with the best rating can be won again without playing it, for a ticket each time.</summary>
    public M2C_BattleFinish Skip(C2M_BattleSkip request, Player player)
    {
        UnseenGains.Tell(player);
        var reply = new M2C_BattleFinish
        {
            Skip = true,
            SkipCount = request.SkipCount,
            TargetMaterialItemId = request.TargetMaterialItemId,
            OldTargetMaterialItemCount = player.Items.GetItemCount(request.TargetMaterialItemId),
        };
        if (settings.Stages.Find(request.uStageID) is not { } stage)
            return Refuse(BattleFinishResult.StageSettingError);
        // A floor is fought once in a run, and the war's stages are the whole guild's.
        if (stage.StageType == StageType.Dungeon || war.IsWarStage(stage))
            return Refuse(BattleFinishResult.SkipFunctionDidNotOpen);
        if (player.Stages.GetStage(stage.Id) is not { Rate: (byte)BattleRate.S } record)
            return Refuse(BattleFinishResult.StageRateError);
        // Zero is refused as well, so times lies between 1 and 100 further down.
        if (request.SkipCount is 0 or > MaxSkips)
            return Refuse(BattleFinishResult.SkipCountError);
        // A limit of 0 means none. With a limit of 3 and 2 clears so far, one skip passes (3 > 3
        // is false) and two are refused.
        if (stage.LaunchTimeLimit > 0 && record.ClearCnt + request.SkipCount > stage.LaunchTimeLimit)
            return Refuse(BattleFinishResult.AtkCountNotEnough);
        if (!IsOpen(player, stage))
            return Refuse(BattleFinishResult.StageNotOpen);
        if (player.Badges.BadgeIsFull(1))
            return Refuse(BattleFinishResult.SaveGetItemFaulted);
        if (!player.Purse.HasItem((uint)ItemDefine.ItemID.SkipTicked, request.SkipCount))
            return Refuse(BattleFinishResult.SkipTickedNotEnough);
        var times = (int)request.SkipCount;
        // This check spends stamina when it succeeds, so it has to be the last: a refusal after it
        // would leave the player charged for nothing.
        if (!TryPay(player, stage, times))
            return Refuse(BattleFinishResult.ApFault);

        player.Purse.TakeItem((uint)ItemDefine.ItemID.SkipTicked, request.SkipCount);
        // Copies are taken before the record, the experience and the coins change, because the
        // reply shows old beside new.
        reply.OldStageData = new StageData(record);
        reply.OldCharacterData = Copy(player.Character);
        reply.OldCoinData = new CoinData(player.Coins);
        reply.GetCharExp = GetCharExp(stage, record) * times;
        reply.Rate = BattleRate.S;
        record.ClearCnt += request.SkipCount;
        rewards.GiveExp(player, reply.GetCharExp);
        EnemySetting[] enemies = [.. StageContents.Read(stage, options.ResourceFolders).Births.Select(place => settings.Enemys.Find(place[0])).OfType<EnemySetting>()];
        // Each run is drawn on its own, so three skips give three lists with Index 0 to 2. The
        // list is filled at once; a lazy query would draw anew when Give walks through it.
        reply.GetItemDatas = [.. Enumerable.Range(0, times).Select(run =>
            new GetItemData { Index = (uint)run, GetItems = AddMoneyEffect(player, [.. DrawItems(stage, player), .. _loot.DrawDrops(enemies, player)]) })];
        Give(player, reply.GetItemDatas.SelectMany(run => run.GetItems));
        NoteClears(player, stage, times);
        UnseenGains.Note(player, $"You have swept \"{stage.Name}\". {NameSpoils(reply)}");
        return Complete(reply, player, record, [], []);

        M2C_BattleFinish Refuse(BattleFinishResult result)
        {
            reply.Result = result;
            return reply;
        }
    }
}
