/*
 * Derives lookup dictionaries and a few single values from the loaded tables, so that callers find
 * rows by group, area, village figure or monster without scanning a table. BuildIndexes fills
 * them, partly through IndexQuests, IndexStages and IndexMonsters, and Append makes the lists
 * under each key. It needs the tables loaded and the indexes empty, since it adds to whatever
 * lists are already there. OnClear empties them for the next load.
 */
using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using GameCore.SkillGameCore;

namespace GameCore;

public partial class GameSettingContext
{
    public Dictionary<uint, List<BadgeSetting>> BadgeGroupLists { get; } = [];
    public Dictionary<uint, List<HeroEquipCombineSetting>> HeroCombineGroupLists { get; } = [];

    /// <summary>Areas with a village stand here even without a stage.</summary>
    public Dictionary<uint, List<StageSetting>> StagesOfStageArea { get; } = [];

    /// <summary>
    /// Area id, then chapter number, then stages. A stage with a negative chapter is left out here
    /// though StagesOfStageArea has it, so an area can be present there and missing here.
    /// </summary>
    public Dictionary<uint, Dictionary<int, List<StageSetting>>> ChaptersOfStageArea { get; } = [];

    /// <summary>For each monster, the genes it can draw and their weights.</summary>
    public Dictionary<uint, (uint[] GeneIds, int[] Weights)> GroupOfGeneProbability { get; } = [];

    /// <summary>For each draw pool, its heroes and their weights.</summary>
    public Dictionary<uint, (uint[] HeroIds, int[] Weights)> DrawCardGroupProbability { get; } = [];

    public Dictionary<uint, List<SkillSetting>> GroupOfSkill { get; } = [];
    public Dictionary<uint, List<MonsterFusionSetting>> ResultOfMonsterFusion { get; } = [];
    public Dictionary<uint, List<EventPointSetting>> GroupOfEventPoint { get; } = [];
    public Dictionary<GeneOpenType, List<MonsterGeneSetting>> GeneOpenTypeGroups { get; } = [];
    /// <summary>
    /// Holds one shop per event: if two event shops share an EventId, the later row replaces the
    /// earlier.
    /// </summary>
    public Dictionary<uint, ShopSetting> EventOfShops { get; } = [];
    public Dictionary<QuestPlace, List<QuestSetting>> QuestPlaceGroups { get; } = [];
    public Dictionary<QuestType, List<QuestSetting>> QuestTypeGroups { get; } = [];

    // The quests of a village's figure: those it hands out, takes in, and only wants to be talked to for.
    public Dictionary<uint, List<QuestSetting>> AcceptNpcGroups { get; } = [];
    public Dictionary<uint, List<QuestSetting>> FinishNpcGroups { get; } = [];
    /// <summary>
    /// Keyed by FinishTarget1 of TalkToNPC quests, not by AcceptNpc or FinishNpc, so one quest can
    /// stand in all three groups.
    /// </summary>
    public Dictionary<uint, List<QuestSetting>> TalkWithNpcGroups { get; } = [];

    /// <summary>The multipliers of attached badge abilities.</summary>
    public Dictionary<BadgeAbleData.ValueGroup, BadgeValueGroupData> BadgeValueGroupDatas { get; private set; } = [];

    /// <summary>The lowest place of the monster arena that is still ranked.</summary>
    public int MonsterPvpMaxRank { get; private set; }

    /// <summary>The lowest place of the guild war that is still rewarded.</summary>
    public uint GuildWarMaxRank { get; private set; }

    public MultiQuestGroupRelation MultiQuestGroupRelation { get; } = new();

    /// <summary>The time of day at which daily, weekly and monthly limits start again.</summary>
    public TimeSpan DefaultRefreshTime { get; private set; }

    public SysVal SysVal { get; private set; } = null!;

    /// <summary>
    /// Has to run between two loads, because BuildIndexes appends: without it a skill would stand
    /// twice in its GroupOfSkill list. The dictionaries are emptied in place, so whoever holds one
    /// sees it go empty; BadgeValueGroupDatas is swapped for a new one instead. A new index filled
    /// through Append needs its line here too.
    /// </summary>
    public override void OnClear()
    {
        MultiQuestGroupRelation.Clear();
        BadgeGroupLists.Clear();
        HeroCombineGroupLists.Clear();
        StagesOfStageArea.Clear();
        ChaptersOfStageArea.Clear();
        GroupOfGeneProbability.Clear();
        DrawCardGroupProbability.Clear();
        GroupOfSkill.Clear();
        ResultOfMonsterFusion.Clear();
        GroupOfEventPoint.Clear();
        GeneOpenTypeGroups.Clear();
        EventOfShops.Clear();
        QuestPlaceGroups.Clear();
        QuestTypeGroups.Clear();
        AcceptNpcGroups.Clear();
        FinishNpcGroups.Clear();
        TalkWithNpcGroups.Clear();
        BadgeValueGroupDatas = [];
        MonsterPvpMaxRank = 0;
        GuildWarMaxRank = 0;
    }

