/*
 * Reports the learning of a skill with the updated monster and skill fragment record. Success is
 * the last code, 11, and an unset result reads as NoMonster.
 */
using GameCore.SkillFragsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_MonsterLearnSkill : ProtocolBase
{
    public Result result;
    public MonsterData? UpdateMonster;
    public SkillFragData? UpdateSkillFrag;

    public enum Result : byte
    {
        NoMonster = 0,
        NoMonsterData = 1,
        NoSkillData = 2,
        SkillDataTypeError = 3,
        SkillDataError = 4,
        SkillIsLearned = 5,
        UniqueSkillIsLearned = 6,
        SkillCountMax = 7,
        NoExpData = 8,
        SkillFragNotEnough = 9,
        SlotError = 10,
        Success = 11,
    }
}
