/*
 * Answers a wear request. UpdateBadges is null on a refusal; on success it holds the badges taken
 * off and, last, the requested one.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class M2C_HeroUseBadge : ProtocolBase
{
    public Result result;
    public BadgeData[]? UpdateBadges;

    public enum Result : byte
    {
        SUCCESS = 0,
        BadgeError = 1,
        BadgeSettingError = 2,
        BadgeGroupSettingError = 3,
        HeroError = 4,
        HeroSettingError = 5,
        SlotError = 6,
        DmgTypeError = 7,
    }
}
