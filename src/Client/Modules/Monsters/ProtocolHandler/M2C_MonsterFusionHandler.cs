/*
 * Spreads a fusion reply over four managers. Skill frags and monster logs come before the
 * monsters, whose Receive raises the signal; the fusion log, wrapped as a list of one, follows
 * after it.
 */
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_MonsterFusion>))]
public class M2C_MonsterFusionHandler(MonsterManager monsters, SkillFragManager skillFrags, FusionLogManager fusionLogs, MonsterLogManager monsterLogs) : ProtocolHandler<M2C_MonsterFusion>
{
    public override void Handle(M2C_MonsterFusion protocol)
    {
        skillFrags.UpdateSkillFrag(protocol.UpdateSkillFrags);
        monsterLogs.UpdateMonsterLog(protocol.UpdateMonsterLogData);
        monsters.Receive(protocol);
        fusionLogs.UpdateFusionLog([protocol.UpdateFusionLog]);
    }
}
