/*
 * Reports the forgetting of a skill with the updated monster, and keeps an added skill fragment
 * record apart from an updated one.
 */
using GameCore.SkillFragsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_MonsterForgetSkill : ProtocolBase
{
    public Result result;
    public MonsterData? UpdateMonster;
    public SkillFragData? AddSkillFragData;
    public SkillFragData? UpdateSkillFragData;

    public enum Result : byte
    {
        NoMonster = 0,
        NoMonsterData = 1,
        NoSkillData = 2,
        SkillNotLearned = 3,
        ConvertToFragError = 4,
        Success = 5,
    }
}
