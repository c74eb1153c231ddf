/*
 * Answers a hero unlock; on success useFrag is the stack with the cost already taken off.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

public class M2C_FragToUnLockHero : ProtocolBase
{
    public HeroFragData? useFrag;
    public Result result;

    public enum Result : byte
    {
        Fail = 0,
        Fail1 = 1,
        Fail2 = 2,
        Fail3 = 3,
        Fail4 = 4,
        HeroDataError = 5,
        NotEnough = 6,
        SUCCESS = 7,
    }
}
