/*
 * Plays through the hero window and its pickers against a running server: experience, skills,
 * equipment, badges, stars and the joining of new heroes. A test that needs a special account
 * first changes the record through ComeBackWith, then calls OpenHero, which remembers the first
 * hero in _hero and opens the wanted page. It presses buttons through Player and waits until the
 * managers hold what the server answered. Where a press must do nothing, the count of sent
 * messages is compared before and after.
 */
using Assets.Modules.Badges;
using Assets.Modules.Battle;
using Assets.Modules.HeroEquips;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using Assets.Modules.Setting;
using DrawCardSpace;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using HeroSpace;
using ItemSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Runtime;
using Vyr.Social;
using Vyr.Sound;
using Vyr.Ui;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace Client.Tests.Units;

/// <summary>An evening with the heroes: each tab does what it is there for, and the server's records follow.</summary>
public sealed class HeroWndTests : SignedInScreenTest
{
    /// <summary>
    /// Set by OpenHero only. Hero must not be read before that, as Single would find nobody with an
    /// empty id.
    /// </summary>
    private Guid _hero;

    /// <summary>
    /// Looked up anew at each read, so that it shows the manager's present record and not one held
    /// from before an answer.
    /// </summary>
    private HeroData Hero => Get<HeroManager>().GetAll().Single(hero => hero.Id == _hero);

    /// <summary>
    /// Counts the items of every kind, not just books. It is therefore only good for differences in
    /// a test that spends nothing else.
    /// </summary>
    private static long Books => Get<ItemManager>().GetAll().Sum(item => item.Count);

    [Fact]
    public void ExperienceIsSentInOnePieceWhenThePlayerPausesOrMovesOn()
    {
        // A hero may not outgrow the player, so the player's level is raised to leave room for
        // several books.
        ComeBackWith(record => record.Character.Level = 9);
        OpenHero(HeroFunctionPage.PageType.Strengthen);
        var answers = new List<M2C_StrengthenHero.Result>();
        Get<HeroManager>().recvStrengthenHero.Add(reply => answers.Add(reply.result));
        var book = HeroWnd.Instance!.Object.GetBelow<ExpItemObj>()!;
        var (count, owned) = (book.ItemCount, Books);

        Player.Press(book);
        Player.WaitFor(() => Get<SoundManager>().IsMainVoicePlaying);
        var voice = Get<SoundManager>().GetSoundSource();
        Player.Press(book);
        // Nobody is cut short by the next book.
        Assert.Same(voice, Get<SoundManager>().GetSoundSource());
        Player.Press(book);
        Assert.Equal(count - 3, book.ItemCount);
        Assert.Equal("4", TextOf("Lv"));
        // The page already shows level 4 while the record still says 1: the growth is only a
        // preview until the server has answered.
        Assert.Equal(1, Hero.Level);
        Player.WaitFor(() => answers.Count > 0);
        Assert.Equal((4, owned - 3, count - 3), (Hero.Level, Books, book.ItemCount));

        // Leaving the page must send the fourth book without waiting for the pause. Two answers
        // for four books prove that the first three went together.
        Player.Press(book);
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.WaitFor(() => answers.Count > 1);
        Assert.Equal([M2C_StrengthenHero.Result.SUCCESS, M2C_StrengthenHero.Result.SUCCESS], answers);
        Assert.Equal(owned - 4, Books);

        Player.Press(Player.Await<HeroListObj>(cell => cell.Hero?.Id == _hero), "Button");
        Player.WaitFor(() => Player.Sees(book));
        Assert.Equal(count - 4, book.ItemCount);
    }

    [Fact]
    public void ExperienceIsGivenOnWhileTheServerThinks()
    {
        var isAsked = false;
        // The flag stays set once the request has been seen, so that request and all later
        // messages vanish. The server never answers, and the client is left waiting.
        using var relay = new Relay(message => (isAsked |= message is C2M_StrengthenHero) ? Fate.Vanishes : Fate.Arrives);
        ComeBackWith(record => record.Character.Level = 9);
        OpenHero(HeroFunctionPage.PageType.Strengthen);
        var book = HeroWnd.Instance!.Object.GetBelow<ExpItemObj>()!;
        Player.Press(book);
        Player.WaitFor(() => isAsked);
        // The first request goes out in the background. Only when more experience is given while
        // it is unanswered does the waiting screen come up in the end.
        Assert.False(LoadingCanvas.IsWaiting);
        Player.Press(book);
        Player.WaitFor(() => LoadingCanvas.IsWaiting);
    }

