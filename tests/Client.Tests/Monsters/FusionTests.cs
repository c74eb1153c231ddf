/*
 * Plays fusion through the real screens against the practice server, from choosing two monsters to
 * the page of the new one. A test puts gold and monsters into the player's record with Own, opens
 * the window from the room, fills both slots with Choose, and then sends the request with Confirm
 * or Fuse. Where the result has more skills than it may keep, Pick marks the ones to stay.
 * Assertions read both the texts on screen and the client's managers, so a page that shows the
 * right thing over wrong data fails too. Some tests restart the client or lose the line between
 * the steps.
 */
using Assets.Modules.Coins;
using Assets.Modules.Monsters;
using GameCore.ExploresGameCore;
using GameCore.MonstersGameCore;
using MonsterSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;
using static GameCore.MonstersGameCore.MonsterData;

namespace Client.Tests.Monsters;

/// <summary>From the room to the cauldron, and on to the new monster.</summary>
public sealed class FusionTests : SignedInScreenTest
{
    private const uint PuddleSlime = 30001;
    private const uint EmberSlime = 30002;
    private const uint MossSlime = 30003;
    private const uint GalePup = 30004;
    private const uint DuskCrow = 30006;
    private const uint Muddle = 30013;
    private const uint ReefLeviathan = 30015;
    /// <summary>
    /// ManySkills runs from 3011 to 3121, so the two special skills can only reach a monster when a
    /// test adds them.
    /// </summary>
    private const uint GreatTide = 3131;
    private const uint OtherSpecial = 3141;

    /// <summary>So many that more than four come through, whatever the server draws.</summary>
    private static readonly uint[] ManySkills = [.. Enumerable.Range(301, 12).Select(group => (uint)(group * 10) + 1)];

    /// <summary>
    /// Asks the manager anew on each use, so it shows what the latest answer or sign-in has left.
    /// </summary>
    private static MonsterData[] Monsters => [.. Get<MonsterManager>().GetAll()];

