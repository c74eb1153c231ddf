/*
 * Plays the monster windows through a simulated player and checks both what the screen shows and
 * what the client's managers hold. Tests begin with Own, which brings the player back with a
 * record of named slimes and lets the test alter that record first. From there they go through
 * MonsterWnd: the list, the page of one monster, the release and rename dialogs, the details and
 * the book. Monsters are found by name, so the names within a test must differ. Answers take time
 * to come, hence the waits between a press and the check of its outcome.
 */
using Assets.Modules.Coins;
using Assets.Modules.Monsters;
using Assets.Modules.SkillFrags;
using GameCore.ItemsGameCore;
using GameCore.MonstersGameCore;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using HeroSpace;
using ItemSpace;
using MonsterSpace;
using PracticeServer.Players;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Ui;

namespace Client.Tests.Monsters;

/// <summary>The list, the page of one monster and the book: nobody is lost by accident, and every page has its way back.</summary>
public sealed class MonsterWndTests : SignedInScreenTest
{
    private const uint Slime = 30001;

    /// <summary>
    /// Store, List, Title and ShownName are looked up at each use, so a test never works on a
    /// window that has been closed and opened again in the meantime.
    /// </summary>
    private static MonsterManager Store => Get<MonsterManager>();

    private static SelectMonsterWnd List => Player.Await<SelectMonsterWnd>();

    private static string Title => Player.Read<TopStatusBar>("WindowTitle");

    private static string ShownName => Player.Read(Player.Await<MonsterHeader>(), "Name");

    /// <summary>
    /// Covers a monster for each case: Ada defends in the arena, Bo is free, Locked and Away must
    /// be refused, and Kept is free but taken back. Only Ada and Bo may be gone at the end.
    /// </summary>
    [Fact]
    public void OnlyFreeMonstersAreReleasedAndTheyBringWhatWasPromised()
    {
        Own(["Ada", "Bo", "Locked", "Away", "Kept"], record =>
        {
            // Indexes follow the order of the names given to Own, so this is Bo, who is therefore
            // called "Lv.3" in the question.
            record.Monsters[1].Level = 3;
            record.Character.MainTalkFlag = 105;
            record.Pvp = new() { PartyDatas = [new(record.Character.Id, record.Monsters[0].Id, (byte)PartyType.Def, 9, 5, 1, null)] };
            record.Monsters[2].State = (byte)MonsterData.MonsterState.Locked;
            // The exploration ends an hour from now, so Away stays busy for the whole test.
            record.Explores = [new() { Id = Guid.NewGuid(), ExploreType = 2, MonsterId = record.Monsters[3].Id, FinishTime = DateTime.Now.AddHours(1) }];
        });
        var (money, answers) = (Get<CoinManager>().Money, 0);
        Store.recvReleaseMonster.Add(_ => answers++);
        MonsterWnd.Open();
        // The warning checked below depends on the defenders, so nothing is pressed before they
        // are known.
        Player.WaitFor(() => MonsterWnd.Instance!.Defenders.Length > 0);
        Player.Press(List, "ReleaseButton");
        Assert.False(Player.CanPress(Spot.In(List, "ConfirmBtn")));

        // Kept is pressed first and last, which selects it and takes it back. Without the two
        // refusals the numbers run Kept 1, Ada 2, Bo 3; once Kept is gone the others move up to
        // Ada 1 and Bo 2, and the count is 2/20.
        foreach (var name in new[] { "Kept", "Ada", "Locked", "Away", "Bo", "Kept" })
            Player.Press(Cell(name));
        Assert.Equal(("1", "2", "2/20"), (Player.Read(Cell("Ada"), "SelNum"), Player.Read(Cell("Bo"), "SelNum"), Player.Read(List, "CountText")));
        Player.Press(List, "ConfirmBtn");
        var promised = RewardsIn(Player.Await<DropWnd>());
        // Bo comes first although Ada was selected before him, so the question doesn't follow the
        // order of selection.
        Assert.StartsWith("Release Bo (Lv.3, 1 star) and Ada (Lv.1, 1 star)?", Player.Read<DropWnd>("Question"));
        Assert.Equal("Your defence in the arena will lose Ada (Lv.1, 1 star). Levels, stars, treats and genes are lost for good.", Player.Read<DropWnd>("Loss"));
        // Cancelling must leave everything as it was: no fragments have come, and the selection is
        // still there to be confirmed again.
        Player.Press<DropWnd>("CancelBtn");
        Assert.Empty(Get<SkillFragManager>().GetAll());
        Player.Press(List, "ConfirmBtn");
        // A double press must release only once; the count of answers below has to be 1.
        Player.PressTwice<DropWnd>("ConfirmBtn");

        Assert.Equal(promised, RewardsIn(Player.Await<AlertRewardList>()));
        Assert.Equal(2, promised.Length);
        // Ties the 200 in the money check below to gold, and to the same rule that makes up the
        // rewards.
        var gold = Assert.Single(MonsterRewards.List(200, null, null, Settings));
        Assert.Equal(("Gold", 200u), (gold.GetSetting(Settings)!.ItemName, gold.Count));
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Equal(["Away", "Kept", "Locked"], Store.GetAll().Select(monster => monster.Name).Order());
        Assert.Equal((money + 200, 1), (Get<CoinManager>().Money, answers));
        // After the release the list is out of its selection, so the text counts the monsters
        // owned again, 3 of 100, and no longer the selected ones of 20.
        Assert.Equal(("Monsters", "3/100"), (Title, Player.Read(List, "CountText")));

        // Its own page says why, too, and stays.
        Player.Press(Cell("Away"));
        foreach (var way in new[] { "ReleaseBtn", "FusionBtn" })
        {
            Player.Press<MonsterFunctionPage>(way);
            Assert.Equal("This monster is out exploring.", Player.Read<SimpleTipObj>("Val"));
            // The tip has to go before the next button is tried, or the second check could read
            // the first tip.
            Player.AwaitGone<SimpleTipObj>();
        }
        Assert.Equal("Away", ShownName);
    }

