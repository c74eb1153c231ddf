/*
 * Exercises the monster rules: fusion, release, skills, feeding, genes and the records that open
 * gene slots. Each test adds monsters to a fresh player and sends requests that name them by id,
 * mostly through small local functions that fill in the unchanging arguments. What a monster has
 * done is kept in the player's monster logs, apart from the monster. IsOpen joins the two by
 * reading a count from the logs and testing it against the gene's condition.
 */
using GameCore.CoinsGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillFragsGameCore;

namespace GameCore.Tests.Growth;

public class MonsterRulesTests
{
    /// <summary>
    /// Fusion and release take a set of monster ids; it stays empty here, so no monster is held
    /// back by it.
    /// </summary>
    private static readonly HashSet<Guid> NobodyAway = [];

    private readonly Player player = new();

    [Theory]
    [InlineData(10u, 16u)]
    [InlineData(null, 6u)]
    public void SkillsOfOneGroupBecomeOneStackOfFragments(uint? before, uint after)
    {
        // A null before stands for a player without a stack, which is different from a stack of
        // zero.
        SkillFragData[] frags = before is { } count ? [new SkillFragData(Player.Id, 201, count)] : [];
        MonsterSkillData[] skills = [new(default, 2011), new(default, 2012), new(default, 999)];
        // Skills 2011 and 2012 belong to group 201 and bring 3 fragments each; 999 has no setting
        // and is skipped. addCount is the gain alone, Count the new total, 10 + 6 = 16.
        var gain = Assert.Single(skills.MonsterSkillConvertToFrag(Player.Id, player.Settings, frags));
        Assert.Equal((6u, after), (gain.addCount, gain.skillFragData!.Count));
        // An existing stack is raised in place, not replaced by a new object. Without a stack the
        // list is empty and this check passes by itself.
        Assert.All(frags, frag => Assert.Same(frag, gain.skillFragData));
    }

    [Fact]
    public void AFusionUsesUpItsMaterialsAndIsRemembered()
    {
        // The skills are two levels of one group, so the fusion has to choose between them.
        var (slime, wolf) = (player.AddMonster(1, 2011), player.AddMonster(2, 2012));
        var reply = Fuse(wolf, slime);
        Assert.Equal(M2C_MonsterFusion.Result.Success, reply.result);
        Assert.Equal([reply.UpdateMonster!], player.Monsters.GetAll());
        // Of the same skill the higher level is kept; the other one turns into fragments.
        Assert.Equal((3u, 2012u), (reply.UpdateMonster!.SettingId, Assert.Single(reply.UpdateMonster.SkillDatas).SkillId));
        Assert.Equal(3u, Assert.Single(reply.AddSkillFragDatas!).Count);
        // The log is found by the setting ids of the two materials and holds the setting id of the
        // result.
        Assert.Equal("3", player.FusionLogs.TryGet(2, 1)!.Log);
        Assert.Equal(988, player.Coins.Money);
        // Both materials are gone after the first fusion, so their ids are no longer found and the
        // first one is reported.
        Assert.Equal(M2C_MonsterFusion.Result.NoMonster1, Fuse(wolf, slime).result);
    }

    /// <summary>
    /// Here the monster with the lower skill 2011 is the first material, whereas the test above
    /// passes it second.
    /// </summary>
    [Fact]
    public void TheLowerOfTwoLikeSkillsBecomesFragmentsAlsoIfItComesFirst() =>
        Assert.Equal(3u, Assert.Single(Fuse(player.AddMonster(1, 2011), player.AddMonster(2, 2012)).AddSkillFragDatas!).Count);

