/*
 * Carries heroes in bulk, in the array form that HeroManagerBase.UpdateHero accepts.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class M2C_LoadHero : ProtocolBase
{
    public HeroData[]? Datas;
}
