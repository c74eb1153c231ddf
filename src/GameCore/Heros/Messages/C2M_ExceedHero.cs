/*
 * Names the hero to exceed by its Guid; M2C_ExceedHero carries the outcome.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class C2M_ExceedHero : ProtocolBase
{
    public Guid HeroId;
}
