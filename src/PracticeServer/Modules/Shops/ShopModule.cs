/*
 * Sells shop products and answers with what the purchase changed. Buy looks the product up, runs
 * the checks, takes the price, then hands over the goods; RenameGuild is a purchase with a fixed
 * product and goes the same way. A product without rewards is a service, which ShopServices checks
 * before the payment and serves after it. Refusals return early with only a result.
 */
using GameCore.GuildsGameCore;
using GameCore.ItemsGameCore;
using GameCore.ShopGameCore;
using PracticeServer.Players;
using static GameCore.ShopGameCore.M2C_BuyShopProduct;

namespace PracticeServer.Modules.Shops;

public class ShopModule(GameSettingContext settings, RewardGiver rewards, ShopServices services) : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadShop { ShopDatas = [.. player.Shops.GetAll()] }];

    /// <summary>The same as buying the new name, at the same price, and for the sender's own guild only.</summary>
    public M2C_BuyShopProduct RenameGuild(C2M_EditGuildName request, Player player) =>
        Buy(new C2M_BuyShopProduct { ShopXid = (uint)ShopId.EditGuildName, BuyNum = 1, StringValue = request.GuildName }, player);

    public M2C_BuyShopProduct Buy(C2M_BuyShopProduct request, Player player)
    {
        var product = settings.Shops.Find(request.ShopXid);
        var result = ShopPurchase.Check(player.Shops, product, request.BuyNum, player.Now, player.Effects.HaveSystemEffectLimitNum(player.Now), player.Stages.StageIsPass);
        // The check refuses a missing product, so from here on Success also means that product is
        // not null.
        if (result == Result.Success && product!.EffectType == Effect.APRecover && player.Fatigue.IsAPRecoverMax(player.Now, player.Character.Level))
            result = Result.APFull;
        if (result != Result.Success)
            return new() { BuyResult = result };
        var gains = ShopPurchase.GetRewards(product!, request.BuyNum, settings);
        // No gains means a service. It has to be asked now, because Serve runs after the price is
        // gone and cannot refuse.
        if (gains.Length == 0 && services.Check(product!, request, player) is var refusal and not Result.Success)
            return new() { BuyResult = refusal };
        if (rewards.FindRoom(player, gains) is var room and not Room.Enough)
            return new() { BuyResult = room == Room.TooManyBadges ? Result.BadgeCountMax : Result.MonsterCountMax };
        // Paying can still fail, so nothing is given or counted before it succeeds.
        result = ShopPurchase.Pay(product!, request.BuyNum, player.Coins, player.Items, player.Now, out var paidItems);
        if (result != Result.Success)
            return new() { BuyResult = result };

        // Items used up by the price stay in this set with a count of 0. The reply leaves them
        // out; Changes.ToMessages lists them as deleted.
        player.Changes.Items.UnionWith(paidItems);
        rewards.Give(player, gains);
        return new()
        {
            BuyResult = gains.Length == 0 ? services.Serve(product!, request, player) : Result.Success,
            UpdateCoin = player.Coins,
            UpdateShops = [player.Shops.CountPurchase(player.Id, product!, request.BuyNum, player.Now)],
            UpdateItems = [.. player.Changes.Items.Where(item => item.Count > 0)],
            UpdateCharacter = player.Character,
        };
    }
}