    [Fact]
    public void WhoHasMovedOnHearsThatARestartedServerKnowsNothingOfTheExperience()
    {
        var (isLost, isRestarted) = (false, false);
        using var relay = new Relay(message =>
        {
            // From the first experience request on, every message breaks the line, so the client
            // cannot reconnect before the server has been restarted.
            isLost |= message is C2M_StrengthenHero;
            return isLost && !Volatile.Read(ref isRestarted) ? Fate.BreaksTheLine : Fate.Arrives;
        });
        ComeBackWith(record => record.Character.Level = 9);
        OpenHero(HeroFunctionPage.PageType.Strengthen);
        Player.Press(HeroWnd.Instance!.Object.GetBelow<ExpItemObj>()!);
        Player.Press<TopStatusBar>("ReturnBtn");
        // The server is stopped only when the client is already reconnecting. The book is then
        // lost between the two, which is why the level below is still 1.
        Player.WaitFor(() => Get<Vyr.SignIn.Reconnector>().IsReconnecting);
        StopServer();
        RestartServer();
        // Set after the restart, since it lets messages through again. Volatile makes the change
        // visible to the relay even if it runs on another thread.
        Volatile.Write(ref isRestarted, true);
        Assert.Equal(Settings.GetString(SharedStrings.AnswerLost), Player.ReadMessage());
        Assert.Equal(1, Hero.Level);
    }

    [Fact]
    public void ABookThatWouldBeWastedIsAskedAbout()
    {
        ComeBackWith(record => record.Character.Level = 2);
        OpenHero(HeroFunctionPage.PageType.Strengthen);
        // The last cell that still has items is taken, and the player's level of 2 leaves little
        // room for what it gives.
        var book = HeroWnd.Instance!.Object.GetAllBelow<ExpItemObj>().Last(cell => cell.ItemCount > 0);
        var count = book.ItemCount;

        // Holding goes on for two seconds, yet only one question may appear, and no item is taken
        // before it is confirmed.
        Player.Hold(book, 2);
        Assert.Single(Player.All<AlertYesNo>());
        Assert.Equal(count, book.ItemCount);
        Player.Press<AlertYesNo>("OKClickBtn");

        Assert.Equal((count - 1, "2"), (book.ItemCount, TextOf("Lv")));
    }

    /// <summary>
    /// Hero and player have the same level in each case, so the order of the reasons matters. At 60
    /// the top level is named rather than the player's level, and at level 1 without books the lack
    /// of books comes first.
    /// </summary>
    [Theory]
    [InlineData(1, true, "Nobody can outgrow you. Raise your own level first.")]
    [InlineData(60, true, "Top level")]
    [InlineData(1, false, "You have none of these.")]
    public void WhoCannotGrowIsToldWhy(int level, bool hasBooks, string advice)
    {
        ComeBackWith(record =>
        {
            record.Character.Level = level;
            if (!hasBooks)
                record.Items = [];
            foreach (var hero in record.Heros)
                hero.Level = level;
        });
        OpenHero(HeroFunctionPage.PageType.Strengthen);
        Assert.Equal(advice, TextOf("TipVal"));
        // The press must give the same reason as a passing tip that the page shows as standing
        // text.
        Player.Press(HeroWnd.Instance!.Object.GetBelow<ExpItemObj>()!);
        Assert.Equal(advice, Player.Read<SimpleTipObj>("Val"));
    }

    [Fact]
    public void AHeroIsTalkedToAndTheWayBackLeadsToTheList()
    {
        OpenHero(HeroFunctionPage.PageType.Strengthen);
        Player.Press<HeroWnd>("InteractiveBtn");
        Assert.NotEmpty(Player.Read<HeroInteractivePage>("TalkDialog"));
        // A look at the profile from here changes nothing about it.
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.Await<AccountDetailWnd>();
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<AccountDetailWnd>();
        // The second press comes while the list slides in.
        Player.PressTwice<TopStatusBar>("ReturnBtn");
        Player.Await<SelectHeroPage>();
        // The second press was swallowed by the slide. Once that is over, one more press closes
        // the window, which would be gone already if both had counted.
        Player.Pass(1);
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<HeroWnd>();
    }