    /// <summary>
    /// Starts at the middle one of three. Releasing names[1] leads on to names[2]; releasing that
    /// one, the last in the list, leads round to names[0].
    /// </summary>
    [Fact]
    public void AReleaseOnThePageLeadsToTheNextMonsterAndTheLastOneOutOfTheWindow()
    {
        Own(["Ada", "Bo", "Cy"]);
        MonsterWnd.Open();
        // The order is taken from the list itself, so the test doesn't depend on how the monsters
        // are sorted.
        var names = List.AllMonsters.Select(monster => monster.pName).ToArray();
        Player.Press(Cell(names[1]));
        foreach (var next in new[] { names[2], names[0] })
        {
            ReleaseShown();
            Player.Press<AlertRewardList>("OKClickBtn");
            // The title "Monster" belongs to the page of one monster, while the list is titled
            // "Monsters"; so this also proves that the page stayed open.
            Assert.Equal((next, "Monster"), (ShownName, Title));
        }

        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Press(Cell(names[0]));
        ReleaseShown();
        Player.Press<AlertRewardList>("OKClickBtn");

        Assert.StartsWith("You have no monsters", Player.ReadMessage());
        Player.AwaitGone<MonsterWnd>();
    }

    /// <summary>
    /// Follows Ada through her page. Her id is kept at the start because her name changes on the
    /// way.
    /// </summary>
    [Fact]
    public void AMonsterIsSeenRaisedNamedAndLocked()
    {
        Own(["Ada", "Bo"], record =>
        {
            record.Character.Level = 9;
            record.Monsters[0].IsNew = 1;
            record.Items = [new(record.Character.Id, Settings.Items.First(item => item.ItemFunction == ItemFunction.MonsterEXP).Id, 5) { Id = Guid.NewGuid() }];
        });
        var (ada, batches) = (Named("Ada").Id, 0);
        Store.recvStrengthenMonster.Add(_ => batches++);
        MonsterWnd.Open();
        Player.Press(Cell("Ada"));
        // Opening the page is enough to clear the mark of a new monster in the store.
        Player.WaitFor(() => Named("Ada").IsNew == 0);

        // Two items are fed in quick succession. The level is still 1 right after, and the check
        // of batches below demands a single answer for both.
        Player.Press(Player.Await<ExpItemObj>(cell => cell.ItemCount > 0));
        Player.Press(Player.Await<ExpItemObj>(cell => cell.ItemCount > 0));
        Assert.Equal(1, Named("Ada").Level);
        // The bar is still on its way.
        Player.Press<MonsterFunctionPage>("NextBtn");
        // Leaving the page while the bar runs must neither lose what was fed nor give it to Bo,
        // whose level has to stay 1.
        Assert.Equal("Bo", ShownName);
        Player.WaitFor(() => Named("Ada").Level > 1);
        Assert.Equal((1, 1), (batches, Named("Bo").Level));
        // With two monsters, the one after Bo is Ada again.
        Player.Press<MonsterFunctionPage>("NextBtn");
        // 200 - 58 - 79 leaves 63, so the text waited for is "63 / 104".
        Player.WaitFor(() => Player.Read<MonsterFunctionPage>("ExpVal") == $"{200 - 58 - 79} / 104");

        Player.Press<MonsterFunctionPage>("RenameBtn");
        // The player can write at once, without pressing the field first.
        Assert.True(Player.Await<MonsterRenameWnd>().Object.GetBelow<InputField>()!.IsWriting);
        // One name is too short, one has 13 characters, one holds a word that isn't allowed and
        // one is only blanks. All get the same message, and the window stays open for the next
        // try.
        foreach (var refused in new[] { "A", "Thirteen long", "my admin", "   " })
        {
            Rename(refused);
            Assert.Equal("That name is too short, too long or not allowed.", Player.ReadMessage());
        }

        // Exactly 12 characters, the longest name that passes here, as 13 were refused above.
        Rename("Twelve chars");
        Assert.Equal("It likes its new name!", Player.ReadMessage());
        Assert.Equal(("Twelve chars", ada), (ShownName, Named("Twelve chars").Id));

        // The second press of a quick pair must not undo the first: the caption has to settle at
        // "Unlock", which means that the monster is locked.
        Player.PressTwice<MonsterFunctionPage>("LockBtn");
        Player.WaitFor(() => Player.Read<MonsterFunctionPage>("LockBtn/Caption") == "Unlock");
        Player.Press<MonsterFunctionPage>("ReleaseBtn");
        Player.Await<SimpleTipObj>();
        // The refusal comes before the question, so no release dialog may be open beside the tip.
        Assert.False(Player.Sees<DropWnd>());
        Player.AwaitGone<SimpleTipObj>();
        Player.Press<MonsterFunctionPage>("FusionBtn");
        Assert.Equal("This monster is locked.", Player.Read<SimpleTipObj>("Val"));
    }