    [Fact]
    public void TooManySkillsAreLeftToThePlayersChoice()
    {
        // The six skills come from six groups, so none can be merged away and all compete for a
        // place.
        var monster = Fuse(player.AddMonster(1, 2011, 2021, 2051), player.AddMonster(1, 2031, 2041, 2061)).UpdateMonster!;
        // Until the player has chosen, the monster carries a placeholder setting and the OnFusion
        // state, which SelectSkill requires.
        Assert.Equal((MonsterDefine.FusionFaultMonsterID, (byte)MonsterData.MonsterState.OnFusion), (monster.SettingId, monster.State));

        // Skills 2051 and 2061 are both unique and only one such skill is allowed. The refusals
        // leave the monster in its state, so the later choice can still succeed.
        Assert.Equal(M2C_MonsterFusionSelectSkill.Result.UniqueSkillCountError, Select(2051, 2061));
        Assert.Equal(M2C_MonsterFusionSelectSkill.Result.SelectSkillDuplicate, Select(2051, 2051));
        // 2012 is a valid skill but not one this monster holds; it has 2011 of that group.
        Assert.Equal(M2C_MonsterFusionSelectSkill.Result.SelectSkillError, Select(2012));
        Assert.Equal(M2C_MonsterFusionSelectSkill.Result.Success, Select(2051, 2011));
        // The successful choice ended the OnFusion state, so a second one is refused.
        Assert.Equal(M2C_MonsterFusionSelectSkill.Result.StateError, Select(2051));
        // The skills keep the order of the request, not the order they had before.
        Assert.Equal([2051u, 2011u], monster.SkillDatas.Select(skill => skill.SkillId));

        M2C_MonsterFusionSelectSkill.Result Select(params uint[] skills) => MonsterFusion.SelectSkill(
            new C2M_MonsterFusionSelectSkill { MonsterId = monster.Id, TargetSkills = [.. skills.Select(skill => new MonsterSkillData(monster.Id, skill))] },
            player.Monsters, player.Settings, Player.Now).result;
    }

    [Fact]
    public void AReleaseTakesNoMonsterTwiceAndNoneThatIsLocked()
    {
        var (monster, locked) = (player.AddMonster(1, 2011), player.AddMonster(1));
        MonsterCare.ToggleLock(new C2M_MonsterLock { MonsterId = locked.Id }, player.Monsters);
        // One locked monster refuses the whole request, and it is reported as not found. The other
        // monster stays and can be released next.
        Assert.Equal(M2C_ReleaseMonster.Result.NotFindedMonster, Release(monster.Id, locked.Id).result);
        // Tuple elements are evaluated from left to right, so the coins are read after the
        // release. The id sent twice is paid once: 1000 + 50.
        Assert.Equal((50, 1050), (Release(monster.Id, monster.Id).RewardMoney, player.Coins.Money));
        Assert.Equal([locked], player.Monsters.GetAll());

        M2C_ReleaseMonster Release(params Guid[] ids) =>
            MonsterCare.Release(new C2M_ReleaseMonster { MonsterIds = ids }, player.Monsters, NobodyAway, player.Settings, player.Purse);
    }

    [Fact]
    public void SkillsAreLearnedAndRaisedWithFragments()
    {
        var monster = player.AddMonster(1, 2051);
        // Stacks are kept by skill group: 201 pays for 2011 and 2012, 206 for 2061.
        player.SkillFrags.UpdateSkillFrag([new SkillFragData(Player.Id, 201, 12), new SkillFragData(Player.Id, 206, 12)]);
        M2C_MonsterLearnSkill.Result Learn(uint skill) =>
            MonsterSkills.Learn(new C2M_MonsterLearnSkill { MonsterId = monster.Id, SkillId = skill }, player.Monsters, player.Settings, player.Purse).result;
        M2C_StrengthenMonsterSkill.Result Strengthen(uint skill) =>
            MonsterSkills.Strengthen(new C2M_StrengthenMonsterSkill { MonsterId = monster.Id, SkillId = skill }, player.Monsters, player.Settings, player.Purse).result;

        // The monster already has the unique skill 2051, so 2061 is refused although its fragments
        // are there.
        Assert.Equal(M2C_MonsterLearnSkill.Result.UniqueSkillIsLearned, Learn(2061));
        Assert.Equal(M2C_MonsterLearnSkill.Result.SkillFragNotEnough, Learn(2021));
        Assert.Equal(M2C_MonsterLearnSkill.Result.Success, Learn(2011));
        Assert.Equal(M2C_StrengthenMonsterSkill.Result.Success, Strengthen(2011));
        // Raising 2011 turned it into 2012, so the next request has to name the new id; that one
        // is already the highest.
        Assert.Equal(M2C_StrengthenMonsterSkill.Result.SkillLvIsMax, Strengthen(2012));
        // Learning and raising took 10 of the 12 fragments of group 201.
        Assert.Equal(2u, player.SkillFrags.GetAll().First().Count);
    }

