/*
 * Answers a sale. On success it carries the coins and the removed badge; on a refusal both are
 * null.
 */
using GameCore.CoinsGameCore;
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class M2C_SellBadge : ProtocolBase
{
    public Result result;
    public CoinData? CoinData;
    public BadgeData? DelateBadge;

    public enum Result : byte
    {
        SUCCESS = 0,
        NoBadge = 1,
        BadgeSettingError = 2,
        ItemSettingError = 3,
    }
}