    /// <summary>
    /// Holding a cell opens the details in the plain list and during a selection alike, while a
    /// short press opens the page or selects.
    /// </summary>
    [Fact]
    public void HoldingAMonsterShowsItsDetailsAndLockingItThereTakesItOutOfTheSelection()
    {
        Own(["Ada", "Bo"]);
        MonsterWnd.Open();
        Player.Hold(Cell("Bo"), 1);
        Player.Press<MonsterDetailWnd>("BackBtn");
        Player.Press(List, "ReleaseButton");
        Player.Press(Cell("Ada"));

        Player.Hold(Cell("Ada"), 1);
        Player.PressTab(Spot.In<MonsterDetailWnd>("TabBox"), 1);
        Player.Press<MonsterDetailWnd>("LockBtn");
        Player.WaitFor(() => Player.Read<MonsterDetailWnd>("LockBtn/Caption") == "Unlock");
        // The answer to the lock refreshes the window, which must not throw the player back from
        // the second tab to the first.
        Assert.True(Player.Sees<MonsterDetailWnd>("MonsterSkillInfoPage"));
        Player.Press<MonsterDetailWnd>("BackBtn");

        // Ada was selected before she was locked, so the count has to fall from 1 to 0.
        Assert.Equal("0/20", Player.Read(List, "CountText"));
        // The first return only ends the selection, which brings back the count of 2/100; the
        // second closes the window.
        Player.Press<TopStatusBar>("ReturnBtn");
        Assert.Equal("2/100", Player.Read(List, "CountText"));
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<MonsterWnd>();
    }

