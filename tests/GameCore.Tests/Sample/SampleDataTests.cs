using GameCore.ExploresGameCore;
using GameCore.ItemsGameCore;
using GameCore.QuestsGameCore;
using GameCore.ShopGameCore;
using Norv.Settings;
using Norv.Utilities;

namespace GameCore.Tests.Sample;

/// <summary>What the tables of the sample name must exist. Loading checks what every game needs; this is about our own.</summary>
public class SampleDataTests
{
    private static readonly GameSettingContext Settings = SampleData.Settings;

    public static TheoryData<string, IEnumerable<uint>, Func<uint, object?>> References => new()
    {
        { "skills of heroes", Settings.Heros.SelectMany(hero => new[] { hero.AtkSkillID }), id => Settings.Skills.Find(id) },
        {
            "skill groups of heroes", Settings.Heros.SelectMany(hero => hero.SkillGroups.Append(hero.AoyiGroupId)),
            id => Settings.GroupOfSkill.GetValueOrDefault(id)
        },
        { "equipment of heroes", Settings.Heros.Select(hero => hero.EquipCombineGroupId), id => Settings.HeroCombineGroupLists.GetValueOrDefault(id) },
        { "keepsakes of heroes", Settings.Heros.Select(hero => hero.Id), id => Settings.Items.Find(id) },
        { "talents and tactics", Settings.HeroStatus.SelectMany(status => new[] { status.TalentSkillId, status.TacticsSkillId }), id => Settings.Skills.Find(id) },
        { "costs of skills", Settings.Skills.SelectMany(skill => (skill.StrengthenCostItem ?? []).Take(1)), id => Settings.Items.Find(id) },
        { "buffs of skills", Settings.Skills.SelectMany(SkillBuffs), id => Settings.Buffs.Find(id) },
        { "skills of monsters", Settings.Monsters.SelectMany(monster => monster.AllRandomSkills.Select(skill => skill.SkillId).Append(monster.AtkSkill)), id => Settings.Skills.Find(id) },
        { "results of fusions", Settings.MonsterFusions.SelectMany(fusion => fusion.AllResult.Select(result => result.MonsterId)), id => Settings.Monsters.Find(id) },
        { "drops", Settings.Stages.SelectMany(stage => stage.DropGroups.SelectMany(group => group.DropProbs.Select(drop => drop.uItemId))), id => Settings.Items.Find(id) },
        { "enemies of stages", Settings.Stages.SelectMany(stage => stage.AlertMonsters), id => Settings.Enemys.Find(id) },
        { "stages before stages", Settings.Stages.SelectMany(stage => stage.PreId), id => Settings.Stages.Find(id) },
        { "goals of stages", Settings.Stages.SelectMany(stage => stage.Opinions), id => Settings.StageOpinions.Find(id) },
        { "story before stages", Settings.Stages.Select(stage => stage.PreMainflagId).Concat(Settings.StageAreas.Select(area => area.MainFlagID)), id => Settings.MainFlag.Find(id) },
        { "links of areas", Settings.StageAreas.SelectMany(area => area.AllLinkIds), id => Settings.StageAreas.Find(id) },
        { "floors of dungeons", Settings.Dungeons.SelectMany(dungeon => dungeon.DungeonFloorDatas.Select(floor => floor.FloorStageID).Append(dungeon.NeedStageId)), id => Settings.Stages.Find(id) },
        { "people of villages", Settings.Villages.SelectMany(village => village.NpcObjs.Select(npc => npc.HeroGroupId)), id => Settings.Heros.Find(id) },
        {
            "lines of villages", Settings.Villages.SelectMany(village => village.NpcObjs.SelectMany(npc => npc.NormalDialogs.Concat(npc.MoreDialogs)))
                .Concat(Settings.Quests.SelectMany(QuestLines)).Concat(Settings.VillageDialogs.SelectMany(line => line.NextDialogs)),
            id => Settings.VillageDialogs.Find(id)
        },
        { "rewards of quests", Settings.Quests.SelectMany(quest => quest.QuestGetItems.Select(item => item.XID)), id => Settings.Items.Find(id) },
        { "stages of quests", Settings.Quests.Select(quest => quest.QuestStage), id => Settings.Stages.Find(id) },
        { "quests before quests", Settings.Quests.SelectMany(quest => quest.PreQuests ?? []), id => Settings.Quests.Find(id) },
        {
            "rewards in lists", Settings.SpecialValues.SelectMany(value => value.ValueGroups)
                .Where(target => target?.TargetType == ObjType.Item).Select(target => target!.TargetId),
            id => Settings.Items.Find(id)
        },
        { "goods of shops", Settings.Shops.Where(shop => shop.EffectType == ShopGameCore.Effect.GiveItem).Select(shop => shop.Value1), id => Settings.Items.Find(id) },
        { "heroes to draw", Settings.DrawCard.GetGroups().SelectMany(group => group.Value).Select(row => row.HeroXid), id => Settings.Heros.Find(id) },
        { "items of badges", Settings.Badges.SelectMany(badge => new[] { badge.Id, badge.ItemId }), id => Settings.Items.Find(id) },
        { "gifts of logins", Settings.ActivityLoginGift.Select(gift => gift.SpecialValueId), id => Settings.SpecialValues.Find(id) },
        { "lines of events", Settings.ActivityShopSets.Select(shop => (shop.HeroPic * 10000) + shop.TalkId).Concat(Settings.ActivityLoginGift.Select(gift => (gift.CharacterId * 10000) + gift.CharacterDialogue)), id => Settings.Dialog.Find(id) },
    };

