using Norv.Utilities;

namespace GameCore.MonstersGameCore;

/// <summary>Two monsters become one, as the server does it on request. A refusal changes nothing.</summary>
public static class MonsterFusion
{
    private const char LogSeparator = '/';
    private const int Always = 1000;

    /// <summary>The row of a pair of kinds, whichever is named first.</summary>
    public static MonsterFusionSetting? GetFusion(this GameSettingContext settings, uint kind1, uint kind2) =>
        settings.MonsterFusions.FirstOrDefault(row =>
            (row.Material1 == kind1 && row.Material2 == kind2) || (row.Material1 == kind2 && row.Material2 == kind1));

    /// <summary>The gold that the materials cost together.</summary>
    public static uint GetCost(IEnumerable<MonsterData> materials, GameSettingContext settings) =>
        (uint)materials.Sum(material => material.GetSetting(settings) is { } kind ? settings.GetMonsterFusionCost(kind.Rare) : 0);

    /// <summary>The kinds that a player has got from a pair, in the order of their finding.</summary>
    public static uint[] GetResults(this FusionLogManagerBase logs, uint kind1, uint kind2) =>
        [.. (logs.FindPair(kind1, kind2)?.Log ?? "").Split(LogSeparator).Select(part => uint.TryParse(part, out var id) ? id : 0).Where(id => id != 0)];

    /// <summary>
    /// Draws the new monster's kind and the skills that it takes over. When it may not keep them all, it waits in the state
    /// OnFusion for the player's choice. What was not taken over turns into fragments.
    /// </summary>
    /// <param name="exploring">Monsters that are away on explorations.</param>
    public static M2C_MonsterFusion Fuse(
        C2M_MonsterFusion request, MonsterManagerBase monsters, MonsterLogManagerBase logs, FusionLogManagerBase fusionLogs,
        IReadOnlySet<Guid> exploring, GameSettingContext settings, RandomSource random, Purse purse)
    {
        if (!monsters.TryGet(request.MonsterId1, out var material1))
            return Refuse(M2C_MonsterFusion.Result.NoMonster1);
        if (!monsters.TryGet(request.MonsterId2, out var material2) || material1 == material2)
            return Refuse(M2C_MonsterFusion.Result.NoMonster2);
        if (exploring.Contains(material1.Id) || exploring.Contains(material2.Id))
            return Refuse(M2C_MonsterFusion.Result.MonsterIsExploring);
        if (!material1.IsFree(exploring))
            return Refuse(M2C_MonsterFusion.Result.NoMonster1);
        if (!material2.IsFree(exploring))
            return Refuse(M2C_MonsterFusion.Result.NoMonster2);
        if (material1.GetSetting(settings) is not { } setting1)
            return Refuse(M2C_MonsterFusion.Result.NoXmlMonster1);
        if (material2.GetSetting(settings) is not { } setting2)
            return Refuse(M2C_MonsterFusion.Result.NoXmlMonster2);
        // A pair without a row fails, and so does a row whose results have no weight.
        var outcome = MonsterDefine.FusionFaultMonsterID;
        if (Probability.CumulativeDistribution(random, settings.GetFusion(setting1.Id, setting2.Id)?.AllResult, result => result.Prob, out _, out var drawn))
            outcome = drawn!.MonsterId;
        if (settings.Monsters.Find(outcome) is not { } setting)
            return Refuse(outcome == MonsterDefine.FusionFaultMonsterID
                ? M2C_MonsterFusion.Result.NoXmlFaultMonster
                : M2C_MonsterFusion.Result.ResultMonsterNoXml);
        MonsterData[] materials = [material1, material2];
        var cost = GetCost(materials, settings);
        if (!purse.HasMoney(cost))
            return Refuse(M2C_MonsterFusion.Result.CoinError);

        purse.TakeMoney(cost);
        monsters.DeleteMonster(materials);
        var monster = MonsterCreation.Create(material1.CharacterId, setting, 1, settings, random, purse.Now);
        var lost = Inherit(monster, materials, settings, random);
        var needsChoice = !MayKeep(monster, settings);
        if (needsChoice)
            monster.State = (byte)MonsterData.MonsterState.OnFusion;
        monsters.UpdateMonster([monster]);
        var gained = purse.GiveSkillFrags(lost, monster.CharacterId, settings);
        return new M2C_MonsterFusion
        {
            result = needsChoice ? M2C_MonsterFusion.Result.NeedSelectSkill : M2C_MonsterFusion.Result.Success,
            DeleteMonsters = materials,
            UpdateMonster = monster,
            UpdateMonsterLogData = logs.Register(monster),
            UpdateFusionLog = Register(fusionLogs, monster, setting1.Id, setting2.Id),
            GetItemDatas = [],
            UpdateSkillFrags = [.. purse.ChangedSkillFrags],
            AddSkillFragDatas = gained,
        };

        static M2C_MonsterFusion Refuse(M2C_MonsterFusion.Result result) => new() { result = result };
    }

