/*
 * Lists the stacks to sell; HeroFragTrade.Sell treats null like an empty list.
 */
using Norv.Network.Protocols;

namespace GameCore.HeroFragsGameCore;

public class C2M_FragToSoul : ProtocolBase
{
    public HeroFragData[]? sells;
}
