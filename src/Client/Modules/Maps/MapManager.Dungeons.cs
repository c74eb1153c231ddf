/*
 * Sends the dungeon requests and turns the replies into signals. The handlers call the Receive
 * overload for their message type, which raises the signal and stores nothing.
 */
using GameCore.MapGameCore;
using Vyr.Engine;

namespace Assets.Modules.Maps;

// Dungeon runs are kept by whoever follows these events.
public partial class MapManager
{
    public Signal<M2C_GetDungeonData> recvGetDungeonData { get; } = new();
    public Signal<M2C_IntoDungeon> recvIntoDungeon { get; } = new();
    public Signal<M2C_RetreatDungeon> recvRetreatDungeon { get; } = new();

    public void RequestDungeonData() => network.SendProtocol(new C2M_GetDungeonData());

    public void IntoDungeonData(uint dungeonId) => network.SendProtocol(new C2M_IntoDungeon { DungeonId = dungeonId });

    public void RetreatDungeonData(uint dungeonId) => network.SendProtocol(new C2M_RetreatDungeon { DungeonId = dungeonId });

    /// <summary>
    /// The message goes on as it came, so judging its contents is left to the listeners; the same
    /// holds for the next two.
    /// </summary>
    public void Receive(M2C_GetDungeonData protocol) => recvGetDungeonData.Raise(protocol);

    public void Receive(M2C_IntoDungeon protocol) => recvIntoDungeon.Raise(protocol);

    public void Receive(M2C_RetreatDungeon protocol) => recvRetreatDungeon.Raise(protocol);
}
