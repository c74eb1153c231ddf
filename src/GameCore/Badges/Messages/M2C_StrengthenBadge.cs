/*
 * Answers a strengthening request with the badge at its new level, or with null on a refusal.
 * BadgeRules.Quote supplies the results about level and price data, BadgeRules.Strengthen those
 * about a missing badge, material or money.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class M2C_StrengthenBadge : ProtocolBase
{
    public Result result;
    public BadgeData? UpdateBadge;

    public enum Result : byte
    {
        SUCCESS = 0,
        Fault = 1,
        NoBadge = 2,
        NoBadgeData = 3,
        NotFindedMainAble = 4,
        BadgeLvMax = 5,
        BadgeMaxLvDataError = 6,
        NoExpData = 7,
        ExpDataError = 8,
        MoneyNotEnough = 9,
        DidNotHaveOldAttachAble = 10,
        ServerSetError = 11,
        CostItemFalt = 12,
    }
}
