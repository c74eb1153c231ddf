/*
 * Carries an array of updated fragment stacks, null unless set.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

public class M2C_UpdateHeroFrag : ProtocolBase
{
    public HeroFragData[]? datas;
}
