/*
 * Carries the draw card records, an empty array until filled.
 */
using Norv.Network.Protocols;

namespace GameCore.DrawCardGameCore;

public class M2C_LoadDrawCard : ProtocolBase
{
    public DrawCardData[] DrawCards = [];
}
