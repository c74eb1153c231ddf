/*
 * Settles a badge sale: success changes coins and badges, while each refusal listed here only
 * shows its own message.
 */
using Assets.Modules.Coins;
using GameCore.BadgesGameCore;

namespace Assets.Modules.Badges.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_SellBadge>))]
public class M2C_SellBadgeHandler(BadgeManager badges, CoinManager coins) : ProtocolHandler<M2C_SellBadge>
{
    public override void Handle(M2C_SellBadge protocol)
    {
        switch (protocol.result)
        {
            case M2C_SellBadge.Result.SUCCESS:
                // Coins come before the badge, because ReceiveSucceed raises the sale's signal and
                // its listeners should find the new balance.
                coins.UpdateCoinData(protocol.CoinData);
                badges.ReceiveSucceed(protocol);
                AlertMessage.Create(2221);
                break;
            case M2C_SellBadge.Result.NoBadge:
                AlertMessage.Create(2231);
                break;
            case M2C_SellBadge.Result.BadgeSettingError:
                AlertMessage.Create(2232);
                break;
            case M2C_SellBadge.Result.ItemSettingError:
                AlertMessage.Create(2233);
                break;
        }
    }
}
