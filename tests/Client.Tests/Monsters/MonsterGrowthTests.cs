/*
 * Raises one slime through the tabs of its page: levels, feeding, skills, genes and stars. Begin
 * writes the player's record, lets the test change it, restarts the client and opens the slime's
 * page; Go then switches tabs. The tests press the real buttons and compare the page with the
 * client's managers, which follow the server's answers. Buttons that cost something are mostly
 * pressed twice, to show that a double click sends one request. Tests with LoseLine change the
 * record as the server would have done, but let the answer get lost, so the client has to find the
 * new state when it signs in again.
 */
using Assets.Modules.Items;
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using ItemSpace;
using MonsterSpace;
using Norv.Network.Protocols;
using PracticeServer.Players;
using Vyr.Engine;
using Vyr.Ui;
using Vyr.Units;
using Vyr.World;
using PageType = MonsterSpace.MonsterFunctionPage.PageType;

namespace Client.Tests.Monsters;

/// <summary>A Moss Slime is raised on every tab, and the server's records follow.</summary>
public sealed class MonsterGrowthTests : SignedInScreenTest
{
    private const uint MossSlime = 30003;
    private const uint Berry = 151;
    private const uint Prism = 161;
    private const uint Dust = 181;
    /// <summary>
    /// These two are skill groups, not skills: Harden at level 1 is skill 3051 and at level 2 it is
    /// 3052.
    /// </summary>
    private const uint ThornLash = 303;
    private const uint Harden = 305;

    /// <summary>
    /// The id is fixed for the whole test, so the slime can be found again after a restart.
    /// </summary>
    private readonly Guid _slime = Guid.NewGuid();

    /// <summary>
    /// Looked up on each use, so that every assertion sees the latest state; it fails if the slime
    /// is gone.
    /// </summary>
    private MonsterData Slime => Get<MonsterManager>().GetAll().Single(monster => monster.Id == _slime);

    [Fact]
    public void AMonsterGainsLevelsEatsAndWakesAGeneByEating()
    {
        Begin(record => Give(record, Dust, 1));

        // A slow click uses one, too.
        var food = Player.Await<ExpItemObj>(cell => cell.ItemSetting!.FuncValue1 == 100);
        var held = food.ItemCount;
        Player.Hold(food, 0.45f);
        Assert.Equal(held - 1, food.ItemCount);
        // The page counts ahead: it shows level 2 while the manager still has 1. The food is
        // settled with the server when the tab is left, which the next lines wait for.
        Assert.Equal(("2", 1), (Player.Read<StrengthenMonsterPage>("Lv"), Slime.Level));
        Go(PageType.Feed);
        Player.WaitFor(() => Slime.Level == 2);
        Go(PageType.Strengthen);
        Player.Press<StrengthenMonsterPage>("AutoLvUpBtn");
        Player.Press<AutoLvUpWnd>("OKClickBtn");
        Player.Await<Vyr.Units.LevelUpAnim>();
        // Levelling stops at 12, the player's own level from Begin; experience beyond that is
        // kept, and the button goes dead.
        Assert.Equal(12, Slime.Level);
        Assert.NotEqual(0u, Slime.Exp);
        Assert.False(Player.CanPress<StrengthenMonsterPage>("AutoLvUpBtn"));

        Go(PageType.Gene);
        Player.Press<GenePage>("GeneSlot2");
        Player.WaitFor(() => Player.Read<GenePage>("IfVal") == "Feed Moss Slime (0/10)");
        // Pressed before the condition is met, to see the refusal; nothing has been fed yet.
        Player.Press<GenePage>("DrawBtn");
        Assert.Equal("This gene is still waiting for something.", Player.ReadMessage());

        Go(PageType.Feed);
        Player.Press(Player.Await<FeedObj>(cell => Player.Read(cell, "Name") == Settings.Items.Find(Berry)!.ItemName));
        // Holding the button runs the number up to 12, and one step back makes 11, enough for the
        // 10 that the gene waits for.
        Player.Hold(Spot.In<MassFeedWnd>("PlusBtn"), 2);
        Assert.Equal("12", Player.Read<MassFeedWnd>("SelectNum"));
        Player.Press<MassFeedWnd>("MinusBtn");
        // Both are read before feeding, since the window and its promise are gone afterwards.
        var (promised, berries) = (Player.Read<MassFeedWnd>("AbleChanges/After"), Count(Berry));
        PressTwiceForOneRequest(Spot.In<MassFeedWnd>("FeedBtn"));
        Player.AwaitGone<MassFeedWnd>();
        // The eleven berries count as eleven meals although they go out in one request.
        Assert.Equal((11u, berries - 11), (Slime.FeedTimes, Count(Berry)));
        // The page shows the promised value, and 1 is what is left of the 12 that could be chosen.
        Assert.Equal((promised, "1"), (Player.Read<FeedPage>("AbleValue"), Player.Read<FeedPage>("FeedTimes")));

        Go(PageType.Gene);
        Assert.Equal("Feed Moss Slime (11/10)", Player.Read<GenePage>("IfVal"));
        PressTwiceForOneRequest(Spot.In<GenePage>("DrawBtn"));
        // The gene exists only once the server has answered, so this waits instead of asserting at
        // once.
        Player.WaitFor(() => Slime.GeneDatas.Length == 1);
        Assert.Equal(("Lv.1", "19"), (Player.Read<GenePage>("GeneLvVal"), Player.Read<GenePage>("Main/AbleValue")));
        // The end of a double click takes no step that has just come under the pointer.
        Player.Press<GenePage>("DrawBtn");
        // After a second the button acts again, and this press gets the answer that the one before
        // it did not.
        Player.Pass(1);
        Player.Press<GenePage>("DrawBtn");
        Assert.Equal("You do not have enough of the materials.", Player.ReadMessage());
        Player.Press<GenePage>("MaterialIcon");
        // The single Dust from the start went into waking the gene, and the next step asks for 2.
        Assert.Equal("0 / 2", Player.Read<GetWayWnd>("NeedNum"));
    }

