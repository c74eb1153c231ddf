using GameCore.FatigueGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Fatigue;

public class FatigueModule : Module
{
    /// <summary>A battle under a clock that was ahead must not cost stamina until that date.</summary>
    public override void SignIn(Player player) => player.Fatigue.LimitRecovery(player.Now, player.MaxAP);

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadFatigue { Fatigue = player.Fatigue.Data }];
}
