using GameCore.MultiQuestGroupGameCore;
using Norv.Network.Protocols;

namespace GameCore.ProtocolHandler;

/// <summary>Something that an award has granted.</summary>
public class MultiQuestGet : ProtocolBase
{
    public uint GetAwardId;
    public MultiQuestGroupAwardType GetAwardType;
    public uint GetAwardNum;
}