    [Fact]
    public void ASkillIsLearnedRaisedAndForgotten()
    {
        // Harden's 14 echoes are meant to pay for learning and for one step up; the numbers below
        // follow from them.
        Begin(record => record.SkillFrags = [new(record.Character.Id, Harden, 14), new(record.Character.Id, ThornLash, 4)]);
        Go(PageType.Skill);

        Player.Press<MonsterSkillPage>("LearnBtn");
        Assert.DoesNotContain(Player.All<SelectSkillObj>(), cell => cell.SkillSetting!.Name is "Splash" or "Claw");
        // Confirming with nothing chosen only closes the page; no request may go out.
        var sent = Network.SentCount;
        Player.Press<SelectSkillPage>("OKBtn");
        Player.AwaitGone<SelectSkillPage>();
        Assert.Equal(sent, Network.SentCount);
        Player.Press<MonsterSkillPage>("LearnBtn");
        Player.Press(Offered(Harden));
        // The press on Thorn Lash, which has 4 echoes, must leave Harden chosen: 3051 is what gets
        // learned.
        Player.Press(Offered(ThornLash));
        PressTwiceForOneRequest(Spot.In<SelectSkillPage>("OKBtn"));
        Player.WaitFor(() => Slime.GetSkillData(3051) != null);

        PressTwiceForOneRequest(Spot.In<MonsterSkillPage>("StrengthenBtn"));
        Player.WaitFor(() => Slime.GetSkillData(3052) != null);
        // Learning and the step up have used 13 of the 14 echoes together, so 1 is left, too few
        // for the next step.
        Assert.Equal(("2/5", "1"), (Player.Read<MonsterSkillPage>("Slot1/Level"), Player.Read<MonsterSkillPage>("MaterialCount")));
        // Lets the pause after the double click run out, so that the next press is answered.
        Player.Pass(1);
        Player.Press<MonsterSkillPage>("StrengthenBtn");
        Assert.Equal("You do not have enough echoes.", Player.ReadMessage());

        Player.Press<MonsterSkillPage>("ForgetBtn");
        Assert.Equal("You get back 5 × Echo of Harden.", Player.Read<AlertForgetSkill>("WarningVal"));
        Player.Press<AlertForgetSkill>("ForgetBtn");
        Player.Await<AlertRewardList>();
        Assert.Empty(Slime.SkillDatas);
        // The 1 echo that was left and the 5 given back make 6.
        Assert.Equal(6u, Get<SkillFragManager>().GetAll().Single(frag => frag.SkillGroupId == Harden).Count);

        static SelectSkillObj Offered(uint group) => Player.Await<SelectSkillObj>(cell => cell.SkillSetting!.GroupID == group);
    }

