/*
 * Reports a feeding with its result and the updated monster; an unset Result reads as
 * NoXmlMonster, not as Success.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_FeedMonster : ProtocolBase
{
    public ResultType Result;
    public MonsterData? UpdateMonster;

    public enum ResultType : byte
    {
        NoXmlMonster = 0,
        NoMonster = 1,
        NoXmlItem = 2,
        XmlItemDataError = 3,
        ItemCountError = 4,
        FeedTimesFull = 5,
        Success = 6,
    }
}
