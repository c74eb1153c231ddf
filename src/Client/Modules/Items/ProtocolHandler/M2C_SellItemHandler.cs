/*
 * Turns the answer to a sale into data changes and one alert. Only success touches the coins and
 * items; each refusal just shows its own message.
 */
using Assets.Modules.Coins;
using Assets.Modules.Items;
using GameCore.ItemsGameCore;

namespace Assets.Modules.DrawCards.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_SellItem>))]
public class M2C_SellItemHandler(ItemManager items, CoinManager coins) : ProtocolHandler<M2C_SellItem>
{
    public override void Handle(M2C_SellItem protocol)
    {
        switch (protocol.Result)
        {
            case M2C_SellItem.ResultType.Success:
                // Coins go first, because RecvSucceed raises AfterSellItemSucceed and its
                // listeners may read the balance.
                coins.UpdateCoinData(protocol.CoinData);
                items.RecvSucceed(protocol);
                AlertMessage.Create(2221);
                break;
            case M2C_SellItem.ResultType.ItemDataError:
                AlertMessage.Create(2222);
                break;
            case M2C_SellItem.ResultType.CanNotSell:
                AlertMessage.Create(2224);
                break;
            case M2C_SellItem.ResultType.ItemAmountError:
                AlertMessage.Create(2223);
                break;
        }
    }
}