    /// <summary>Ends a fusion that waits for the choice of skills.</summary>
    public static M2C_MonsterFusionSelectSkill SelectSkill(
        C2M_MonsterFusionSelectSkill request, MonsterManagerBase monsters, GameSettingContext settings, DateTime now)
    {
        if (!monsters.TryGet(request.MonsterId, out var monster))
            return Refuse(M2C_MonsterFusionSelectSkill.Result.NoMonster);
        if (monster.State != (byte)MonsterData.MonsterState.OnFusion)
            return Refuse(M2C_MonsterFusionSelectSkill.Result.StateError);
        uint[] chosen = [.. (request.TargetSkills ?? []).Select(skill => skill.SkillId)];
        if (chosen.Length > MonsterDefine.MaxSkillCount)
            return Refuse(M2C_MonsterFusionSelectSkill.Result.SkillCountError);
        if (chosen.Distinct().Count() != chosen.Length)
            return Refuse(M2C_MonsterFusionSelectSkill.Result.SelectSkillDuplicate);
        if (chosen.Any(skillId => monster.GetSkillData(skillId) == null))
            return Refuse(M2C_MonsterFusionSelectSkill.Result.SelectSkillError);
        if (chosen.Count(skillId => settings.Skills.Find(skillId) is { IsUnique: true }) > 1)
            return Refuse(M2C_MonsterFusionSelectSkill.Result.UniqueSkillCountError);

        monster.SkillDatas = [.. chosen.Select(skillId => new MonsterSkillData(monster.Id, skillId))];
        monster.State = (byte)MonsterData.MonsterState.Normal;
        monster.UpdateTime = now;
        return new M2C_MonsterFusionSelectSkill { result = M2C_MonsterFusionSelectSkill.Result.Success, UpdateMonster = monster };

        static M2C_MonsterFusionSelectSkill Refuse(M2C_MonsterFusionSelectSkill.Result result) => new() { result = result };
    }

    private static bool MayKeep(MonsterData monster, GameSettingContext settings) =>
        monster.SkillDatas.Length <= MonsterDefine.MaxSkillCount && monster.GetSkillSettings(settings).Count(skill => skill.IsUnique) <= 1;

    /// <summary>Offers the materials' skills to the new monster, of each group the highest level. Returns those that were lost.</summary>
    private static List<MonsterSkillData> Inherit(MonsterData monster, MonsterData[] materials, GameSettingContext settings, RandomSource random)
    {
        var lost = new List<MonsterSkillData>();
        var kept = monster.GetSkillSettings(settings).ToDictionary(skill => skill.GroupID);
        // The highest come first, so that a lower one counts as lost whichever material has it.
        foreach (var skill in materials.SelectMany(material => material.GetSkillSettings(settings)).OrderByDescending(skill => skill.Level))
        {
            var id = skill.IsUnique ? SysValSetting.ID.MonsterFusion_UniqueSkillProb : SysValSetting.ID.MonsterFusion_NormalSkillProb;
            var prob = settings.TryGetSysVal(id, out int value) ? value : Always;
            if (!Probability.Prob1000(random, prob) || (kept.TryGetValue(skill.GroupID, out var known) && known.Level >= skill.Level))
                lost.Add(new MonsterSkillData(monster.Id, skill.Id));
            else
                kept[skill.GroupID] = skill;
        }
        monster.SkillDatas = [.. kept.Values.Select(skill => new MonsterSkillData(monster.Id, skill.Id))];
        return lost;
    }

    private static FusionLogData? FindPair(this FusionLogManagerBase logs, uint kind1, uint kind2) => logs.TryGet(kind1, kind2) ?? logs.TryGet(kind2, kind1);

    private static FusionLogData Register(FusionLogManagerBase fusionLogs, MonsterData monster, uint kind1, uint kind2)
    {
        var log = fusionLogs.FindPair(kind1, kind2) ?? new FusionLogData(monster.CharacterId, kind1, kind2, "");
        log.Log = string.Join(LogSeparator, fusionLogs.GetResults(kind1, kind2).Append(monster.SettingId).Distinct());
        fusionLogs.UpdateFusionLog([log]);
        return log;
    }
}
