/*
 * Passes the server's answer about the kill rewards to PvpManager, which raises it as a signal.
 */
using GameCore.PvpGameCore;

namespace Assets.Modules.Pvp.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_ReceiveAllKillReward>))]
public class M2C_ReceiveAllKillRewardHandler(PvpManager pvp) : ProtocolHandler<M2C_ReceiveAllKillReward>
{
    public override void Handle(M2C_ReceiveAllKillReward protocol) => pvp.Recv(protocol);
}
