/*
 * Checks the tables of the sample game against each other and against the rules that read them,
 * such as rewards, shop purchases and explorations. The tests share the settings that SampleData
 * loads once. Several collect the offending rows and assert that there are none, so a failure
 * names the rows to correct. The last test sends the whole settings through a stream and back.
 */
using GameCore.BattleGameCore;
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

    [Fact]
    public void WhatIsNamedExists() => Assert.Empty(SettingNotes.Find(SampleData.Tables, out _));

    /// <summary>
    /// If area 1 links to area 2, area 2 must list 1 in turn. A link to an area that does not exist
    /// fails here too, because the result of Find is used at once.
    /// </summary>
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
        // The order of the rows counts. For flags 1, 2, 3 the prerequisites of the second and
        // third, put in one list, must be exactly 1, 2; a flag with two prerequisites or none
        // shifts the list and fails.
        var flags = Settings.MainFlag.ToArray();
        Assert.Equal(flags.SkipLast(1).Select(flag => flag.Id), flags.Skip(1).SelectMany(flag => flag.PreMainFlagIDs));
        // Exactly one simple main stage may have no stage before it: the start of the road.
        Assert.Single(Settings.Stages, stage => stage.StageType == MapGameCore.StageType.Main_Simple && stage.PreId.Length == 0);
    }

    /// <summary>The map lists no won battle of the story. Its materials lead back there, to the goals that were missed.</summary>
    [Fact]
    public void LentHeroesCanWalk() => Assert.All(
        Settings.Stages.SelectMany(stage => stage.helping_hero).Select(id => Settings.Enemys.Find(id)).OfType<EnemySetting>(),
        hero => Assert.True(hero is { Move: > 0, Jump: > 0 }, hero.Name));

    /// <summary>
    /// Drops come from the stage's own groups and from its AlertMonsters. For a story stage with
    /// challenges, each such item except money must name the stage in GetStages; otherwise it is
    /// listed as "stage: item".
    /// </summary>
    [Fact]
    public void WhatTheStoryDropsLeadsBackToItsBattles() => Assert.Empty(
        from stage in Settings.Stages
        where stage.StageType == MapGameCore.StageType.Main_Simple && stage.Opinions.Length > 0
        from item in stage.DropGroups.SelectMany(drops => drops.DropProbs).Select(drop => drop.uItemId)
            .Concat(stage.AlertMonsters.SelectMany(enemy => Settings.Enemys.Find(enemy)!.DropItem)).Distinct()
        where item != (uint)ItemDefine.ItemID.Money && !Settings.Items.Find(item)!.GetStages.Contains(stage.Id)
        select $"{stage.Id}: {item}");

    [Fact]
    public void WhateverPaysHasSomethingToGive()
    {
        // A fixed seed, so that a failing draw can be repeated.
        var random = new MersenneTwister(1);
        Assert.All(Settings.Items.Where(item => item.ItemFunction is ItemFunction.TreasureBox or ItemFunction.SelectBox), box => Assert.NotEmpty(Rewards.Use(box, Settings, random)));
        Assert.All(Settings.Shops.Where(shop => shop.normal_sale == Solution.YES), shop => Assert.NotEmpty(ShopPurchase.GetRewards(shop, 1, Settings)));
        byte[] explorations = [1, 2, 3];
        Assert.All(explorations, kind => Assert.True(ExploreRules.GetNeedTime(Settings, kind) > TimeSpan.Zero));
        Assert.All(explorations, kind => Assert.NotEmpty(ExploreRules.DrawRewards(Settings, kind, random)));
        // The days of a login gift must match its rewards in number: a gift of 7 days needs a
        // special value with 7 rewards.
        Assert.All(Settings.ActivityLoginGift, gift => Assert.Equal((int)gift.Days, Rewards.All(Settings.SpecialValues.Find(gift.SpecialValueId)).Length));
    }

    /// <summary>Boxes are sold for star glass.</summary>
    [Fact]
    public void ABoxTellsWhatMayBeInIt() => Assert.Empty(
        from box in Settings.Items
        where box.ItemFunction is ItemFunction.TreasureBox or ItemFunction.SelectBox
        from find in Rewards.All(Settings.SpecialValues.Find(box.FuncValue1))
        let words = Settings.Items.Find(find.SettingId)!.ItemName + (find.Amount > 1 ? $" ×{find.Amount}" : "")
        where !box.ItemDesc.Contains(words)
        select $"{box.ItemName}: {words}");

    /// <summary>So it reaches the players.</summary>
    [Fact]
    public void TheWholeGameFitsIntoOneStream()
    {
        // Two saves are compared instead of two object trees: whatever loading loses or alters
        // shows up as different bytes in the second save. ToArray gives the reader a stream that
        // starts at 0, while the written one stands at its end.
        var sent = new MemoryStream();
        Settings.SaveToSerializeStream(sent);
        var received = TestGameData.New();
        received.LoadFromSerializeStream(new MemoryStream(sent.ToArray()));
        var again = new MemoryStream();
        received.SaveToSerializeStream(again);
        Assert.Equal(sent.ToArray(), again.ToArray());
    }
}