    private void BuildIndexes()
    {
        SysVal = new SysVal(SysValS);
        if (SysValS.TryFind((uint)SysValSetting.ID.DefaultRefreshTime, out var refreshTime))
        {
            TryGetParseTimeSpan(refreshTime.pSpVal, out var time);
            DefaultRefreshTime = time;
        }
        BadgeValueGroupDatas = BadgeValueGroups.Build(SysValS);
        // Only Legend rows with one or two rank numbers count, and the last number ends the range:
        // {1}, {2, 10} and {11, 50} give 50. Without such a row DefaultIfEmpty supplies 0, where
        // Max alone would throw.
        MonsterPvpMaxRank = MonsterPvpHierarchyRewards
            .Where(row => row.hierarchy == Hierarchy.Legend && row.Rank is { Length: 1 or 2 })
            .Select(row => row.Rank[^1]).DefaultIfEmpty().Max();
        GuildWarMaxRank = WarRankRewards.Select(row => row.EndRank).DefaultIfEmpty().Max();

        foreach (var group in MultiQuestGroups)
            group.SetDateTime();
        MultiQuestGroupRelation.LoadData(MultiQuestGroups);

        // A GroupID of 0 stands for no group, so these skills get no entry; event points below
        // follow the same rule, while badges and hero equip combines are indexed whatever their
        // group.
        foreach (var skill in Skills.Where(skill => skill.GroupID != 0))
            Append(GroupOfSkill, skill.GroupID, skill);
        foreach (var point in EventPoints.Where(point => point.GroupId != 0))
            Append(GroupOfEventPoint, point.GroupId, point);
        foreach (var badge in Badges)
            Append(BadgeGroupLists, badge.GroupId, badge);
        foreach (var combine in HeroEquipCombines)
            Append(HeroCombineGroupLists, combine.Group, combine);
        foreach (var shop in Shops.Where(shop => shop.ShopType == ShopType.EventShop))
            EventOfShops[shop.EventId] = shop;
        // Both arrays come from the same rows in the same order, so the hero at one position has
        // the weight at that position; sorting or filtering must treat both alike.
        foreach (var (id, rows) in DrawCard.GetGroups())
            DrawCardGroupProbability[id] = ([.. rows.Select(row => row.HeroXid)], [.. rows.Select(row => row.Probability)]);
        IndexQuests();
        IndexStages();
        IndexMonsters();
    }

    private void IndexQuests()
    {
        foreach (var quest in Quests)
        {
            Append(QuestPlaceGroups, quest.QuestPlace, quest);
            Append(QuestTypeGroups, quest.QuestType, quest);
            if (quest.AcceptNpc != 0)
                Append(AcceptNpcGroups, quest.AcceptNpc, quest);
            if (quest.FinishNpc != 0)
                Append(FinishNpcGroups, quest.FinishNpc, quest);
            if (quest.QuestType == QuestType.TalkToNPC)
                Append(TalkWithNpcGroups, quest.FinishTarget1, quest);
        }
    }

    private void IndexStages()
    {
        foreach (var stage in Stages.Where(stage => stage.StageAreaId != 0))
        {
            Append(StagesOfStageArea, stage.StageAreaId, stage);
            if (stage.Chapter < 0)
                continue;
            if (!ChaptersOfStageArea.TryGetValue(stage.StageAreaId, out var chapters))
                ChaptersOfStageArea[stage.StageAreaId] = chapters = [];
            Append(chapters, stage.Chapter, stage);
        }
        // TryAdd only fills gaps: an area whose stages were indexed above keeps its list.
        foreach (var area in StageAreas.Where(area => area.VillageID != 0))
            StagesOfStageArea.TryAdd(area.Id, []);
    }

    private void IndexMonsters()
    {
        foreach (var fusion in MonsterFusions)
        {
            foreach (var result in fusion.AllResult)
                Append(ResultOfMonsterFusion, result.MonsterId, fusion);
        }
        foreach (var gene in MonsterGenes)
        {
            // Distinct keeps a gene with two conditions of one type from entering that type's list
            // twice.
            foreach (var openType in gene.OpenConditions.Select(condition => condition.geneOpenType).Distinct())
                Append(GeneOpenTypeGroups, openType, gene);
        }

        var genesOfGroup = MonsterGenes.ToLookup(gene => gene.Group);
        foreach (var monster in Monsters)
        {
            // A lookup answers an unknown group with an empty sequence, so a group without genes
            // adds nothing instead of throwing.
            var genes = monster.Gene.SelectMany(group => genesOfGroup[group]).ToArray();
            // A gene has one group, so a repeated gene shows a repeated group: groups {3, 3}, with
            // genes 7 and 8 in group 3, give 7, 8, 7, 8, which is 2 distinct out of 4. Left in,
            // each would be listed twice with its weight.
            if (genes.Distinct().Count() < genes.Length)
                throw new SettingDataException(monster, "names a gene group twice");
            GroupOfGeneProbability[monster.Id] = ([.. genes.Select(gene => gene.Id)], [.. genes.Select(gene => gene.Prob)]);
        }
    }

    /// <summary>
    /// Creates the list with a key's first row, so a key added here has at least one row, and rows
    /// keep the order in which the caller's loop meets them.
    /// </summary>
    private static void Append<TKey, TRow>(Dictionary<TKey, List<TRow>> index, TKey key, TRow row)
        where TKey : notnull
    {
        if (!index.TryGetValue(key, out var rows))
            index[key] = rows = [];
        rows.Add(row);
    }
}
