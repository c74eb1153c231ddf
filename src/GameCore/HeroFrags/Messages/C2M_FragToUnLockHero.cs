/*
 * Names the hero kind to unlock; HeroFragTrade.Unlock answers null with NotEnough.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

public class C2M_FragToUnLockHero : ProtocolBase
{
    public HeroFragData? useFrag;
}
