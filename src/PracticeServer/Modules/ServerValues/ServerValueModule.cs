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
            ServerSwitchs =
            [
                .. Enum.GetValues<ServerSwitchData.Type>().Where(type => type != ServerSwitchData.Type.CheatMode)
                    .Select(type => new ServerSwitchData { type = type, Switch = 1 }),
            ],
            ServerValues = [new ServerValueData(ServerValueData.Type.MonsterPvp, 1)],
        },
    ];
}
