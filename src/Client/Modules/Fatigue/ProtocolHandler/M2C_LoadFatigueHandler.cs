/*
 * Gives the fatigue state of M2C_LoadFatigue to FatigueManager, which then reports its login data
 * as ready.
 */
using GameCore.FatigueGameCore;

namespace Assets.Modules.Fatigue.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadFatigue>))]
public class M2C_LoadFatigueHandler(FatigueManager fatigue) : ProtocolHandler<M2C_LoadFatigue>
{
    public override void Handle(M2C_LoadFatigue protocol) => fatigue.LoadFatigueData(protocol.Fatigue);
}