    /// <summary>
    /// Uses 200 monsters, twice the 100 that the count text names as the limit, so the list must
    /// cope with more than it has room for.
    /// </summary>
    [Fact]
    public void ALongListHasFewCellsAndAFilterThatHidesEverybodyCanBeTakenBack()
    {
        Own([.. Enumerable.Range(0, 200).Select(i => $"No {i}")]);
        MonsterWnd.Open();
        Assert.Equal(200, List.AllMonsters.Count);
        // Inactive cells are counted, too, so this limits the cells that exist, not just those in
        // sight. One cell for each monster would make 200.
        Assert.InRange(List.Object.GetAllBelow<SelectMonsterObj>(includeInactive: true).Count(), 9, 21);

        // Who is shown at last is in view, and stays there while others are chosen.
        Player.Press(Cell(List.AllMonsters[0].pName));
        Player.Press<MonsterFunctionPage>("LastBtn");
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Press(List, "ReleaseButton");
        // With so few cells, the last monster has one only if the list has moved to its end.
        Player.Press(Cell(List.AllMonsters[^1].pName));
        Player.Press<TopStatusBar>("ReturnBtn");
        // A share of 1 is the end of the list. Neither selecting a monster nor leaving the
        // selection may scroll it back.
        Assert.Equal(1, List.Object.GetBelow<ListView>()!.Share);

        Filter("Locked");
        // Nobody is locked, so the filter empties the list. Opening the window again must keep the
        // filter and still offer the button to change it; the count goes on naming all 200.
        MonsterWnd.Open();
        Assert.Empty(List.AllMonsters);
        Assert.Equal("200/100", Player.Read(List, "CountText"));
        Filter("All");
        Assert.Equal(200, List.AllMonsters.Count);

        static void Filter(string word)
        {
            Player.Press(List, "SortBtn");
            // The row is found by its kind and the button by its word, so the order of rows and
            // buttons doesn't matter.
            var row = Player.Await<OrderSetListBtns>(row => row.GetShowType() == OrderSetListBtns.ShowType.FilterLock);
            Player.Press(row.Object.GetAllBelow<OrderSetBtn>().First(button => Player.Read(button, "Word") == word));
            Player.Press<OrderSet>("OKBtn");
            Player.Pass(0.5f);
        }
    }

    [Theory]
    [InlineData(QuestType.FeedMonster, typeof(FeedPage))]
    [InlineData(QuestType.MonsterLvUpCount, typeof(StrengthenMonsterPage))]
    [InlineData(QuestType.MonsterGeneUnlcokCount, typeof(GenePage))]
    public void AQuestOpensTheTabThatItAsksFor(QuestType type, Type page)
    {
        Own(["Ada"]);
        // The guide hands its step to the callback, which runs it at once.
        QuestGuide.GotoQuestPlace(new QuestSetting { QuestType = type }, go => go());
        Assert.IsType(page, Player.Await<GrowthPage>());

        // The tab that a quest asked for holds for that visit only: opened from the list, Ada's
        // page shows strengthening, whichever tab came before.
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Press(Cell("Ada"));
        Assert.IsType<StrengthenMonsterPage>(Player.Await<GrowthPage>());
    }

