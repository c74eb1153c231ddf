/*
 * Asks to put a badge into a hero's slot, or take it off again.
 */
using Norv.Network.Protocols;

namespace GameCore.BadgesGameCore;

public class C2M_HeroUseBadge : ProtocolBase
{
    public Guid HeroId;
    public Guid BadgeId;
    public byte Slot;
}
