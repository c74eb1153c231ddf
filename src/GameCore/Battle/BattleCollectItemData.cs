using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>What was collected for a quest.</summary>
public class BattleCollectItemData : ProtocolBase
{
    public uint uQuestID;
    public int nCount;
}