    [Fact]
    public void ThePickerShowsWhoIsBusyButChangesNothing()
    {
        var busy = OwnedHeroes.GetAll()[0];
        var picker = WindowHost.Open<AlertSelectHero>()!;
        // The press on the busy hero's card further down would end up here and fail the test if it
        // were taken as a choice.
        picker.OnClickHeroListObj = _ => Assert.Fail("Nobody is to be picked.");
        picker.UpdatePage([busy.Id]);
        var card = Player.ScrollTo<HeroListObj>(Spot.In(picker, "Scroller"), cell => cell.Object.Find("Name")!.Get<Text>()!.Content == busy.pName);

        Player.Press(card, "Button");

        Assert.True(picker.Alive());
        Assert.False(Player.Sees<AlertSelectHero>("UnlockButton"));

        var returns = 0;
        picker.OnClickReturn = () => returns++;
        picker.SetBackendAnim();
        // Two quick presses must call OnClickReturn once, or the caller would go back two steps.
        Player.PressTwice<TopStatusBar>("ReturnBtn");
        Player.AwaitGone<AlertSelectHero>();
        Assert.Equal(1, returns);
    }

    [Fact]
    public void ThePickerForRequestsListsTheOwnHeroesWithTheirKeepsakes()
    {
        BHero? picked = null;
        var picker = WindowHost.Open<AlertSelectHero>()!;
        (picker.IsGuildRequestMode, picker.OnClickHeroListObj) = (true, hero => picked = hero);
        picker.UpdatePage();
        Player.Await<HeroListObj>();

        // In request mode only owned heroes are listed, so the number of cells equals the number
        // of heroes, with none to unlock.
        Assert.Equal(Get<HeroManager>().GetAll().Count(), Player.All<HeroListObj>().Count());
        Assert.StartsWith("40 /", Player.Read<AlertSelectHero>("FragmentAmount"));
        Assert.False(Player.Sees<AlertSelectHero>("UnlockButton"));
        Player.Press(Player.Await<HeroListObj>(), "Button");
        Assert.NotNull(picked);
    }

    [Fact]
    public void WhoHasGrownIsInViewWhereverTheListHasThemNow()
    {
        ComeBackWith(record =>
        {
            record.Character.Level = 9;
            // The account gets every hero that has a place in the order, which makes the list long
            // enough for the last one to be out of view.
            record.Heros = [.. Settings.Heros.Where(row => row.SortNum != 0).Select(row => HeroGrowth.Create(record.Character.Id, row.Id, DateTime.Now, row.Rare))];
        });
        // The order by level is set before the window opens, so that growing moves the hero from
        // the last place to the first.
        Get<PlayerSetting>().CommonSetting!.HeroOrderSetDatas = [Choose(OrderSetListBtns.ShowType.HeroOrder, (byte)OrderSetListBtns.OrderType.Level)];
        HeroWnd.Open();
        var last = Player.Await<SelectHeroPage>().Heros[^1].Id;
        Player.Press(Player.ScrollTo<HeroListObj>(Spot.In<SelectHeroPage>("Scroller"), cell => cell.Hero?.Id == last), "Button");
        Player.Press(Player.Await<ExpItemObj>(cell => cell.ItemCount > 0));
        Player.Press<TopStatusBar>("ReturnBtn");

        Player.WaitFor(() => Player.Await<SelectHeroPage>().Heros[0].Id == last);
        // Being first in the data is not enough: a cell must show the hero, so the list has to
        // follow it to its new place.
        Player.Await<HeroListObj>(cell => cell.Hero?.Id == last);
    }