    [Fact]
    public void FeedingEndsAtTheLevelsLimitAndOpensAGeneSlot()
    {
        var monster = player.AddMonster(1);
        M2C_FeedMonster.ResultType Feed(uint amount) => MonsterGrowth.Feed(
            new C2M_FeedMonster { MonsterId = monster.Id, ItemId = 4, Amount = amount }, player.Monsters, player.Settings, player.Purse).Result;

        // Three feedings exceed the limit and are refused as a whole, not cut down to the two that
        // would fit.
        Assert.Equal(M2C_FeedMonster.ResultType.FeedTimesFull, Feed(3));
        Assert.Equal(M2C_FeedMonster.ResultType.Success, Feed(2));
        Assert.Equal((20u, 8), (monster.ReinHp, player.Items.GetItemCount(4)));
        // Feeding alone does not open the slot. The caller has to report it with RegisterFeeding,
        // because the condition is counted in the logs.
        Assert.False(IsOpen(monster, 1));
        player.MonsterLogs.RegisterFeeding(monster, 2, player.Monsters.GetAll(), player.Settings);
        Assert.True(IsOpen(monster, 1));
        // The index starts at 0 and each slot has its own condition; opening slot 1 leaves slot 2
        // closed.
        Assert.False(IsOpen(monster, 2));
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(2, 1)]
    public void AMonsterOnlyFightsBesideItsOwnKindIfThereIsAnother(int fighters, int together)
    {
        // The fighters share setting 1, so they also share one log, which Assert.Single relies on
        // below.
        MonsterData[] party = [.. Enumerable.Range(0, fighters).Select(_ => player.AddMonster(1))];
        (party[0].Gene, party[0].Level) = (8, 6);
        var log = Assert.Single(player.MonsterLogs.RegisterBattle(party, [101], player.Monsters.GetAll(), player.Settings));
        // The first two counts rise once for the battle, not once for each fighter. The third
        // rises only if a second monster of the same kind took part.
        Assert.Equal([1, 1, together], log.FinCounts.Take(3));
        Assert.Equal(6, log.Level);
    }

    [Fact]
    public void AGeneIsOpenedRaisedAndRedrawn()
    {
        var monster = player.AddMonster(1);
        player.Items.Put(Player.Id, 1, 10, Player.Now);
        // The slot's condition is not met until the monster's level is raised to 2 below.
        Assert.Equal(M2C_StrengthenGene.Result.OpenConditionNotAchieve, Strengthen(MonsterGeneData.GeneType.HP));
        monster.Level = 2;
        // The slot takes one type of gene, so Atk is refused even now that it is open.
        Assert.Equal(M2C_StrengthenGene.Result.GeneTypeError, Strengthen(MonsterGeneData.GeneType.Atk));
        // Drawing needs a gene that has been strengthened at least once.
        Assert.Equal(M2C_DrawMonsterGene.Result.PreGeneNotOpen, Draw().result);
        // The first pass creates the gene at level 1, so it takes MaxGeneLevel payments, not one
        // fewer, to reach the top.
        for (var level = 1; level <= MonsterDefine.MaxGeneLevel; level++)
            Assert.Equal(M2C_StrengthenGene.Result.Success, Strengthen(MonsterGeneData.GeneType.HP));
        Assert.Equal(M2C_StrengthenGene.Result.GeneLvMax, Strengthen(MonsterGeneData.GeneType.HP));
        Assert.Equal((10, 900), (player.Items.GetItemCount(1), player.Coins.Money));

        var gene = Assert.Single(monster.GeneDatas);
        // The first draw becomes active at once. Later draws wait among the inactive values until
        // they are confirmed.
        Assert.True(Draw().IsFirst);
        var first = gene.ActivationSubValues;
        Assert.Equal(2, first.Length);
        Assert.False(Draw().IsFirst);
        // A further draw replaces the waiting values instead of adding to them, so two remain, not
        // four, and the active ones stay untouched.
        Draw();
        Assert.Equal(first, gene.ActivationSubValues);
        // ToArray runs the query now. A lazy one would read the list after Confirm has emptied it.
        var drawn = gene.InactivationSubValues.Select(subValue => subValue.Value).ToArray();
        Assert.Equal(2, drawn.Length);
        var confirm = new C2M_ConfirmChangeGene { MonsterId = monster.Id, GeneType = (byte)MonsterGeneData.GeneType.HP, Slot = 1 };
        Assert.Equal(M2C_ConfirmChangeGene.Result.Success, MonsterGenes.Confirm(confirm, player.Monsters, Player.Now).result);
        Assert.Equal(drawn, gene.ActivationSubValues.Select(subValue => subValue.Value));
        Assert.Empty(gene.InactivationSubValues);

        // The callback's second argument is not needed, since IsOpen finds the condition from the
        // monster's gene and the slot index.
        M2C_StrengthenGene.Result Strengthen(MonsterGeneData.GeneType type) => MonsterGenes.Strengthen(
            new C2M_StrengthenGene { MonsterId = monster.Id, GeneType = (byte)type, Slot = 1 },
            player.Monsters, (owner, _, index) => IsOpen(owner, index), player.Settings, player.Purse).result;

        M2C_DrawMonsterGene Draw() => MonsterGenes.Draw(
            new C2M_DrawMonsterGene { MonsterId = monster.Id, GeneType = (byte)MonsterGeneData.GeneType.HP, Slot = 1, UseItem = 3 },
            player.Monsters, player.Settings, player.Random, player.Purse);
    }

