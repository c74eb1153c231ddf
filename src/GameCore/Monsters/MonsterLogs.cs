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

    /// <summary>Notes the levels of a party's monsters, and who fought beside whom. Returns the changed logs.</summary>
    /// <param name="heros">The kinds of the party's heroes.</param>
    /// <param name="monsters">All that the player has.</param>
    public static MonsterLogData[] RegisterBattle(
        this MonsterLogManagerBase logs, MonsterData[] party, IEnumerable<uint> heros, IEnumerable<MonsterData> monsters, GameSettingContext settings)
    {
        var changed = party.Select(logs.Register).ToHashSet();
        foreach (var hero in heros)
            changed.UnionWith(logs.Count(GeneOpenType.WithTargetCharaLaunch, hero, 1, party, settings));
        foreach (var kind in party.Select(monster => monster.SettingId).Distinct())
        {
            changed.UnionWith(logs.Count(GeneOpenType.TargetMonsterLaunch, kind, 1, monsters, settings));
            // A monster is no company for itself, though another of its kind is.
            var beside = party.Where(monster => party.Any(other => other != monster && other.SettingId == kind));
            changed.UnionWith(logs.Count(GeneOpenType.WithTargetMonsterLaunch, kind, 1, beside, settings));
        }
        return [.. changed];
    }

    /// <summary>
    /// Counts something that a player did towards the gene slots that wait for it, once for each kind and slot.
    /// Returns the changed logs.
    /// </summary>
    /// <param name="target">The monster or hero kind that the conditions name.</param>
    private static MonsterLogData[] Count(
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