    [Fact]
    public void AFusionThatWasLeftHalfWayGoesOnAfterARestart()
    {
        Own(600, Monster(PuddleSlime, ManySkills), Monster(EmberSlime, ManySkills));
        OpenFromRoom("FusionBtn");
        Choose("RightSlot/ChangeBtn", PuddleSlime);
        Choose("LeftSlot/ChangeBtn", EmberSlime);
        // Counted after the slots are filled, so that the difference below covers the fusion
        // alone, double click included.
        var sent = Network.SentCount;
        Fuse();

        Assert.Equal("Choose what it keeps", Player.Read<SelectInheritSkillPage>("Tittle"));
        Assert.False(Player.CanPress<TopStatusBar>("ReturnBtn"));
        // One request has gone out and exactly the 600 gold has been paid, before any skill is
        // chosen.
        Assert.Equal((sent + 1, 0), (Network.SentCount, (int)Get<CoinManager>().Money));
        Assert.NotNull(Get<FusionLogManager>().TryGet(PuddleSlime, EmberSlime));
        // A single monster is left because both materials are used up already; it holds every
        // skill it could keep until the player has chosen.
        var offered = Assert.Single(Monsters).SkillDatas.Select(skill => skill.SkillId).ToArray();

        // The special skills are added to the waiting result while the client is away, so the page
        // must offer what the server holds now, not what it showed before the restart.
        ComeBackWith(record => record.Monsters[0].AddSkillData([new(record.Monsters[0].Id, GreatTide), new(record.Monsters[0].Id, OtherSpecial)]));
        OpenFromRoom("FusionBtn");
        Assert.Equal("A fusion is waiting for you to choose its skills.", Player.ReadMessage());
        // Both marks are accepted, as the 2/4 below shows; only confirming them is refused, and
        // the choice stays open.
        Pick(GreatTide, OtherSpecial);
        Player.Press<SelectInheritSkillPage>("ConfirmBtn");
        Assert.Equal("A monster keeps only one special skill.", Player.Read<SimpleTipObj>("Val"));
        Assert.Equal("2/4", Player.Read<SelectInheritSkillPage>("SkillSelectNum"));

        // Clears the two marks, so that the next picks start from none.
        Player.Press<SelectInheritSkillPage>("SelCancelBtn");
        // The first four picks fill the places, so offered[4] is turned away. The second press on
        // offered[0] takes its mark off, and GreatTide gets the free place, which leaves
        // offered[3], [1], [2] and GreatTide.
        Pick(offered[0], offered[3], offered[1], offered[2], offered[4], offered[0], GreatTide);
        Player.PressTwice<SelectInheritSkillPage>("ConfirmBtn");

        var shown = Player.Await<MonsterFunctionPage>().SelectMonster!.dbMonster!;
        // The order matters: skills are kept in the order in which they were marked.
        Assert.Equal([offered[3], offered[1], offered[2], GreatTide], shown.SkillDatas.Select(skill => skill.SkillId));
        Assert.Equal((byte)MonsterState.Normal, Assert.Single(Monsters).State);
        Assert.False(Player.Sees<AlertRewardList>());
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void RewardsComeOnceWhenTheNewMonsterHasBeenSeen(bool hasShow)
    {
        // The pair has no recipe, and one of its two equal skills must be left over.
        Own(1200, Monster(PuddleSlime, 3011), Monster(DuskCrow, 3011), Monster(MossSlime, ManySkills[..4]));
        Get<PlayerSetting>().CommonSetting!.DetailSettingMode = true;
        // With 1 the animation plays and Fuse waits for it; with 2 it is skipped, and Fuse would
        // wait in vain, hence Confirm alone below.
        Get<PlayerSetting>().DetailSetting!.SkipFusionAnim = hasShow ? (byte)1 : (byte)2;
        OpenFromRoom("MonsterBtn");
        Player.Press(Cell(PuddleSlime));
        Player.Press<MonsterFunctionPage>("FusionBtn");
        Choose("RightSlot/ChangeBtn", DuskCrow);
        if (hasShow)
            Fuse();
        else
            Confirm();

        // At most one skill is there to keep, so the page only shows it and bears another title
        // than when there is a choice.
        Assert.Equal("Its skills", Player.Read<SelectInheritSkillPage>("Tittle"));
        // The reward list must not come up over the skills; it waits until they are confirmed.
        Assert.False(Player.Sees<AlertRewardList>());
        Player.Press<SelectInheritSkillPage>("ConfirmBtn");
        Assert.Equal("What they left behind", Player.Read<AlertRewardList>("Title"));
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Equal(Muddle, Player.Await<MonsterFunctionPage>().SelectMonster!.dbMonster!.SettingId);

        // The next one begins anew, with the monster on show, and its way back leads to the list.
        Player.Press<MonsterFunctionPage>("FusionBtn");
        Assert.Equal("Muddle", Player.Read<CheckFusionPage>("LeftSlot/Name"));
        // One slot is filled, and the price is half of the 600 that a pair costs in the other
        // tests.
        Assert.Equal("300", Player.Read<CheckFusionPage>("CostValue"));
        Player.Press<TopStatusBar>("ReturnBtn");
        // Three monsters less two materials plus Muddle makes two.
        Assert.Equal(2, Player.Await<SelectMonsterWnd>().AllMonsters.Count);
    }

    [Fact]
    public void TheLastQuestionSaysThatTheUnknownMayDisappoint()
    {
        Own(10000, Monster(ReefLeviathan, ManySkills[..2]), Monster(DuskCrow));
        OpenFromRoom("FusionBtn");
        Choose("LeftSlot/ChangeBtn", ReefLeviathan);
        Choose("RightSlot/ChangeBtn", DuskCrow);
        Player.Press<CheckFusionPage>("StartFusionBtn");
        Player.Press<FusionPreviewWnd>("ConfirmBtn");

        Assert.StartsWith("It may turn out plainer than they are. ", Player.Read<AlertYesNo>("RedMessageText"));
        // Refusing the last question must leave both materials in place.
        Player.Press<AlertYesNo>("CancelClickBtn");
        Assert.Equal(2, Monsters.Length);
    }

    [Fact]
    public void OnlyFreeMonstersAreOfferedAndTheGoldMustSuffice()
    {
        // Neither may be offered, each for its own reason: one by its state, the other only
        // through the exploration that names it.
        var (locked, away) = (Monster(MossSlime), Monster(GalePup));
        locked.State = (byte)MonsterState.Locked;
        // One gold short of the price of 600.
        Own(599, Monster(PuddleSlime), Monster(EmberSlime), locked, away);
        // Own sets only gold and monsters, so the exploration needs a restart of its own; ending
        // tomorrow, it is still running during the test.
        ComeBackWith(record => record.Explores =
            [new ExploreData { Id = Guid.NewGuid(), ExploreType = 1, MonsterId = away.Id, FinishTime = DateTime.Now.AddDays(1) }]);
        OpenFromRoom("FusionBtn");
        Choose("LeftSlot/ChangeBtn", PuddleSlime);
        Player.Press<CheckFusionPage>("StartFusionBtn");
        Assert.Equal("Two monsters are needed.", Player.Read<SimpleTipObj>("Val"));

        Player.Press<CheckFusionPage>("RightSlot/ChangeBtn");
        // Sorting builds the order of the list anew and must not bring back a monster that was
        // left out.
        Player.Press<SelectMonsterWnd>("SortBtn");
        Player.Press<OrderSet>("OKBtn");
        Player.Pass(0.5f);
        // Of four monsters only one remains: Puddle Slime is in the other slot, one is locked and
        // one is away.
        Assert.Equal(EmberSlime, Assert.Single(Player.Await<SelectMonsterWnd>().AllMonsters).dbMonster!.SettingId);
        // A cell is marked but the window is left without confirming; choosing it again afterwards
        // must still work.
        Player.Press(Cell(EmberSlime));
        Player.Press<TopStatusBar>("ReturnBtn");
        Choose("RightSlot/ChangeBtn", EmberSlime);
        // The first tip has to go first, or the next read could still find its text.
        Player.AwaitGone<SimpleTipObj>();
        Player.Press<CheckFusionPage>("StartFusionBtn");
        Assert.Equal("You do not have enough gold.", Player.Read<SimpleTipObj>("Val"));

        // The way back, pressed while the page slides out, leaves a window that works.
        Player.Press<CheckFusionPage>("LeftSlot/ChangeBtn2");
        Player.PressInVain(Spot.In<TopStatusBar>("ReturnBtn"));
        // The window opens with the monster of the slot already marked.
        Assert.True(Cell(PuddleSlime).IsSelect);
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Await<CheckFusionPage>();
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<MonsterWnd>();
    }

    [Fact]
    public void ARefusedFusionLeadsToTheListAndCostsNothing()
    {
        var slime = Monster(PuddleSlime);
        Own(600, slime, Monster(EmberSlime));
        OpenFromRoom("FusionBtn");
        Choose("LeftSlot/ChangeBtn", PuddleSlime);
        Choose("RightSlot/ChangeBtn", EmberSlime);
        // The lock is sent past the screen, so the page still holds a choice that the server will
        // refuse.
        Network.SendProtocol(new C2M_MonsterLock { MonsterId = slime.Id });
        Confirm();

        // The cell opens the monster's own page, which shows that the list has come up and not the
        // window for choosing materials.
        Player.Press(Cell(EmberSlime));
        Player.Await<MonsterFunctionPage>();
        Assert.Equal((2, 600), (Monsters.Length, (int)Get<CoinManager>().Money));
    }

    [Fact]
    public void AFusionWhoseAnswersAreLostStillComesToItsEnd()
    {
        // Stands for what the server made: five skills, one more than may be kept, and a state
        // that still waits for the choice.
        var result = Monster(Muddle, ManySkills[..5]);
        result.State = (byte)MonsterState.OnFusion;
        Own(600, Monster(PuddleSlime), Monster(EmberSlime));
        OpenFromRoom("FusionBtn");
        Choose("LeftSlot/ChangeBtn", PuddleSlime);
        Choose("RightSlot/ChangeBtn", EmberSlime);

        // The record moves on to the finished fusion while the client gets no answer, so it has to
        // learn the outcome when it signs in again.
        LoseLine(record => record.Monsters = [result]);
        Confirm();
        Assert.Equal("A fusion is waiting for you to choose its skills.", Player.ReadMessage());
        Player.Pass(1);
        Pick(ManySkills[0]);
        Player.Press<SelectInheritSkillPage>("ConfirmBtn");
        // One of four places is used, so three are free.
        Assert.StartsWith("It could keep 3 more skills.", Player.Read<AlertYesNo>("Message"));

        // The same loss at the second step: the record has the choice already, and the client must
        // go on to the monster's page instead of asking again.
        LoseLine(record => (record.Monsters[0].State, record.Monsters[0].SkillDatas) = ((byte)MonsterState.Normal, result.SkillDatas[..1]));
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Equal(result.Id, Player.Await<MonsterFunctionPage>().SelectMonster!.Id);
        Forgive("Reconnect", "Send Relogin");
    }

    /// <summary>
    /// The id is drawn first because every skill record must carry the id of its monster.
    /// </summary>
    private static MonsterData Monster(uint kind, params uint[] skills)
    {
        var id = Guid.NewGuid();
        return new MonsterData(id, Character.Id, kind)
        {
            Level = 1,
            Star = 1,
            Gene = 101,
            SkillDatas = [.. skills.Select(skill => new MonsterSkillData(id, skill))],
        };
    }

    private static void OpenFromRoom(string button)
    {
        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Player.Press<RoomWnd>(button);
    }

    /// <summary>
    /// No test owns two monsters of one kind, so the kind is enough to name a cell. The null checks
    /// pass over cells that show no monster.
    /// </summary>
    private static SelectMonsterObj Cell(uint kind) => Player.Await<SelectMonsterObj>(cell => cell.Monster?.dbMonster?.SettingId == kind);

    private static void Choose(string button, uint kind)
    {
        Player.Press<CheckFusionPage>(button);
        Player.Press(Cell(kind));
        Player.Press<SelectMonsterWnd>("ConfirmBtn");
    }

    /// <summary>
    /// The last button is pressed twice on purpose: a double click must not pay for two fusions.
    /// </summary>
    private static void Confirm()
    {
        Player.Press<CheckFusionPage>("StartFusionBtn");
        Player.Press<FusionPreviewWnd>("ConfirmBtn");
        Player.PressTwice<AlertYesNo>("OKClickBtn");
    }

    /// <summary>
    /// Waits for the animation to appear before waiting for its end; otherwise the second wait
    /// could pass before it had begun.
    /// </summary>
    private static void Fuse()
    {
        Confirm();
        Player.Await<MonsterFusionAni>();
        Player.AwaitGone<MonsterFusionAni>();
    }

    /// <summary>
    /// Presses in the given order, and an id given twice is pressed twice, which takes its mark off
    /// again. Single fails if a skill is not offered or is offered twice.
    /// </summary>
    private static void Pick(params uint[] skills)
    {
        var cells = Player.Await<SelectInheritSkillPage>().Object.GetAllBelow<InheritSkillObj>();
        foreach (var skill in skills)
            Player.Press(cells.Single(cell => cell.SkillSetting!.Id == skill), "MyButton");
    }

    /// <summary>
    /// Replaces all gold and monsters in the record and signs in again, so the client starts from
    /// exactly these.
    /// </summary>
    private void Own(int money, params MonsterData[] monsters) => ComeBackWith(record => (record.Coins.Money, record.Monsters) = (money, monsters));
}