    [Fact]
    public void AnEquipmentQuestLeadsToItsHeroWhomeverTheListShows()
    {
        HeroWnd.Open();
        var last = Player.Await<SelectHeroPage>().Heros[^1];
        // The last hero is noted while the list is unfiltered. The window is then closed, so that
        // the quest opens a new one under the filter.
        HeroWnd.Instance!.Object.Destroy();
        Get<PlayerSetting>().CommonSetting!.HeroOrderSetDatas = [Choose(OrderSetListBtns.ShowType.FilterEle, 128)];
        // The quest names its hero by setting id in finish_target1, so the way there must not
        // depend on the filtered list.
        var quest = TestGameData.Load(("quest.xml", $"<quest id='1' quest_type1='EquipmentStrengthenCount' finish_target1='{last.uHeroID}' finish_num1='1'/>")).Quests.Find(1)!;

        QuestGuide.GotoQuestPlace(quest, go => go());
        Player.Await<EquipPage>();
        Player.Press<HeroWnd>("StrengthenBtn");

        // One step is not the top of the piece, so the change asked for next is refused with a
        // tip.
        Player.WaitFor(() => Get<HeroEquipManager>().FindEquipByHeroId(last.Id, EquipClass.Weapon)?.Step == 1);
        Player.Press<HeroWnd>("ChangeBtn");
        Assert.Equal("Strengthen this piece to its top first.", Player.Read<SimpleTipObj>("Val"));
    }

