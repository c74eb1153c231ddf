/*
 * Carries an array of badges, empty unless set.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class M2C_UpdateBadge : ProtocolBase
{
    public BadgeData[] UpdateBadges = [];
}
