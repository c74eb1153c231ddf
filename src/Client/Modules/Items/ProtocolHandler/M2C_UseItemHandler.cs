/*
 * Turns the answer to using an item into data changes or an alert. Only success reaches
 * ItemManager; each refusal leaves the items alone and shows the message for its reason.
 */
using Assets.Modules.Items;
using GameCore.ItemsGameCore;

namespace Assets.Modules.DrawCards.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UseItem>))]
public class M2C_UseItemHandler(ItemManager items) : ProtocolHandler<M2C_UseItem>
{
    public override void Handle(M2C_UseItem protocol)
    {
        switch (protocol.Result)
        {
            case M2C_UseItem.ResultType.Success:
                // Stores the item and raises AfterUseItemSucceed before any alert. The plain
                // message 2226 follows only when the reward list is null or empty, so the player
                // doesn't get both.
                items.RecvSucceed(protocol);
                // Rewards are shown by whoever follows the event.
                if (protocol.RewardItemList is not { Length: > 0 })
                    AlertMessage.Create(2226);
                break;
            case M2C_UseItem.ResultType.ItemDataError:
                // M2C_SellItemHandler shows the same string for its ItemDataError, so a new text
                // must suit both.
                AlertMessage.Create(2222);
                break;
            case M2C_UseItem.ResultType.CanNotUse:
                AlertMessage.Create(2228);
                break;
            case M2C_UseItem.ResultType.ItemAmountError:
                AlertMessage.Create(2227);
                break;
            case M2C_UseItem.ResultType.APFull:
                AlertMessage.Create(2229);
                break;
            case M2C_UseItem.ResultType.BadgeCountMax:
                AlertMessage.Create(SharedStrings.TooManyBadges);
                break;
            case M2C_UseItem.ResultType.MonsterCountMax:
                AlertMessage.Create(3105);
                break;
        }
    }
}