    [Fact]
    public void TheMarksOfSkillsCountKeepsakesAndFollowTheBackpack()
    {
        // Plenty of money keeps the price from deciding about the marks, which leaves the items a
        // skill costs.
        ComeBackWith(record => record.Coins.Money = 1_000_000);
        OpenHero(HeroFunctionPage.PageType.Skill);
        Assert.Equal((true, true), (IsMarked(0), IsMarked(1)));

        var scrolls = Get<ItemManager>().GetItem(Skill(1).SkillSetting!.StrengthenCostItem[0]).Single();
        // The deletion is handed straight to the client's manager, as if the server had sent it.
        // The mark must follow without the page being opened again.
        Get<ItemManager>().Recv(new M2C_UpdateItem { DeleteItems = [scrolls] });

        Player.WaitFor(() => !IsMarked(1));
        // The first skill does not depend on that scroll, so its mark stays.
        Assert.True(IsMarked(0));

        static SkillObj Skill(int place) => HeroWnd.Instance!.Object.GetAllBelow<SkillObj>()[place];
        static bool IsMarked(int place) => Skill(place).Object.Find("AlertObj")!.Active;
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASkillIsRaised(bool isAsked)
    {
        // The setting decides whether a cost question comes before the request. Without it the
        // press alone must raise the skill.
        var options = Get<Vyr.Runtime.PlayerSetting>();
        (options.CommonSetting!.DetailSettingMode, options.DetailSetting!.StrengthenAlert) = (true, isAsked);
        OpenHero(HeroFunctionPage.PageType.Skill);
        Player.Press(HeroWnd.Instance!.Object.GetAllBelow<SkillObj>()[1]);
        Player.Press<HeroWnd>("StrengthenBtn");
        if (isAsked)
            Confirm();

        // A hero's record holds no skill until one has been raised, so the first raise adds an
        // entry. The cell at place 1 belongs to SkillGroupId1.
        Player.WaitFor(() => Hero.SkillDatas.Length == 1);
        Assert.Equal(Settings.Heros.Find(Hero.SettingId)!.SkillGroupId1, Hero.SkillDatas[0].SkillGroupId);
        Assert.StartsWith("2/", HeroWnd.Instance.Object.GetAllBelow<SkillObj>()[1].Object.Find("Level")!.Get<Text>()!.Content);
    }

    [Fact]
    public void APieceOfEquipmentIsStrengthened()
    {
        OpenHero(HeroFunctionPage.PageType.Equip);
        Player.Press<HeroWnd>("StrengthenBtn");

        Player.WaitFor(() => TextOf("StrengthValue") == "+1");
        Assert.Equal(1, Get<HeroEquipManager>().FindEquipByHeroId(_hero, EquipClass.Weapon)!.Step);
        // Nobody has to wait until the show is over, whose rays reach over the tabs.
        Player.Await<LevelUpAnim>();
        Player.Pass(0.5f);
        var tab = Spot.In<HeroFunctionPage>("TabBox").Target!.GetBelow<TabBox>()!.GetTab((int)HeroFunctionPage.PageType.Badge)!;
        // WhyNot gives the reason why a spot cannot be pressed, so null means that the tab is
        // within reach while the animation still runs.
        Assert.Null(Player.WhyNot(Spot.In(tab, "BtnVal")));
    }

    [Fact]
    public void ABadgeIsWornAndStrengthened()
    {
        OpenHero(HeroFunctionPage.PageType.Badge);
        Player.Press<HeroWnd>("ChangeBtn");
        var choice = Player.Await<SelectBadgeWnd>().Object;
        Player.Press(choice.GetBelow<ItemObj>()!);
        Player.Press(choice.GetBelow<AbleListObj>()!);
        Assert.NotEmpty(Player.Read<NoteTip>("TipContent"));
        Player.Press<NoteTip>("BlockBtn");
        Player.Press(choice, "SelectBtn");
        Player.WaitFor(() => Get<BadgeManager>().FindBadgeByHeroId(_hero).Length == 1);
        Assert.Equal(1, Get<BadgeManager>().FindBadgeByHeroId(_hero)[0].Slot);

        // What is worn already can only be taken off, by the button that says so.
        Player.Press<HeroWnd>("ChangeBtn");
        Player.WaitFor(() => Player.CanPress<SelectBadgeWnd>("TakeOffBtn"));
        Assert.False(Player.CanPress<SelectBadgeWnd>("SelectBtn"));
        Player.Press<SelectBadgeWnd>("CancelBtn");
        Player.AwaitGone<SelectBadgeWnd>();

        // It may fail, as players know.
        M2C_StrengthenBadge? answer = null;
        Get<BadgeManager>().recvStrengthenBadge.Add(reply => answer = reply);
        var sent = Network.SentCount;
        // The second press comes before the answer and must not send a second attempt, which could
        // cost the player twice.
        Player.PressTwice<HeroWnd>("StrengthenNoPreviewBtn");
        Assert.Equal(sent + 1, Network.SentCount);
        Player.WaitFor(() => answer != null);
        Assert.Contains(answer!.result, new[] { M2C_StrengthenBadge.Result.SUCCESS, M2C_StrengthenBadge.Result.Fault });
        // Success and failure are both right outcomes here, so the message and the shown step are
        // checked against the answer that came: 2601 with +1, or 2602 with +0.
        Assert.Equal(Settings.GetString(answer.result == M2C_StrengthenBadge.Result.SUCCESS ? 2601u : 2602), Player.ReadMessage());
        Assert.Equal(answer.result == M2C_StrengthenBadge.Result.SUCCESS ? "+1" : "+0", TextOf("StrengthenValue"));
    }

    [Fact]
    public void TheListOffersBadgesThatDoNotSuitButMarksThem()
    {
        OpenHero(HeroFunctionPage.PageType.None);
        Player.Press<HeroWnd>("SetBadgeBtn");
        Player.Press(Player.Await<HeroListObj>(cell => cell.Hero != null), "BadgeSlot1");
        var first = BadgeAt(0);
        Player.Press<SelectBadgeWnd>("PowerUpDownBtn");
        // The button turns the order round, so the badge that was first must come to stand at the
        // last index.
        Player.WaitFor(() => BadgeAt(Get<BadgeManager>().GetAll().Count() - 1) == first);

        Player.Press(Player.Await<SelectBadgeObj>(cell => cell.Object.Find("CantText")!.Active));
        Player.Press<SelectBadgeWnd>("SelectBtn");
        // An unsuitable badge can be marked in the list, but choosing it only brings the message
        // that refuses it.
        Assert.Equal(Settings.GetString(1623), Player.ReadMessage());

        // First throws if no cell holds the index, so the place asked for must be among the cells
        // the list has built.
        static ItemSetting? BadgeAt(int place) =>
            Player.Await<SelectBadgeWnd>().Object.GetBelow<ListView>()!.Cells.First(entry => entry.Index == place).Cell.Get<ItemObj>()!.m_ItemSetting;
    }

    [Fact]
    public void ABadgeFarDownIsLockedWithoutLeavingIt()
    {
        // Sixty badges of one kind differ only in their ids and make the list long enough to
        // scroll.
        ComeBackWith(record => record.Badges = [.. Enumerable.Range(0, 60).Select(_ => new BadgeData { Id = Guid.NewGuid(), SettingId = 50011 })]);
        OpenHero(HeroFunctionPage.PageType.Badge);
        Player.Press<HeroWnd>("ChangeBtn");
        var list = Player.Await<SelectBadgeWnd>().Object.GetBelow<ListView>()!;
        list.Reload(1);
        Player.Press(Player.All<SelectBadgeObj>()[^1]);
        Player.Press<SelectBadgeWnd>("BadgeLock");
        Player.WaitFor(() => Get<BadgeManager>().GetAll().Any(badge => badge.State == (byte)BadgeData.BadgeState.Locked));
        // The server's answer refreshes the list. A share of 1 means that it still stands at its
        // end, where the locked badge is.
        Assert.Equal(1, list.Share);
    }

    [Fact]
    public void ACellThatIsUsedAgainWearsNoMarkOfItsLastEntry()
    {
        // Pictures now arrive later than the call that asks for them. Each cell is given a second
        // entry before the pictures of its first have come, and those must not turn up on it
        // afterwards.
        Asset.LoadsAtOnce = false;
        var hero = Get<HeroManager>().GetAll().First();
        var row = hero.GetSetting(Settings)!;
        var card = Asset.Load<Template>("GUI/Hero/HeroListObj")!.Copy<HeroListObj>(WindowHost.Popups);
        card.SetData(row, row.GetAsJoining(Settings), 0, showBadges: false);
        card.SetData(row, null, 0, showBadges: false);
        var cell = Asset.Load<Template>("GUI/Common/ItemObj")!.Copy<ItemObj>(WindowHost.Popups);
        cell.SetData(new BadgeData { SettingId = 50011, HeroId = hero.Id });
        cell.SetData(new BadgeData { SettingId = 50011 });
        AwaitLoads();
        Step(5);
        Assert.Equal((false, false), (card.Object.Find("Star")!.Active, cell.Object.Find("HeroIcon")!.Active));
    }

    [Fact]
    public void ABadgeAtItsTopSaysSoInsteadOfBeingStrengthened()
    {
        // The first badge is put on the first hero, the one that OpenHero will show, at level 12.
        ComeBackWith(record => (record.Badges[0].HeroId, record.Badges[0].Slot, record.Badges[0].Level) = (record.Heros[0].Id, 1, 12));
        OpenHero(HeroFunctionPage.PageType.Badge);
        var sent = Network.SentCount;
        foreach (var button in (string[])["StrengthenBtn", "StrengthenNoPreviewBtn"])
        {
            Player.Press<BadgePage>(button);
            Assert.Equal("This badge is at its top level.", Player.Read<SimpleTipObj>("Val"));
            // The tip must be gone before the next button is pressed, or the old one would be read
            // again.
            Player.AwaitGone<SimpleTipObj>();
        }

        Assert.Equal(sent, Network.SentCount);
    }

    [Fact]
    public void ABadgeOfAnotherHeroIsAskedAboutWhenTheChoiceHasClosed()
    {
        // The badge is worn by the second hero, while the slot is opened for the first. Taking it
        // needs a confirmation.
        ComeBackWith(record => (record.Badges[0].HeroId, record.Badges[0].Slot) = (record.Heros[1].Id, 1));
        OpenHero(HeroFunctionPage.PageType.None);
        Player.Press<HeroWnd>("SetBadgeBtn");
        Player.Press(Player.Await<HeroListObj>(cell => cell.Hero?.Id == _hero), "BadgeSlot1");
        Player.Press(Player.Await<SelectBadgeObj>(cell => cell.Object.Find("HeroIcon")!.Active && !cell.Object.Find("CantText")!.Active));
        Player.Press<SelectBadgeWnd>("PowerUpDownBtn");
        // Turning the order round drops the choice, so the button is dead until the badge is
        // picked again.
        Player.WaitFor(() => !Player.CanPress<SelectBadgeWnd>("SelectBtn"));
        Player.Press(Player.Await<SelectBadgeObj>(cell => cell.Object.Find("HeroIcon")!.Active));
        Player.Press<SelectBadgeWnd>("SelectBtn");

        // The question comes only when the window of badges has closed, so it is answered after
        // that.
        Player.AwaitGone<SelectBadgeWnd>();
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Get<BadgeManager>().FindBadgeByHeroId(_hero).Length == 1);
    }

