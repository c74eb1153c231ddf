/*
 * Carries the outcome of exceeding a hero, with nullable slots for the old and the updated hero.
 */
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class M2C_ExceedHero : ProtocolBase
{
    public HeroData? OldHero;
    public HeroData? UpdateHero;
    public ResultType Result;

    public enum ResultType : byte
    {
        /// <summary>
        /// This is also the default value, so a failure must set Result explicitly.
        /// </summary>
        Success = 0,
        FragCountNotEnoungh = 1,
        MaxExceedTime = 2,
        DataError = 3,
        CoinError = 4,
        NoHero = 5,
    }
}
