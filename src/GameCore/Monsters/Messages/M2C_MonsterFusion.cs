/*
 * Reports a fusion with the monsters that are gone, the new one, both log records and the skill
 * fragments. MonsterFusion.Fuse fills in data for Success and NeedSelectSkill, and sets only the
 * result in a refusal.
 */
using GameCore.BattleGameCore;
using GameCore.SkillFragsGameCore;
using Norv.Network.Protocols;

namespace GameCore.MonstersGameCore;

public class M2C_MonsterFusion : ProtocolBase
{
    public Result result;
    public MonsterData[]? DeleteMonsters;
    public MonsterData? UpdateMonster;
    public MonsterLogData? UpdateMonsterLogData;
    public FusionLogData? UpdateFusionLog;
    public int RewardMoney;
    public RewardItem[]? GetItemDatas;
    public SkillFragData[]? UpdateSkillFrags;
    public SkillFragData[]? AddSkillFragDatas;

    public enum Result : byte
    {
        NoMonster1 = 0,
        NoXmlMonster1 = 1,
        NoMonster2 = 2,
        NoXmlMonster2 = 3,
        NoXmlFaultMonster = 4,
        SkillCountError = 5,
        ResultMonsterNoXml = 6,
        /// <summary>
        /// Not a refusal: Fuse has already taken the money and deleted the materials, and only the
        /// choice of skills is open.
        /// </summary>
        NeedSelectSkill = 7,
        CoinError = 8,
        ItemError = 9,
        MonsterIsExploring = 10,
        Success = 11,
    }
}
