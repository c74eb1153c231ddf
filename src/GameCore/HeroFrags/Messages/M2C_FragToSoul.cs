/*
 * Answers a sale with the souls gained, the coins and the reduced stacks; a refusal carries only
 * its result.
 */
using GameCore.CoinsGameCore;
using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

public class M2C_FragToSoul : ProtocolBase
{
    public uint uGetSoul;
    public CoinData? CoinData;
    public HeroFragData[]? datas;
    public Result result;

    public enum Result : byte
    {
        Fail = 0,
        HeroDataError = 1,
        SUCCESS = 2,
    }
}
