/*
 * Asks to sell the badge with this id.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class C2M_SellBadge : ProtocolBase
{
    public Guid BadgeId;
}
