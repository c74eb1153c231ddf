using Norv.Network.Protocols;

namespace GameCore.MapGameCore;

/// <summary>How far the player has come in one dungeon.</summary>
public class DungeonPregressData : ProtocolBase
{
    public uint DungeonId;
    public StageData[] DungeonStages = [];
    public DungeonData[] DungeonDatas = [];
}
