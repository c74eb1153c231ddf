/*
 * Carries an array of fragment stacks, null unless set.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

public class M2C_LoadHeroFrag : ProtocolBase
{
    public HeroFragData[]? Datas;
}