    [Fact]
    public void AnUnlockedPieceIsPutOnOnlyByAPressOfItsOwn()
    {
        ComeBackWith(record =>
        {
            var hero = record.Heros[0];
            hero.Level = 15;
            var piece = Settings.Heros.Find(hero.SettingId)!.GetCombine(EquipClass.Weapon, Settings)!.GetDefaultEquip(Settings)!;
            // The weapon is at its upper limit, which together with the hero's level lets the next
            // piece be unlocked.
            record.HeroEquips = [new() { Id = Guid.NewGuid(), HeroId = hero.Id, EquipId = piece.Id, Step = piece.UpLimit, IsEquiped = true }];
        });
        OpenHero(HeroFunctionPage.PageType.Equip);
        Player.Press<HeroWnd>("ChangeBtn");
        Player.Press(Player.Await<SelectEquipObj>(cell => cell.Object.Find("Lock")!.Active));
        Player.Press<EquipChangeWnd>("ChengeBtn");
        Player.WaitFor(() => Player.Read<EquipChangeWnd>("UnLockCount") == "2/2");
        var sent = Network.SentCount;
        // The press that unlocked the piece is followed at once by another on the same button.
        // That one must send nothing, or a double press would also put the piece on.
        Player.Press<EquipChangeWnd>("ChengeBtn");
        Assert.Equal(sent, Network.SentCount);

        Player.Pass(1);
        Player.Press<EquipChangeWnd>("ChengeBtn");
        // The new piece starts at step 0, while the old one stood at its limit, so 0 shows that
        // the change has happened.
        Player.WaitFor(() => Get<HeroEquipManager>().FindEquipByHeroId(_hero, EquipClass.Weapon)?.Step == 0);
    }

