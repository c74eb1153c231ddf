/*
 * Answers a request to start an exploration.
 */
using Norv.Network.Protocols;

namespace GameCore.ExploresGameCore;

public class M2C_StartExplore : ProtocolBase
{
    /// <summary>
    /// ExploreRules.CheckStart returns the first check that fails, in this order, so a code says
    /// nothing about later ones.
    /// </summary>
    public enum Result : byte
    {
        SUCCESS = 0,
        AlreadyExplore = 1,
        HeroIdIsNull = 2,
        HeroNotFind = 3,
        UseSameHero = 4,
        OtherExploreUseHero = 5,
        MonsterNotFind = 6,
        OtherExploreUseMonster = 7,
        ExploreTimeDataError = 8,
    }

    /// <summary>A <see cref="Result"/>.</summary>
    public byte result;

    public ExploreData? exploreData;
}
