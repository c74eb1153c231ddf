/*
 * Gives changed monster logs directly to their own manager; the monster manager and its signals
 * have no part in it.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_UpdateMonsterLog>))]
public class M2C_UpdateMonsterLogHandler(MonsterLogManager monsterLogs) : ProtocolHandler<M2C_UpdateMonsterLog>
{
    public override void Handle(M2C_UpdateMonsterLog protocol) => monsterLogs.UpdateMonsterLog(protocol.Datas);
}
