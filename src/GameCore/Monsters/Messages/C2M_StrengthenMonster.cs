/*
 * Names the monster to strengthen and the items, with counts, to use.
 */
using GameCore.ItemsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class C2M_StrengthenMonster : ProtocolBase
{
    public Guid MonsterID;
    public ItemCnt[]? ItemCnts;
}
