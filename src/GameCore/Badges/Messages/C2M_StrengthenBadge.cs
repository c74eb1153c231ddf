/*
 * Asks to raise the badge with this id by one level.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class C2M_StrengthenBadge : ProtocolBase
{
    public Guid BadgeId;
}