    /// <summary>
    /// Stage 5 was cleared with rate 2, which meets 1; stage 6 has rate 0 and does not. The last
    /// two cases leave the count at 9: one only asks whether monster 1 is on record, the other
    /// compares the count it was given with 9.
    /// </summary>
    [Theory]
    [InlineData(GeneOpenType.ClearOrderStage, 5, 1, 2, true)]
    [InlineData(GeneOpenType.ClearOrderStage, 6, 1, 0, false)]
    [InlineData(GeneOpenType.HaveMonsterQuantity, 0, 2, 1, false)]
    [InlineData(GeneOpenType.GetTargetMonster, 1, 0, 9, true)]
    [InlineData(GeneOpenType.FeedMonster, 1, 9, 9, true)]
    public void RecordsDecideWhatOpensAGeneSlot(GeneOpenType type, uint target, int num, int progress, bool isOpen)
    {
        // Starts at 9 so that a type which works out its own progress can be told from one that
        // uses the count passed in.
        var count = 9;
        Assert.Equal(isOpen, player.MonsterLogs.CheckFinComplete(
            ref count, new MonsterData(), new MonsterGeneSetting.OpenCondition(type, target, num), 1, new CoinData(), [],
            [new StageData { StageId = 5, Rate = 2 }, new StageData { StageId = 6 }], [], [new MonsterLogData { SettingId = 1 }]));
        Assert.Equal(progress, count);
    }

    /// <summary>
    /// The first row names two ability types, the second has three values but one open condition,
    /// and the third is of the drawn type without any probabilities.
    /// </summary>
    [Theory]
    [InlineData("type='升級' able_type1='HP' able_val1='1' able_type2='攻擊力' able_val2='1'", "able type count error")]
    [InlineData("type='升級' able_val1='1' able_val2='1' able_val3='1' open_type1='自身等級'", "OpenConditions count error")]
    [InlineData("type='洗鍊' able_val1='1' able_val2='1' able_val3='1'", "類型是洗鍊但是卻沒有填機率")]
    public void AnUnusableGeneRowStopsTheLoad(string columns, string error)
    {
        var failure = Assert.ThrowsAny<Exception>(() => TestGameData.Load(("monster_gene.xml", $"<monster_gene id='1' {columns}/>")));
        // ToString includes inner exceptions, so the text is found even if the loader wraps the
        // error in another one.
        Assert.Contains(error, failure.ToString());
    }

    /// <summary>
    /// Only the ids are sent, so a material that has already been used up can be passed again to
    /// test the refusal.
    /// </summary>
    private M2C_MonsterFusion Fuse(MonsterData material1, MonsterData material2) => MonsterFusion.Fuse(
        new C2M_MonsterFusion { MonsterId1 = material1.Id, MonsterId2 = material2.Id },
        player.Monsters, player.MonsterLogs, player.FusionLogs, NobodyAway, player.Settings, player.Random, player.Purse);

    /// <summary>
    /// The gene must have a row in the settings, and index must lie within its conditions.
    /// </summary>
    private bool IsOpen(MonsterData monster, int index)
    {
        var condition = player.Settings.MonsterGenes.Find(monster.Gene)!.OpenConditions[index];
        // The logged count is only the starting value; CheckFinComplete may overwrite it for
        // conditions that are measured from the player's present state.
        var count = player.MonsterLogs.GetFinCount(monster, condition, index);
        return player.MonsterLogs.CheckFinComplete(
            ref count, monster, condition, 1, player.Coins, player.Heros.GetAll(), [], player.Items.GetAll(), player.MonsterLogs.GetAll());
    }
}
