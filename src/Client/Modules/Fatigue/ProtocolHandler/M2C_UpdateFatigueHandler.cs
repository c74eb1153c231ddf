/*
 * Gives a changed fatigue state to FatigueManager.UpdateData, which skips null and otherwise
 * raises UpdateFatigueAction.
 */
using GameCore.FatigueGameCore;

namespace Assets.Modules.Fatigue.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateFatigue>))]
public class M2C_UpdateFatigueHandler(FatigueManager fatigue) : ProtocolHandler<M2C_UpdateFatigue>
{
    public override void Handle(M2C_UpdateFatigue protocol) => fatigue.UpdateData(protocol.Fatigue);
}