    [Fact]
    public void TheBookKeepsItsSecretsAndItsChoices()
    {
        // The book goes by the logs, not by the monsters owned: Ada is the only monster, yet two
        // kinds count as known.
        Own(["Ada"], record => record.MonsterLogs = [new() { SettingId = Slime }, new() { SettingId = 30013 }]);
        MonsterWnd.Open();
        Player.Press(List, "MonsterIllustratedBookBtn");
        Assert.Equal($"2/{Settings.Monsters.Count()}", Player.Read<IllustratedBookMonsterWnd>("IllustratedBookMonsterCount"));
        // 30002 isn't in the logs, so its details open but hide the name.
        foreach (var (kind, name) in new[] { (Slime, "Puddle Slime"), (30002u, "???") })
        {
            Player.Press(Player.Await<IllustratedBookMonsterObj>(cell => cell.MonsterSetting!.Id == kind));
            Assert.Equal(name, Player.Read<IllustratedBookMonsterDetailWnd>("Title"));
            Player.Press<IllustratedBookMonsterDetailWnd>("CloseBtn");
        }

        Player.Press<IllustratedBookMonsterWnd>("BtnSortMenu");
        Player.Press<IllustratedBookMonsterOrderSet>("RankBtn");
        Player.Press<IllustratedBookMonsterOrderSet>("OKBtn");
        Assert.Equal(MonsterRare.SSR, Kinds()[0].Rare);
        Player.Press<IllustratedBookMonsterWnd>("BtnConversely");
        // BtnConversely turns the order round and BtnSortLift leaves only the known kinds. Both
        // must outlast a return to the list, which is why the book is opened anew before the
        // check.
        Player.Press<IllustratedBookMonsterWnd>("BtnSortLift");
        Player.Press<TopStatusBar>("ReturnBtn");
        Assert.Equal("Monsters", Title);
        Player.Press(List, "MonsterIllustratedBookBtn");

        Assert.Equal([30013, Slime], Kinds().Select(kind => kind.Id));
        // Lifting the limit shows the other kinds again, still in reversed order: SSR was first
        // before and is last now.
        Player.Press<IllustratedBookMonsterWnd>("BtnSortLift");
        Assert.Equal(MonsterRare.SSR, Kinds()[^1].Rare);

        static List<MonsterSetting> Kinds()
        {
            // Gives the list time to lay out its cells. They are sorted by index, as only those in
            // use are read and their own order says nothing about the place on the screen.
            Player.Pass(0.3f);
            return [.. Player.Await<IllustratedBookMonsterWnd>().Object.GetBelow<ListView>()!.Cells.OrderBy(shown => shown.Index)
                .Select(shown => shown.Cell.Get<IllustratedBookMonsterObj>()!.MonsterSetting!)];
        }
    }

    /// <summary>
    /// Throws when the name is missing or taken twice, so a lost monster fails the test here.
    /// </summary>
    private static MonsterData Named(string name) => Store.GetAll().Single(monster => monster.Name == name);

    private static SelectMonsterObj Cell(string name) => Player.Await<SelectMonsterObj>(cell => cell.Monster!.pName == name);

    /// <summary>
    /// Returns the amounts as the texts shown, in the order of the cells, so that two windows can
    /// be compared directly. Cells without a visible number are skipped.
    /// </summary>
    private static string[] RewardsIn(Component window)
    {
        Player.Pass(0.3f);
        return [.. window.Object.GetAllBelow<ItemObj>().Where(cell => Player.Sees(Spot.In(cell, "ItemNumber"))).Select(cell => Player.Read(cell, "ItemNumber"))];
    }

    /// <summary>
    /// Leaves the list of rewards open; the caller has to close it before the page can be used
    /// again.
    /// </summary>
    private static void ReleaseShown()
    {
        Player.Press<MonsterFunctionPage>("ReleaseBtn");
        Player.Press<DropWnd>("ConfirmBtn");
    }

    private static void Rename(string name)
    {
        // A refused name is still in the field, so it is emptied before the next is typed.
        Player.Await<MonsterRenameWnd>().Object.GetBelow<InputField>()!.Text = "";
        Player.Type<MonsterRenameWnd>("Input", name);
        Player.Press<MonsterRenameWnd>("ConfirmBtn");
    }

    /// <summary>Slimes that know one skill.</summary>
    private void Own(string[] names, Action<PlayerRecord>? change = null) => ComeBackWith(record =>
    {
        record.Monsters = [.. names.Select(name => new MonsterData(Guid.NewGuid(), record.Character.Id, Slime) { Name = name, Level = 1, Star = 1, Gene = 101 })];
        // A skill refers to its monster by id, so the skills can be added only after the monsters
        // exist.
        foreach (var monster in record.Monsters)
            monster.SkillDatas = [new(monster.Id, 3011)];
        // Runs last, so a test can rely on finished monsters in the order of the names and
        // override the defaults.
        change?.Invoke(record);
    });
}
