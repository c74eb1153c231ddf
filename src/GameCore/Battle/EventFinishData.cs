using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>A quest that a battle event has finished.</summary>
public class EventFinishData : ProtocolBase
{
    public uint BattleEventID;
    public uint QuestID;
    public bool IsClear;
    public bool NewClear;
}
