/*
 * Applies the server's answer to a purchase. A refusal shows a message if the table has one for
 * its reason and changes nothing; a success updates coins, character and items, then informs
 * ShopManager and confirms the purchase to the player.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore.ShopGameCore;
using Vyr.Tutorial;
using Result = GameCore.ShopGameCore.M2C_BuyShopProduct.Result;

namespace Assets.Modules.Shops.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_BuyShopProduct>))]
public class M2C_BuyShopProductHandler(ShopManager shops, CoinManager coins, ItemManager items, Character character)
    : ProtocolHandler<M2C_BuyShopProduct>
{
    private const uint Bought = 2451;

    // The others are told by the window that knows the product (ShopExtensions.TellRefusal), those of a guild's name by a message of their own.
    private static readonly Dictionary<Result, uint> Refusals = new()
    {
        [Result.NoEnoughMoney] = 2422,
        [Result.NoEnoughPoint] = 2421,
        [Result.NoEnoughChargePoint] = 2420,
        [Result.NoBuyTimes] = 2423,
        [Result.DataError] = 2452,
        [Result.BadgeCountMax] = SharedStrings.TooManyBadges,
        [Result.APFull] = 2229,
        [Result.MonsterCountMax] = 3105,
        [Result.BeforeStageNoPass] = 2426,
    };

    public override void Handle(M2C_BuyShopProduct protocol)
    {
        if (protocol.BuyResult != Result.Success)
        {
            // A reason missing from the table shows nothing here.
            if (Refusals.TryGetValue(protocol.BuyResult, out var message))
                AlertMessage.Create(message);
            return;
        }
        coins.UpdateCoinData(protocol.UpdateCoin);
        // The character comes along only with some purchases; without it the stored one stays as
        // it is.
        if (protocol.UpdateCharacter != null)
            character.UpdateData(protocol.UpdateCharacter);
        items.UpdateItem(protocol.UpdateItems);
        // Called after the other stores are updated, so that anything it sets off finds the new
        // coins and items.
        shops.ReceiveSucceed(protocol);
        // The tutorial explains the purchase itself.
        if (TutorialWnd.Instance == null)
            AlertMessage.Create(Bought);
    }
}
