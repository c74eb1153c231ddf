/*
 * Answers the choice of skills after a fusion; MonsterFusion.SelectSkill sets UpdateMonster with
 * Success and leaves it null in a refusal, when the monster stays unchanged.
 */
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_MonsterFusionSelectSkill : ProtocolBase
{
    public Result result;
    public MonsterData? UpdateMonster;

    public enum Result : byte
    {
        NoMonster = 0,
        StateError = 1,
        MaterialIdsError = 2,
        NoMaterialData = 3,
        MaterialDataError = 4,
        NoMaterialXml = 5,
        NotHaveSkillCanSelect = 6,
        SkillCountError = 7,
        SelectSkillError = 8,
        SelectSkillDuplicate = 9,
        UniqueSkillCountError = 10,
        Success = 11,
    }
}
