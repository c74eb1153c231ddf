/*
 * Asks to strengthen what the hero wears in slot equipClass.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class C2M_StrengthenHeroEquip : ProtocolBase
{
    public Guid HeroId;
    public byte equipClass;
}
