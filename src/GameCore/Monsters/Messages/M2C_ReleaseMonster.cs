/*
 * Reports what MonsterCare.Release did: the deleted monsters, the money for them, and the skill
 * fragments, with changed records kept apart from added ones. A refusal carries the result alone.
 */
using GameCore.BattleGameCore;
using GameCore.SkillFragsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_ReleaseMonster : ProtocolBase
{
    public Result result;
    public int RewardMoney;
    public MonsterData[]? DeleteMonsters;
    public RewardItem[]? GetItemDatas;
    public SkillFragData[]? UpdateSkillFragDatas;
    public SkillFragData[]? AddSkillFragDatas;

    public enum Result : byte
    {
        NotFindedMonster = 0,
        MonsterIsExploring = 1,
        ItemError = 2,
        Success = 3,
    }
}
