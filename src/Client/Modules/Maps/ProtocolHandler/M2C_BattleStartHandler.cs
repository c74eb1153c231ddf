/*
 * Passes the answer to a battle request straight to the battle manager; the stages are not touched
 * here.
 */
using Assets.Modules.Battle;
using GameCore.BattleGameCore;

namespace Assets.Modules.Maps.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_BattleStart>))]
public class M2C_BattleStartHandler(BattleManager battle) : ProtocolHandler<M2C_BattleStart>
{
    public override void Handle(M2C_BattleStart protocol) => battle.RecvBattleStart(protocol);
}
