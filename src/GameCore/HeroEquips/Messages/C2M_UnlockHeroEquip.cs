/*
 * Asks to unlock the equipment setting equipId for one owned hero.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class C2M_UnlockHeroEquip : ProtocolBase
{
    public Guid HeroId;
    public uint equipId;
}