    [Fact]
    public void WhoWearsAPieceThatIsNoMoreIsSeenInThePlainOne()
    {
        // No setting goes with this id, so the page must fall back to the default piece of the
        // hero's weapon line instead of showing nothing.
        ComeBackWith(record => record.HeroEquips = [new() { Id = Guid.NewGuid(), HeroId = record.Heros[0].Id, EquipId = 999999, IsEquiped = true }]);
        OpenHero(HeroFunctionPage.PageType.Equip);
        var plain = Settings.Heros.Find(Hero.SettingId)!.GetCombine(EquipClass.Weapon, Settings)!.GetDefaultEquip(Settings)!;
        Assert.Equal(plain.EquipName, TextOf("EquipNameVal"));
        Assert.True(Player.Sees(Spot.In<HeroWnd>("EquipSlot1")));
    }

    [Fact]
    public void AnotherPieceIsNotStrengthenedBeforeItsCostIsSeen()
    {
        OpenHero(HeroFunctionPage.PageType.Equip);
        var sent = Network.SentCount;
        Player.Press<HeroWnd>("EquipSlot2");
        // Right after the change of slot the button does not respond yet, so a hasty press cannot
        // spend anything on a piece whose cost has not been seen.
        Player.PressInVain(Spot.In<HeroWnd>("StrengthenBtn"));
        Assert.Equal(sent, Network.SentCount);

        Player.Press<HeroWnd>("StrengthenBtn");
        Player.WaitFor(() => Get<HeroEquipManager>().FindEquipByHeroId(_hero, EquipClass.Armor)?.Step == 1);
    }

    [Fact]
    public void TheComparisonOfTwoPiecesTakesTheStep()
    {
        var hero = OwnedHeroes.GetAll()[0];
        var line = hero.xmlHero!.GetCombine(EquipClass.Weapon, Settings)!;
        var piece = line.GetDefaultEquip(Settings);
        WindowHost.Open<StrengthenEquipWnd>()!.SetData(hero, null, piece, piece, line);

        // Two presses, one step: the second must not strengthen the piece again before the window
        // has closed.
        Player.PressTwice<StrengthenEquipWnd>("StrengthenBtn");
        Player.AwaitGone<StrengthenEquipWnd>();
        Assert.Equal(1, Get<HeroEquipManager>().FindEquipByHeroId(hero.Id, EquipClass.Weapon)!.Step);
    }

