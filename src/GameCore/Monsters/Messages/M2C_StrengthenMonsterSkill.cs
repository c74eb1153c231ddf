/*
 * Reports the strengthening of a monster's skill with the updated monster and skill fragment
 * record; an unset result reads as SlotError, since 0 stands for that here and not for NoMonster.
 */
using GameCore.SkillFragsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_StrengthenMonsterSkill : ProtocolBase
{
    public Result result;
    public MonsterData? UpdateMonster;
    public SkillFragData? UpdateSkillFrag;

    public enum Result : byte
    {
        SlotError = 0,
        NoMonster = 1,
        NoMonsterData = 2,
        NoSkillData = 3,
        SkillDataError = 4,
        NotFindSkillGroupData = 5,
        SkillLvIsMax = 6,
        NoExpData = 7,
        SkillFragNotEnough = 8,
        Success = 9,
    }
}
