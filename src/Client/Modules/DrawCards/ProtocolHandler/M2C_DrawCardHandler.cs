/*
 * Sorts the answer to a draw by its result. A completed draw or an accepted preview first stores
 * the coins, shop and quests it changed and only then signals through DrawCardManager, so that
 * listeners find the new values. A preview is signalled without storing anything, and the failures
 * listed here only show a message.
 */
using Assets.Modules.Characters;
using Assets.Modules.Coins;
using Assets.Modules.Quests;
using Assets.Modules.Shops;
using GameCore.DrawCardGameCore;
using ResultType = GameCore.DrawCardGameCore.M2C_DrawCard.DrawCardResultType;

namespace Assets.Modules.DrawCards.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_DrawCard>))]
public class M2C_DrawCardHandler(Character character, CoinManager coins, ShopManager shops, QuestManager quests, DrawCardManager drawCards)
    : ProtocolHandler<M2C_DrawCard>
{
    public override void Handle(M2C_DrawCard protocol)
    {
        switch (protocol.Result)
        {
            case ResultType.SUCCESS:
                Store(protocol);
                drawCards.ReceiveSucceed(protocol);
                break;
            case ResultType.PREVIEW:
                drawCards.ReceivePreview(protocol);
                break;
            case ResultType.PREVIEW_ACCEPTED:
                Store(protocol);
                // Written straight to the property, so DataChanged is not raised; it comes before
                // the signal so that listeners see the new step.
                character.TStep = protocol.UpdateTStep;
                drawCards.ReceiveAcceptReroll(protocol);
                break;
            case ResultType.DRAW_NOT_FOUND:
                AlertMessage.Create(2101);
                break;
            case ResultType.DATA_ERROR or ResultType.PREVIEW_DATA_ERROR:
                AlertMessage.Create(2106);
                break;
            case ResultType.DRAWCARD_IS_LIMIT:
                AlertMessage.Create(2108);
                break;
            case ResultType.SHOP_IS_LIMIT:
                AlertMessage.Create(2109);
                break;
            case ResultType.COIN_NOT_ENOUGH:
                AlertMessage.Create(2107);
                break;
        }
    }

    private void Store(M2C_DrawCard protocol)
    {
        // Raises UpdateCoinAction at once if there are coin data, so its listeners run before the
        // shop and the quests are updated.
        coins.UpdateCoinData(protocol.UpdateCoin);
        shops.UpdateShop(protocol.UpdateShop);
        quests.UpdateQuest(protocol.UpdateQuests);
    }
}