    [Fact]
    public void KnownSkillsStandInTheSameOrderWhileAnotherIsLearned()
    {
        // Harden is stored first, yet Thorn Lash must be shown first: the order goes by skill and
        // not by when it was learned.
        Begin(record => record.Monsters[0].SkillDatas = [new(_slime, 3051), new(_slime, 3031)]);
        Go(PageType.Skill);
        Assert.Contains("Thorn Lash", Player.Read<MonsterSkillPage>("NowSkill/SkillName"));
        // Two skills are known, so the third slot is free and offers to learn one.
        Player.Press<MonsterSkillPage>("Slot3");
        Player.Press<MonsterSkillPage>("LearnBtn");
        Player.Await<TargetSkillObj>();
        // The lines are sorted by the index they display, so the check follows what the player
        // reads and not the order in which All finds them.
        Assert.Equal(["Thorn Lash", "Harden"], Player.All<TargetSkillObj>().OrderBy(line => Player.Read(line, "Index")).Select(line => Player.Read(line, "SkillName")));
    }

    [Fact]
    public void ASpecialSkillIsCalledOneEverywhere()
    {
        // The word must be the same on the skill page, in the preview and in the cells of the
        // detail window.
        Begin(record => record.Monsters[0].SkillDatas = [new(_slime, 3131)]);
        Go(PageType.Skill);
        Assert.Equal("Special", Player.Read<MonsterSkillPage>("NowSkill/SkillTypeVal"));
        Player.Press<MonsterSkillPage>("SkillPreviewBtn");
        Assert.Equal("Special", Player.Read<SkillPreviewWnd>("SkillTypeVal"));
        Player.Press<SkillPreviewWnd>("BackBtn");
        Player.Press<MonsterFunctionPage>("MonsterDetailBtn");
        Player.PressTab(Spot.In<MonsterDetailWnd>("TabBox"), 1);
        Assert.Contains(Player.All<SkillInfoObj>(), cell => Player.Read(cell, "SkillTypeVal") == "Special");
    }

