/*
 * Carries a list of badges, null unless set.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class M2C_LoadBadge : ProtocolBase
{
    public BadgeData[]? BadgeDatas;
}
