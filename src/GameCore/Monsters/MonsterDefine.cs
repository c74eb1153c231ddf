namespace GameCore.MonstersGameCore;

public static class MonsterDefine
{
    /// <summary>The monster kind that a failed fusion produces.</summary>
    public const uint FusionFaultMonsterID = 30013;

    public const uint MaxSkillCount = 4;
    public const uint MaxRemodelAbleCount = 3;
    public const uint MaxGeneSlot = 3;
    public const int MaxGeneLevel = 10;
    public const int MaxExceedTime = 5;
}