    [Fact]
    public void ASkillOfTheStarsIsDescribedUntilItIsClickedAgain()
    {
        OpenHero(HeroFunctionPage.PageType.Exceed);
        var cell = Player.Await<ExceedSkillInfoObj>();
        Player.Press(cell);
        Assert.Equal(Player.Read(cell, "SkillName"), TextOf("SelectSkillInfoObj/SkillName"));
        Player.Press(cell);
        Assert.False(Player.Sees<HeroWnd>("SelectSkillInfoObj"));
    }

    [Fact]
    public void AHeroJoinsForItsKeepsakes()
    {
        OpenHero(HeroFunctionPage.PageType.None);
        var heroes = HeroWnd.Instance!.Object.GetBelow<SelectHeroPage>()!;
        var count = heroes.Heros.Count;
        var list = heroes.Object.Find("Scroller")!.Get<ListView>()!;
        // The owned heroes come first in the list, so their count is the index of the first one
        // that has not joined.
        list.ScrollTo(count);
        // Of the cells without a hero, one whose block is hidden has enough keepsakes to be
        // unlocked.
        Player.Press(Player.Await<HeroListObj>(cell => cell.Hero == null && !cell.Object.Find("UnlockBlock")!.Active), "UnlockButton");
        var place = list.Share;

        Player.WaitFor(() => heroes.Heros.Count == count + 1);
        // The list grows by one owned hero but must not jump, so its share stays the same.
        Assert.Equal(place, list.Share);
        Assert.NotNull(Scenes.FindComponent<CommonDrawCardAnimWnd>());
    }

    [Fact]
    public void AStarIsAddedAndCelebrated()
    {
        var need = 0u;
        ComeBackWith(record =>
        {
            var hero = record.Heros[0];
            need = HeroGrowth.QuoteExceed(Settings.Heros.Find(hero.SettingId)!, hero.Star, Settings)!.Value.Count;
            // One keepsake is missing on purpose, and the two crystals given below more than cover
            // it.
            record.HeroFrags = [new() { CharacterId = record.Character.Id, HeroId = hero.SettingId, Count = need - 1 }];
            record.Coins.SoulCoin = 2;
        });
        OpenHero(HeroFunctionPage.PageType.Exceed);
        // A hero that has not been raised has as many stars as its rarity.
        Assert.Equal((int)Settings.Heros.Find(Hero.SettingId)!.Rare, Hero.Star);
        var star = Hero.Star;
        Player.PressTwice<HeroWnd>("ExceedBtn");
        // A crystal stands in for the keepsake that is missing.
        var costs = Player.Await<CostAlert>().Object.GetAllBelow<CostRow>().Select(row => Player.Read(row, "Name").Split(' ')[0]);
        // The first word of each row is its amount: all the keepsakes, then a single crystal,
        // though two are owned.
        Assert.Equal([$"{need - 1}", "1"], costs);
        Confirm();

        Player.WaitFor(() => Hero.Star == star + 1);
        var show = Player.Await<HeroExceedAni>();
        // The show may take several presses to get through, so it is pressed until the result
        // window is seen.
        Player.PressUntil(Spot.In(show, "BlockBtn"), Player.Sees<ExceedResultWnd>);
        Assert.Equal("Attack", Player.Read<ExceedResultWnd>("SkillTypeVal"));
        Player.Press<ExceedResultWnd>("ConfirmBtn");
        Player.WaitFor(() => !show.Alive());
    }

    /// <summary>
    /// Takes the first hero of the manager, which the tests match with record.Heros[0]. Any
    /// ComeBackWith has to come before it, because _hero is read from the account as it is now. The
    /// one step lets the opened page run a frame.
    /// </summary>
    private void OpenHero(HeroFunctionPage.PageType page)
    {
        _hero = Get<HeroManager>().GetAll().First().Id;
        HeroWnd.Open(page, Hero.SettingId);
        Step();
    }

    /// <summary>
    /// Builds one stored choice of the list. The meaning of the value depends on the kind: an order
    /// type for HeroOrder, an element for FilterEle.
    /// </summary>
    private static OrderSetData Choose(OrderSetListBtns.ShowType about, byte value) => new() { cShowType = (byte)about, cValue = value };

    private static void Confirm() => Player.Press<CostAlert>("OKBtn");

    private static string TextOf(string name) => Player.Read<HeroWnd>(name);
}
