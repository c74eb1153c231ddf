/*
 * Carries updated heroes in the same nullable array form as M2C_LoadHero.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class M2C_UpdateHero : ProtocolBase
{
    public HeroData[]? Datas;
}
