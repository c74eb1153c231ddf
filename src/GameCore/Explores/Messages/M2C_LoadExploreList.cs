/*
 * Carries the exploration records, an empty array until filled.
 */
using Norv.Network.Protocols;

namespace GameCore.ExploresGameCore;

public class M2C_LoadExploreList : ProtocolBase
{
    public ExploreData[] ExploreDatas = [];
}
