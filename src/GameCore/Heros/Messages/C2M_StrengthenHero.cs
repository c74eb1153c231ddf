/*
 * Names a hero and the items, with counts, to strengthen it; the list may be null.
 */
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.HerosGameCore;

public class C2M_StrengthenHero : ProtocolBase
{
    public Guid HeroID;
    public ItemCnt[]? ItemCnts;
}
