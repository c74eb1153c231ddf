/*
 * Builds the biggest monster, badge and item loads that the sample settings allow and checks that
 * each, once written, fits one frame. The monster and badge tests read their limit from the
 * settings and fill it by cycling through the kinds; the item test takes one record of each kind.
 * All end in the same size check.
 */
using GameCore.BadgesGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.Tests.Wire;
using Norv.Network.Protocols;
using Norv.Utilities;

namespace GameCore.Tests.Sample;

/// <summary>A login cannot split its loads, so even what a player at every limit owns has to fit one frame each.</summary>
public class LargestLoadTests
{
    private const int MaxFrameSize = ushort.MaxValue;

    /// <summary>
    /// Shared by the tests of this class, so the values one test draws can depend on which ran
    /// before it.
    /// </summary>
    private static readonly MersenneTwister Random = new(1);
    private static readonly DateTime Now = new(2026, 1, 5);

    [Fact]
    public void AFullCageFits()
    {
        SampleData.Settings.TryGetSysVal(SysValSetting.ID.MaxMonsterCount, out int count);
        var kinds = SampleData.Settings.Monsters.ToArray();
        // The index wraps around the kinds, so with 3 kinds the fourth monster is of the first
        // kind again. This fills the cage however few kinds there are.
        Check(new M2C_LoadMonster { Datas = [.. Enumerable.Range(0, count).Select(i => MakeMonster(kinds[i % kinds.Length]))] });
    }

    [Fact]
    public void AFullBadgeBoxFits()
    {
        SampleData.Settings.TryGetSysVal(SysValSetting.ID.MaxBadgeCount, out int count);
        var kinds = SampleData.Settings.Badges.ToArray();
        Check(new M2C_LoadBadge
        {
            BadgeDatas = [.. Enumerable.Range(0, count).Select(i => BadgeRules.Create(Guid.NewGuid(), kinds[i % kinds.Length].Id, SampleData.Settings, Random, Now)!)],
        });
    }

    /// <summary>
    /// Items are bounded by their kinds, not by a count setting: one stack and one log entry for
    /// each.
    /// </summary>
    [Fact]
    public void EveryItemFits() => Check(new M2C_LoadItem
    {
        Datas = [.. SampleData.Settings.Items.Select(item => new ItemData(Guid.NewGuid(), item.Id, 99) { Id = Guid.NewGuid(), CreateTime = Now, UpdateTime = Now })],
        LogDatas = [.. SampleData.Settings.Items.Select(item => new ItemLog(Guid.NewGuid(), item.Id, 999))],
    });

    /// <summary>
    /// Fills everything that takes space: a name, all skill slots and all gene slots. The skill ids
    /// are just 1 up to the maximum, since only the written size matters here.
    /// </summary>
    private static MonsterData MakeMonster(MonsterSetting setting)
    {
        var monster = MonsterCreation.Create(Guid.NewGuid(), setting, 50, SampleData.Settings, Random, Now);
        monster.Name = "A name of its own";
        monster.SkillDatas = [.. Enumerable.Range(1, (int)MonsterDefine.MaxSkillCount).Select(skill => new MonsterSkillData(monster.Id, (uint)skill))];
        monster.UpdateGeneData([.. Enumerable.Range(1, (int)MonsterDefine.MaxGeneSlot).Select(slot => MakeGene(monster, (byte)slot))]);
        return monster;
    }

    private static MonsterGeneData MakeGene(MonsterData monster, byte slot)
    {
        var gene = new MonsterGeneData(Guid.NewGuid(), monster.Id, MonsterGeneData.GeneType.HP, slot, MonsterDefine.MaxGeneLevel, 0);
        // The sub-values carry the gene's id, so the gene has to exist first. Each gene gets
        // three, all active.
        gene.UpdateSubValueData([.. Enumerable.Range(1, 3).Select(able => new GeneSubValueData(gene.Id, (MonsterGeneSetting.GeneAbleType)able, able, GeneSubValueData.State.Active))]);
        return gene;
    }

    /// <summary>
    /// The lower bound of 1 keeps an empty write from passing as a fit.
    /// </summary>
    private static void Check(ProtocolBase load) => Assert.InRange(Frames.Write(load).Length, 1, MaxFrameSize);
}
