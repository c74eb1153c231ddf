namespace GameCore.MonstersGameCore;

/// <summary>Keeps the monster logs, as the server does it.</summary>
public static class MonsterLogs
{
    /// <summary>Notes that the player got the monster; the log keeps the highest level of the kind.</summary>
    public static MonsterLogData Register(this MonsterLogManagerBase logs, MonsterData monster)
    {
        if (!logs.TryGet(monster.SettingId, out var log))
            logs.UpdateMonsterLog(log = new MonsterLogData(monster.CharacterId, monster.SettingId, monster.Level, MonsterLogData.Status.NOT_FINISH));
        log.Level = Math.Max(log.Level, monster.Level);
        return log;
    }

    /// <summary>Notes feedings, which gene slots may wait for too. Returns the changed logs.</summary>
    public static MonsterLogData[] RegisterFeeding(
        this MonsterLogManagerBase logs, MonsterData monster, uint amount, IEnumerable<MonsterData> monsters, GameSettingContext settings)
    {
        var log = logs.Register(monster);
        log.FeedCount += amount;
        return [.. logs.Count(GeneOpenType.FeedMonster, monster.SettingId, (int)amount, monsters, settings).Append(log).Distinct()];
    }

    /// <summary>
    /// Counts something that a player did towards the gene slots that wait for it, once for each kind and slot.
    /// Returns the changed logs.
    /// </summary>
    /// <param name="target">The monster or hero kind that the conditions name.</param>
    public static MonsterLogData[] Count(
        this MonsterLogManagerBase logs, GeneOpenType type, uint target, int amount, IEnumerable<MonsterData> monsters, GameSettingContext settings)
    {
        var waiting = new HashSet<(uint Kind, int Index)>();
        foreach (var monster in monsters)
        {
            if (settings.MonsterGenes.Find(monster.Gene) is not { } gene)
                continue;
            for (var i = 0; i < gene.OpenConditions.Count; i++)
                if (gene.OpenConditions[i].geneOpenType == type && gene.OpenConditions[i].Target == target)
                    waiting.Add((monster.SettingId, i));
        }
        var changed = new HashSet<MonsterLogData>();
        foreach (var (kind, index) in waiting)
        {
            if (!logs.TryGet(kind, out var log))
                continue;
            log.AddFinCount(index, amount);
            changed.Add(log);
        }
        return [.. changed];
    }
}
