using GameCore.FatigueGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Fatigue;

public class FatigueModule : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadFatigue { Fatigue = player.Fatigue.Data }];
}
