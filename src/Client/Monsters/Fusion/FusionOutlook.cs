using GameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;

namespace MonsterSpace;

/// <summary>What a player may know of a fusion beforehand.</summary>
public static class FusionOutlook
{
    /// <summary>The kinds that this pair has given the player so far; then one null if there is more to find.</summary>
    public static List<MonsterSetting?> GetResults(uint kind1, uint kind2, FusionLogManagerBase logs, GameSettingContext settings)
    {
        var known = logs.GetResults(kind1, kind2);
        if (known.Length == 0)
            return [null];
        var possible = settings.GetFusion(kind1, kind2)?.AllResult.Select(result => result.MonsterId).Order().ToArray() ?? [known[0]];
        List<MonsterSetting?> results = [.. possible.Where(known.Contains).Select(id => settings.Monsters.Find(id)).Where(kind => kind != null)];
        if (!possible.All(known.Contains))
            results.Add(null);
        return results;
    }

    /// <summary>The skills that the monsters bring, each once, the unique ones first.</summary>
    public static List<SkillSetting> GetSkills(IEnumerable<MonsterData> materials, GameSettingContext settings) =>
    [
        .. materials.SelectMany(material => material.GetSkillSettings(settings)).DistinctBy(skill => skill.Id)
            .OrderByDescending(skill => skill.IsUnique).ThenBy(skill => skill.Id),
    ];
}
