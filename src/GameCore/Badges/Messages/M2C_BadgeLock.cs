/*
 * Answers a lock request with a result and, on success, the badge in its new state.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class M2C_BadgeLock : ProtocolBase
{
    public Result result;
    public BadgeData? badgeData;

    public enum Result : byte
    {
        SUCCESS = 0,
        NoBadge = 1,
        BadgeSettingError = 2,
        ItemSettingError = 3,
    }
}
