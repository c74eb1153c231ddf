/*
 * Fills three managers from one message. Each LoadData sets only its own manager's flag, so
 * leaving one out would keep that manager from becoming ready.
 */
using Assets.Modules.Monsters;
using GameCore.MonstersGameCore;

namespace Assets.Modules.Characters.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadMonster>))]
public class M2C_LoadMonsterHandler(MonsterManager monsters, FusionLogManager fusionLogs, MonsterLogManager monsterLogs) : ProtocolHandler<M2C_LoadMonster>
{
    public override void Handle(M2C_LoadMonster protocol)
    {
        monsters.LoadData(protocol.Datas);
        fusionLogs.LoadData(protocol.FusionLogDatas);
        monsterLogs.LoadData(protocol.MonsterLogDatas);
    }
}
