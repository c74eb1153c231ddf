using GameCore.ServerValuesGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.ServerValues;

/// <summary>Every system of the game is open here.</summary>
public class ServerValueModule : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadServerValue
        {
            ServerSets = [],
            // A switch that is on closes its system.
            ServerSwitchs = [],
            ServerValues = [new ServerValueData(ServerValueData.Type.MonsterPvp, 1)],
        },
    ];
}
