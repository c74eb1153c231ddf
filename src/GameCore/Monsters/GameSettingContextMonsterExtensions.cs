using GameCore.SkillGameCore;

namespace GameCore.MonstersGameCore;

public static class GameSettingContextMonsterExtensions
{
    /// <summary>Whether a monster kind can use skills of the damage type.</summary>
    public static bool CheckSkillDmgTypeMatch(this MonsterSetting monster, SkillDamageType skillDmgType) => skillDmgType switch
    {
        SkillDamageType.Physic => monster.DmgType == DamageType.Physic,
        SkillDamageType.Magic => monster.DmgType == DamageType.Magic,
        _ => true,
    };

    /// <inheritdoc cref="LevelUp.AddExp"/>
    public static bool CheckMonsterLevel(
        this GameSettingContext cxt, ref int Level, ref uint Exp, out bool LevelUp, out long MaxExp, int MaxLV, float CostScale, long AddExp) =>
        GameCore.LevelUp.AddExp(cxt, row => row.MonsterExp, ref Level, ref Exp, out LevelUp, out MaxExp, MaxLV, CostScale, AddExp);

    /// <summary>What one material of the rarity adds to a fusion's price.</summary>
    public static uint GetMonsterFusionCost(this GameSettingContext settings, MonsterRare rare) =>
        rare <= MonsterRare.SSR && settings.TryGetSysVal(SysValSetting.ID.MonsterFusionCost_N + (uint)rare, out uint cost) ? cost : 0;

    /// <summary>How often a monster of the level may have been fed in all.</summary>
    public static long GetMonsterFeedLimit(this GameSettingContext settings, int level) =>
        settings.TryGetSysVal(SysValSetting.ID.MonsterFeedTimePerOneLevel, out int times) ? (long)times * level : 0;
}