    [Theory]
    [MemberData(nameof(References), DisableDiscoveryEnumeration = true)]
    public void WhatIsNamedExists(string what, IEnumerable<uint> ids, Func<uint, object?> find)
    {
        var named = ids.Where(id => id != 0).ToHashSet();
        Assert.NotEmpty(named);
        Assert.True(named.All(id => find(id) != null), $"{what}: {string.Join(", ", named.Where(id => find(id) == null))}");
    }

    [Fact]
    public void RoadsLeadBothWays() =>
        Assert.All(Settings.StageAreas, area => Assert.All(area.AllLinkIds, link => Assert.Contains(area.Id, Settings.StageAreas.Find(link)!.AllLinkIds)));

    /// <summary>The result of a battle is shown only then.</summary>
    [Fact]
    public void StagesThatNeedAnAreaHaveOne() =>
        Assert.Empty(Settings.Stages.Where(stage => !stage.CanNonStageArea && Settings.StageAreas.Find(stage.StageAreaId) == null).Select(stage => stage.Id));

    /// <summary>Every flag but the first waits for the one before it, and every stage of the story for another.</summary>
    [Fact]
    public void TheStoryIsOneRoad()
    {
        var flags = Settings.MainFlag.ToArray();
        Assert.Equal(flags.SkipLast(1).Select(flag => flag.Id), flags.Skip(1).SelectMany(flag => flag.PreMainFlagIDs));
        Assert.Single(Settings.Stages, stage => stage.StageType == MapGameCore.StageType.Main_Simple && stage.PreId.Length == 0);
    }

    /// <summary>The map lists no won battle of the story. Its materials lead back there, to the goals that were missed.</summary>
    [Fact]
    public void WhatTheStoryDropsLeadsBackToItsBattles() => Assert.Empty(
        from stage in Settings.Stages
        where stage.StageType == MapGameCore.StageType.Main_Simple && stage.Opinions.Length > 0
        from drop in stage.DropGroups.SelectMany(drops => drops.DropProbs)
        where drop.uItemId != (uint)ItemDefine.ItemID.Money && !Settings.Items.Find(drop.uItemId)!.GetStages.Contains(stage.Id)
        select $"{stage.Id}: {drop.uItemId}");

    [Fact]
    public void WhateverPaysHasSomethingToGive()
    {
        var random = new MersenneTwister(1);
        Assert.All(Settings.Items.Where(item => item.ItemFunction is ItemFunction.TreasureBox or ItemFunction.SelectBox), box => Assert.NotEmpty(Rewards.Use(box, Settings, random)));
        Assert.All(Settings.Shops.Where(shop => shop.normal_sale == Solution.YES), shop => Assert.NotEmpty(ShopPurchase.GetRewards(shop, 1, Settings)));
        byte[] explorations = [1, 2, 3];
        Assert.All(explorations, kind => Assert.True(ExploreRules.GetNeedTime(Settings, kind) > TimeSpan.Zero));
        Assert.All(explorations, kind => Assert.NotEmpty(ExploreRules.DrawRewards(Settings, kind, random)));
        Assert.All(Settings.ActivityLoginGift, gift => Assert.Equal((int)gift.Days, Rewards.All(Settings.SpecialValues.Find(gift.SpecialValueId)).Length));
    }

    /// <summary>So it reaches the players.</summary>
    [Fact]
    public void TheWholeGameFitsIntoOneStream()
    {
        var sent = new MemoryStream();
        Settings.SaveToSerializeStream(sent);
        var received = TestGameData.New();
        received.LoadFromSerializeStream(new MemoryStream(sent.ToArray()));
        var again = new MemoryStream();
        received.SaveToSerializeStream(again);
        Assert.Equal(sent.ToArray(), again.ToArray());
    }

    private static IEnumerable<uint> SkillBuffs(SkillGameCore.SkillSetting skill) =>
        skill.BonusThenDmgDataS.Concat(skill.DmgThenBonusDataS)
            .Where(bonus => bonus.bonusEffect == SkillGameCore.BonusEffect.Buff)
            .SelectMany(bonus => bonus.pBonusEffectVal.Split('/')).Select(uint.Parse);

    private static IEnumerable<uint> QuestLines(QuestSetting quest) =>
        [quest.QuestDesc, quest.QuestDialog, quest.AcceptDialog, quest.RejectDialog, quest.ScheduleDialog, quest.FinishDialog, quest.NpcEndDialog];
}
