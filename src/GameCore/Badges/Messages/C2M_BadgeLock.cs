/*
 * Asks to flip a badge's lock; only the badge's id is read.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class C2M_BadgeLock : ProtocolBase
{
    public BadgeData? badgeData;
}
