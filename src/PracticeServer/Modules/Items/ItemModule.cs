/*
 * Sells and uses items from a player's bag. Both methods make all their checks before the first
 * change, so a refused request leaves bag and coins as they were; then Take removes the items.
 */
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using Norv.Utilities;
using PracticeServer.Players;

namespace PracticeServer.Modules.Items;

public class ItemModule(GameSettingContext settings, RandomSource random, RewardGiver rewards) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
        [new M2C_LoadItem { Datas = [.. player.Items.GetAll()], LogDatas = [.. player.ItemLogs.GetAll()] }];

    public M2C_SellItem Sell(C2M_SellItem request, Player player)
    {
        var item = player.Items.GetItem(request.Id);
        // An unknown id leaves item and setting null. The check has to refuse that, because the
        // code after it uses both without asking.
        var setting = item?.GetSetting(settings);
        var result = ItemTrade.CheckSell(item, setting, request.SellNum);
        if (result != M2C_SellItem.ResultType.Success)
            return new() { Result = result };
        player.Coins.TryCredit((uint)ItemDefine.ItemID.Money, ItemTrade.GetSellMoney(setting!, request.SellNum));
        Take(player, item!, (uint)request.SellNum);
        return new() { CoinData = player.Coins, UpdateItem = item };
    }

    public M2C_UseItem Use(C2M_UseItem request, Player player)
    {
        var item = player.Items.GetItem(request.Id);
        var setting = item?.GetSetting(settings);
        var result = ItemTrade.CheckUse(item, setting, player.Fatigue.IsAPRecoverMax(player.Now, player.Character.Level));
        if (result != M2C_UseItem.ResultType.Success)
            return new() { Result = result };
        // Chance may decide the contents, so they are drawn once, before the room is measured, and
        // the same gains are given below. Drawing again would make the check worthless.
        var gains = Rewards.Use(setting!, settings, random);
        if (rewards.FindRoom(player, gains) is var room and not Room.Enough)
            return new() { Result = room == Room.TooManyBadges ? M2C_UseItem.ResultType.BadgeCountMax : M2C_UseItem.ResultType.MonsterCountMax };
        Take(player, item!, 1);
        rewards.Give(player, gains);
        // Eaten food leaves nothing to unpack. Without a list the client says that it was used, wherever that was.
        return new() { UpdateItem = item, RewardItemList = setting!.ItemFunction == ItemFunction.APRecover ? [] : Rewards.Sum(gains) };
    }

    private static void Take(Player player, ItemData item, uint count)
    {
        // Callers must have checked that the item holds at least this many; nothing is tested
        // here.
        item.Count -= count;
        item.UpdateTime = player.Now;
        player.Items.UpdateItem(item);
    }
}
