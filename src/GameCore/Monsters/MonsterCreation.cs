/*
 * Builds a new MonsterData from a setting row: Create fills the base fields, picks a gene through
 * DrawGene, then rolls the random skills and resolves them through FindRow. Adding the monster to
 * a manager is left to the caller, as MonsterFusion.Fuse does. Gene and skills draw from the same
 * RandomSource in that order, so swapping them changes what a given random sequence yields.
 */
using GameCore.SkillGameCore;
using Norv.Utilities;

namespace GameCore.MonstersGameCore;

/// <summary>Makes the monsters that are captured, bought, fused or given.</summary>
public static class MonsterCreation
{
    public static MonsterData Create(
        Guid characterId, MonsterSetting setting, int level, GameSettingContext settings, RandomSource random, DateTime now)
    {
        var monster = new MonsterData(Guid.NewGuid(), characterId, setting.Id)
        {
            Level = level,
            Star = 1,
            Gene = DrawGene(setting, settings, random),
            IsNew = 1,
            LevelUpTime = now,
            UpdateTime = now,
            CreateTime = now,
        };
        // Each skill is rolled on its own, so a monster may get none or all of them; a skill that
        // FindRow can't resolve is dropped.
        var skills = setting.AllRandomSkills.Where(skill => Probability.Prob1000(random, skill.Prob))
            .Select(skill => FindRow(skill, settings)).OfType<SkillSetting>().ToArray();
        monster.AddSkillData(skills.Select(skill => new MonsterSkillData(monster.Id, skill.Id)));
        return monster;
    }

    /// <summary>Only level-up genes work in a monster; rows for redrawing stand in the same groups.</summary>
    private static uint DrawGene(MonsterSetting setting, GameSettingContext settings, RandomSource random)
    {
        // A nonzero GeneStatic fixes the gene and skips the draw.
        if (setting.GeneStatic != 0)
            return setting.GeneStatic;
        var genes = settings.MonsterGenes
            .Where(gene => gene.geneType == MonsterGeneSetting.GeneType.LvUp && setting.Gene.Contains(gene.Group)).ToArray();
        // Negative weights count as 0. When the draw picks nothing, the first matching gene is
        // taken, or 0 when no gene matches.
        return Probability.CumulativeDistribution(random, genes, gene => Math.Max(gene.Prob, 0), out _, out var drawn)
            ? drawn!.Id
            : genes.FirstOrDefault()?.Id ?? 0;
    }

    /// <summary>
    /// Finds the row of the wanted level in the named skill's group. Without such a level the named
    /// row itself is used; an unknown skill or group gives null.
    /// </summary>
    private static SkillSetting? FindRow(RandomSkillObj skill, GameSettingContext settings) =>
        settings.Skills.Find(skill.SkillId) is { } named && settings.GroupOfSkill.TryGetValue(named.GroupID, out var rows)
            ? rows.Find(row => row.Level == skill.Level) ?? named
            : null;
}
