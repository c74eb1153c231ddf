using GameCore.MapGameCore;

namespace Assets.Modules.Maps;

// Dungeon runs are kept by whoever follows these events.
public partial class MapManager
{
    public event Action<M2C_GetDungeonData>? recvGetDungeonData;
    public event Action<M2C_IntoDungeon>? recvIntoDungeon;
    public event Action<M2C_RetreatDungeon>? recvRetreatDungeon;

    public void RequestDungeonData() => network.SendProtocol(new C2M_GetDungeonData());

    public void IntoDungeonData(uint dungeonId) => network.SendProtocol(new C2M_IntoDungeon { DungeonId = dungeonId });

    public void RetreatDungeonData(uint dungeonId) => network.SendProtocol(new C2M_RetreatDungeon { DungeonId = dungeonId });

    public void Receive(M2C_GetDungeonData protocol) => recvGetDungeonData?.Invoke(protocol);

    public void Receive(M2C_IntoDungeon protocol) => recvIntoDungeon?.Invoke(protocol);

    public void Receive(M2C_RetreatDungeon protocol) => recvRetreatDungeon?.Invoke(protocol);
}