    [Fact]
    public void AGrownGeneDrawsValuesAndThePlayerChooses()
    {
        Begin(record =>
        {
            record.Monsters[0].Level = 5;
            // Level 9 is one step short of 10, from where the same button draws values instead of
            // raising the gene.
            record.Monsters[0].GeneDatas = [new(Guid.NewGuid(), _slime, MonsterGeneData.GeneType.HP, 1, 9, 0)];
            Give(record, Dust, 99);
            // Three Prisms pay for exactly three draws: the first one, the redraw and the one
            // after coming back to the tab. The fourth is refused below.
            Give(record, Prism, 3);
        });
        Go(PageType.Gene);
        Player.Press<GenePage>("DrawBtn");
        Player.WaitFor(() => Slime.GeneDatas[0].Level == 10);

        Draw();
        // With no old values to compare, the first draw counts at once, so there are three active
        // values already and no button to cancel.
        var first = Active();
        Assert.Equal(3, first.Length);
        Assert.False(Player.Sees<CheckChangeGeneWnd>("CancelBtn"));
        Player.Press<CheckChangeGeneWnd>("ReDrawGeneBtn");
        // Closing would throw away a paid draw, so the window asks first.
        Player.Press<CheckChangeGeneWnd>("CloseBtn");
        Assert.Equal("What was drawn is lost then. Keep the old ones?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.AwaitGone<CheckChangeGeneWnd>();
        // The redraw was given up, so the values of the first draw must still be the active ones.
        Assert.Equal(first, Active());
        Go(PageType.Feed);
        Go(PageType.Gene);

        Draw();
        // Drawn but not yet taken: the server keeps these beside the active ones until the player
        // decides.
        var drawn = Slime.GeneDatas[0].InactivationSubValues.Select(value => value.Value).ToArray();
        Assert.Equal($"{first[0]}", Player.Read<CheckChangeGeneWnd>("BeforeAbleGrid/Sub1/AbleValue"));
        Assert.Equal($"{drawn[0]}", Player.Read<CheckChangeGeneWnd>("AfterAbleGrid/Sub1/AbleValue"));
        Player.Press<CheckChangeGeneWnd>("ReDrawGeneBtn");
        Assert.Equal("You do not have enough of the materials.", Player.ReadMessage());

        // It was paid for, so the choice outlives the game.
        ComeBackWith(_ => { });
        MonsterWnd.Open(pageType: PageType.Gene);
        // The window comes up by itself with the same values, because the pending draw is part of
        // the gene's record.
        Assert.Equal($"{drawn[0]}", Player.Read<CheckChangeGeneWnd>("AfterAbleGrid/Sub1/AbleValue"));
        Assert.False(Player.Sees<CheckChangeGeneWnd>("ReDrawGeneBtn"));
        Player.Press<CheckChangeGeneWnd>("ConfirmBtn");
        Player.AwaitGone<CheckChangeGeneWnd>();
        // Confirming turns the drawn values into the active ones.
        Assert.Equal(drawn, Active());
        Assert.Equal($"{drawn[2]}", Player.Read<GenePage>("Sub3/AbleValue"));

        float[] Active() => [.. Slime.GeneDatas[0].ActivationSubValues.Select(value => value.Value)];
    }

    [Fact]
    public void ADrawWhoseAnswerWasLostIsStillChosenFrom()
    {
        // The gene has an active value already, so a draw brings a real choice between old and
        // new.
        var gene = new MonsterGeneData(Guid.NewGuid(), _slime, MonsterGeneData.GeneType.HP, 1, 10, 0) { SubValueDatas = [Value(10, GeneSubValueData.State.Active)] };
        Begin(record =>
        {
            record.Monsters[0].GeneDatas = [gene];
            // One Prism for the draw and one for the redraw whose answer gets lost.
            Give(record, Prism, 2);
        });
        Go(PageType.Gene);
        Draw();

        LoseLine(record =>
        {
            // What the redraw would have left on the server: the old value still active, 77
            // waiting, and no Prism.
            record.Monsters[0].GeneDatas = [new(gene) { SubValueDatas = [Value(10, GeneSubValueData.State.Active), Value(77, GeneSubValueData.State.Inactive)] }];
            Give(record, Prism, 0);
        });
        Player.Press<CheckChangeGeneWnd>("ReDrawGeneBtn");
        // 77 exists only in the changed record, so seeing it proves that the open window took its
        // values from there.
        Player.WaitFor(() => Player.Read<CheckChangeGeneWnd>("AfterAbleGrid/Sub1/AbleValue") == "77");
        Forgive("Reconnect", "Send Relogin");

        static GeneSubValueData Value(float value, GeneSubValueData.State state) => new(default, MonsterGeneSetting.GeneAbleType.Hp, value, state);
    }

    [Fact]
    public void AStarTakesTheChosenMonsterAndNeverALockedOrExploringOne()
    {
        // Four more of the same kind, each with its part: 0 is locked, 1 is exploring, 2 is looked
        // at and then given up, 3 is used up.
        Guid[] kin = [Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid(), Guid.NewGuid()];
        Begin(record =>
        {
            record.Monsters = [.. record.Monsters, .. kin.Select(id => new MonsterData(record.Monsters[0]) { Id = id })];
            // The slime stands at index 0 of the record, so kin[0] is at index 1.
            record.Monsters[1].State = (byte)MonsterData.MonsterState.Locked;
            record.Explores = [new() { CharacterId = record.Character.Id, MonsterId = kin[1] }];
        });
        Go(PageType.Exceed);

        Player.Press(Cell(0));
        Player.Press(Cell(1));
        // A long press opens the details and must not choose the monster as well.
        Player.Hold(Cell(2), 1.5f);
        Player.Await<MonsterDetailWnd>().Close();
        Player.Pass(1);
        // None of the three has been chosen: two may not be used, and the third was only held.
        Assert.False(Player.CanPress<MonsterExceedPage>("ConfirmBtn"));
        // Only one material can be chosen, so the second press replaces the first and kin[3] is
        // the one used up.
        Player.Press(Cell(2));
        Player.Press(Cell(3));
        Player.Press<MonsterExceedPage>("ConfirmBtn");
        // At level 1 the message warns that the star brings nothing at once.
        Assert.Equal("Use up Moss Slime (Lv.1, 1 star) for a star?\nThe star adds no HP, attack or defence yet, but every new level will add more.", Player.Read<AlertYesNo>("Message"));
        PressTwiceForOneRequest(Spot.In<AlertYesNo>("OKClickBtn"));
        // It has had its attack before.
        Player.WaitFor(() => Player.Sees(Spot.In<ExceedResultWnd>("KeptArea")));
        Assert.False(Player.Sees(Spot.In<ExceedResultWnd>("AfterArea")));
        Player.Press<ExceedResultWnd>("ConfirmBtn");

        Assert.Equal(2, Slime.Star);
        // Except leaves those of the four that no longer exist, so this also shows that the other
        // three were spared.
        Assert.Equal([kin[3]], kin.Except(Get<MonsterManager>().GetAll().Select(monster => monster.Id)));
        // The mark must not pass to another monster when the list is filled again.
        Assert.DoesNotContain(Player.All<MonsterExceedMaterialObj>(), cell => cell.IsSelect);

        MonsterExceedMaterialObj Cell(int i) => Player.Await<MonsterExceedMaterialObj>(cell => cell.Monster!.Id == kin[i]);
    }

    /// <summary>
    /// Each row pairs a gene and the slot of one of its conditions with a friend whose presence
    /// should count once.
    /// </summary>
    [Theory]
    [InlineData(201u, 3, 30011u, "(1/5)")]
    [InlineData(202u, 2, 30001u, "(1/10)")]
    public void AWonBattleCountsForTheGeneThatWaitsForIt(uint gene, byte slot, uint friendKind, string count)
    {
        const uint Stage = 100101;
        var friend = Guid.NewGuid();
        Begin(record =>
        {
            record.Monsters = [.. record.Monsters, new MonsterData(friend, record.Character.Id, friendKind) { Level = 1, Star = 1, Gene = 101 }];
            record.Monsters[0].Gene = gene;
            // A log for the kind without any counts, so the text must come to exactly 1 after the
            // battle.
            record.MonsterLogs = [new() { SettingId = MossSlime }];
        });

        // The steps are recorded with the seed from the server's answer, so the battle has to be
        // started before the log can be made.
        var log = new BattleStepCollection(Tell<M2C_BattleStart>(new C2M_BattleStart { uStageID = Stage }).StepSeed);
        log.Add(Guid.NewGuid(), BattleCommand.Atk, 1, 0, 0, 1, 0);
        // Both monsters are named as fighters, since the condition is about who fought beside the
        // slime.
        var end = Tell<M2C_BattleFinish>(new C2M_BattleFinish
        {
            uStageID = Stage,
            pResult = "2",
            StepData = log.ToTransmissionData(),
            StepCheck = log.CheckSum,
            BattleHeroDatas = [.. new[] { _slime, friend }.Select(id => new BattleHeroData { dataType = (byte)BattleHeroData.DataType.PlayerMonster, MonsterId = id })],
        });

        Assert.Equal(BattleFinishResult.Win, end.Result);
        var place = new GenePlace(OwnedMonsters.Find(_slime)!, Settings.MonsterGenes.Find(gene)!, slot);
        // Only the end is compared; the wording in front of the count belongs to GeneTextTests.
        Assert.EndsWith(count, GeneCondition.Of(place).Text);

        // Sends a request and waits for the answer of the wanted type. The handler is added before
        // sending, so a quick answer is not missed, and ??= keeps the first one that fits.
        static T Tell<T>(ProtocolBase request)
            where T : ProtocolBase
        {
            T? answer = null;
            Network.Handled.Add(message => answer ??= message as T);
            Network.SendProtocol(request);
            Player.WaitFor(() => answer != null);
            return answer!;
        }
    }

    [Fact]
    public void AStarWhoseAnswerWasLostIsNotPaidTwice()
    {
        Begin(record =>
        {
            // At level 10 a star does add something, so the message below lacks the warning that a
            // slime of level 1 gets.
            record.Monsters[0].Level = 10;
            // Range(2, 2) gives the levels 2 and 3, and the tests tell the two materials apart by
            // them.
            record.Monsters =
                [.. record.Monsters, .. Enumerable.Range(2, 2).Select(level => new MonsterData(Guid.NewGuid(), record.Character.Id, MossSlime) { Level = level, Star = 1, Gene = 102 })];
        });
        Go(PageType.Exceed);
        Player.Press(Player.Await<MonsterExceedMaterialObj>(cell => cell.Monster!.Level == 2));

        // What the server would have done: the material is gone and the star is there, but the
        // client has not heard of it.
        LoseLine(record =>
        {
            record.Monsters = [.. record.Monsters.Where(monster => monster.Level != 2)];
            record.Monsters[0].Star = 2;
        });
        Player.Press<MonsterExceedPage>("ConfirmBtn");
        Player.Press<AlertYesNo>("OKClickBtn");

        Player.WaitFor(() => Player.Await<MonsterFunctionPage>().SelectMonster!.nStar == 2);
        // Three less the one material; a second payment would have taken another.
        Assert.Equal(2, Get<MonsterManager>().GetAll().Count());
        // The old choice is gone with its monster, so nothing can be sent until a new one is
        // chosen.
        Assert.False(Player.CanPress<MonsterExceedPage>("ConfirmBtn"));
        Player.Press(Player.Await<MonsterExceedMaterialObj>(cell => cell.Monster!.Level == 3));
        Player.Press<MonsterExceedPage>("ConfirmBtn");
        Assert.Equal("Use up Moss Slime (Lv.3, 1 star) for a star?", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.Await<ExceedResultWnd>();
        Forgive("Reconnect", "Send Relogin");
    }

    /// <summary>
    /// The values of PageType serve as the positions of the tabs.
    /// </summary>
    private static void Go(PageType tab) => Player.PressTab(Spot.In<MonsterFunctionPage>("TabBox"), (int)tab);

    /// <summary>
    /// The first press opens the choice of the item, the second one draws with it. It needs a gene
    /// at level 10 and a Prism, and it returns with the window of drawn values open.
    /// </summary>
    private static void Draw()
    {
        Player.Press<GenePage>("DrawBtn");
        Player.Press(Player.Await<SelectItemWnd>().Object.GetBelow<ItemObj>()!);
        Player.Press<SelectItemWnd>("SelectBtn");
        Player.Press<GenePage>("DrawBtn");
        Player.Await<CheckChangeGeneWnd>();
    }

    private static int Count(uint item) => Get<ItemManager>().GetItemCount(item);

    /// <summary>
    /// Sets the count and does not add to it: an old stack of the item is dropped first. Zero
    /// leaves a stack with nothing in it.
    /// </summary>
    private static void Give(PlayerRecord record, uint item, uint count) =>
        record.Items = [.. record.Items.Where(stack => stack.SettingId != item), new ItemData(record.Character.Id, item, count) { Id = Guid.NewGuid() }];

    /// <summary>
    /// Counts at once, without waiting for an answer, so it fails both when the second press sends
    /// again and when neither sends.
    /// </summary>
    private void PressTwiceForOneRequest(Spot button)
    {
        var sent = Network.SentCount;
        Player.PressTwice(button);
        Assert.Equal(sent + 1, Network.SentCount);
    }

    /// <summary>Opens the slime of a player of level 12, from the list.</summary>
    private void Begin(Action<PlayerRecord> change)
    {
        // The change runs last, so a test can override what is set here and may rely on
        // Monsters[0] being the slime.
        ComeBackWith(record =>
        {
            record.Character.Level = 12;
            record.Monsters = [new MonsterData(_slime, record.Character.Id, MossSlime) { Level = 1, Star = 1, Gene = 102 }];
            change(record);
        });
        MonsterWnd.Open();
        Player.Press(Player.Await<SelectMonsterObj>(cell => cell.Monster?.Id == _slime));
        Player.Await<MonsterFunctionPage>();
    }
}
