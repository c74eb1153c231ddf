/*
 * Follows the player from a missing item, a quest or a stage to the launch window, and from there
 * to a battle, a sweep or a refusal. Arrive builds the player's record and signs in with it; Open
 * shows a stage's launch window directly, while other tests reach it through a StageObj found by
 * Cell. Some tests then change what the client's managers hold, without telling the server. Where
 * an answer matters, its handler is added before the press that asks for it.
 */
using Assets.Modules.Battle;
using Assets.Modules.Fatigue;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using Assets.Modules.Quests;
using Assets.Modules.ServerValues;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using GameCore.QuestsGameCore;
using GameCore.ServerValuesGameCore;
using HeroSpace;
using ItemSpace;
using MapSpace;
using PracticeServer.Players;
using ShopSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Runtime;
using Vyr.Ui;
using Vyr.Units;
using Vyr.World;

namespace Client.Tests.World;

/// <summary>The windows before a battle: from where an item is missed to the launch or the sweep.</summary>
public sealed class StageFlowTests : SignedInScreenTest
{
    private const uint Ticket = 3;
    private const uint Iron = 201;
    private const uint Shore = 300201;
    private const uint Daily = 400101;
    private const uint Fireworks = 800102;
    private const uint Queen = 200102;
    /// <summary>
    /// Without a rating on this stage no sweep of Shore is allowed, as ASweepSaysWhatIsMissing
    /// shows by setting it to 0 and back to 1.
    /// </summary>
    private const uint FirstSweepNeeds = 100104;

    [Fact]
    public void TheMaterialOfACostLeadsToASweepOfThree()
    {
        Arrive(tickets: 5);
        M2C_BattleFinish? answer = null;
        Get<BattleManager>().OnBattleFinish.Add(finish => answer = finish);
        HeroWnd.Open(HeroFunctionPage.PageType.Equip, 0);
        Player.Press<EquipPage>("MaterialIcon");
        // Read before the sweep, so that the remaining stamina can be worked out from it.
        var stamina = Stamina.Now;
        Assert.StartsWith($"{Count(Iron)} / ", Player.Read<GetWayWnd>("NeedNum"));
        Player.PressTwice(Spot.In(Cell(Shore), "Ground"));
        Player.Press<LaunchWnd>("SkipBtn");
        Player.Press<SkipWnd>("CancelBtn");
        Player.WaitFor(() => Player.Sees<LaunchWnd>("SkipBtn"));
        // After the cancel, the launch window is usable again without its fade being shown.
        Assert.False(Player.Await<LaunchWnd>().Get<PopupFade>()!.IsShown);
        Player.Press<LaunchWnd>("SkipBtn");
        Player.Press<SkipWnd>("MaxBtn");
        // Five tickets are held, and they set the limit.
        Assert.Equal("5", Player.Read<SkipWnd>("SelectNum"));
        Player.Press<SkipWnd>("MinBtn");
        // From 1, two presses make 3. That leaves 5 - 3 = 2 tickets and costs 3 * 8 = 24 stamina.
        Player.PressTwice<SkipWnd>("PlusBtn");
        Assert.Equal(("2", $"{stamina - 24}"), (Player.Read<SkipWnd>("ResultSkipTicketCount"), Player.Read<SkipWnd>("ResultAp")));
        Player.PressTwice<SkipWnd>("SkipBtn");

        Player.AwaitGone<SkipWnd>();
        // The answer and the closing of the window are both awaited, as neither is bound to come
        // last.
        Player.WaitFor(() => answer != null && WindowHost.Find<LaunchWnd>() == null);
        Assert.Equal((BattleFinishResult.Win, Iron), (answer!.Result, answer.TargetMaterialItemId));
        // The double press swept once: 3 of 5 tickets are gone, and the one win from Arrive has
        // become 4.
        Assert.Equal((2, 4u), (Count(Ticket), Get<MapManager>().GetStage(Shore)!.ClearCnt));
        Assert.Equal(QuestData.Status.COMPLETE, Get<QuestManager>().GetQuestData(2101)!.Step);
        Assert.StartsWith($"{Count(Iron)} / ", Player.Read<GetWayWnd>("NeedNum"));
    }

    [Fact]
    public void TheWarehouseLeadsToALaunch()
    {
        // Replaces all items, as Arrive runs the change last.
        Arrive(tickets: 0, record => record.Items = [new ItemData(record.Character.Id, 151, 1) { Id = Guid.NewGuid() }]);
        M2C_BattleStart? answer = null;
        Get<BattleManager>().OnBattleStart.Add(start => answer = start);
        WarehouseWnd.Open();
        Player.PressTab(Spot.In<WarehouseWnd>("TabBox"), 3);
        Player.Press<WarehouseWnd>("GetWayBtn");
        // Nobody asked for a certain amount here, so the number stands alone, without the slash
        // that follows it when a cost led here.
        Assert.Equal("1", Player.Read<GetWayWnd>("NeedNum"));
        Player.Press(Cell(Shore), "Ground");
        Assert.Equal(("Gullwing Shore", "8"), (Player.Read<LaunchWnd>("StageName"), Player.Read<LaunchWnd>("CostAp")));
        Assert.False(Player.Sees<LaunchWnd>("GoalArea"));

        // The tip is read inside the callback, while the pointer is still held, for it goes away
        // after the release.
        Player.Hold(Player.All<MonsterInfoObj>()[0], 0.6f, () => Assert.Equal("Puddle Slime", Player.Read<BaseEnemyTipObj>("Name")));
        Player.AwaitGone<BaseEnemyTipObj>();
        Player.Hold(Player.All<DropItemObj>()[0], 0.6f, () => Assert.Equal("Gold", Player.Read<BaseTipObj>("Name")));
        Player.AwaitGone<BaseTipObj>();

        // Two presses may send one message only. It is counted at once, before waiting for the
        // answer.
        var sent = Network.SentCount;
        Player.PressTwice<LaunchWnd>("LaunchBtn");
        Assert.Equal(sent + 1, Network.SentCount);
        Player.WaitFor(() => answer != null);
        Assert.Equal((BattleStartResult.Success, Shore, BattleType.Normal), (answer!.Result, answer.uStageID, answer.battleType));
    }

    [Fact]
    public void AMissedGoalOfTheStoryIsMadeUpForByWayOfAMaterial()
    {
        // Arrive wins this stage with goals 0 and 2 met, so goal 1 is still open and the stage can
        // be fought again.
        const uint Crab = 100103;
        Arrive(tickets: 0, record => record.Items = [new ItemData(record.Character.Id, Iron, 1) { Id = Guid.NewGuid() }]);
        BattleStartResult? answer = null;
        Get<BattleManager>().OnBattleStart.Add(start => answer = start.Result);
        GetWayWnd.Open(Settings.Items.Find(Iron));
        // The cell may lie outside the visible part of the list, and cells without a stage are
        // passed over.
        Player.ScrollTo<StageObj>(Spot.In<GetWayWnd>("ScrollView"), cell => cell.m_StageSetting?.Id == Crab);
        Player.Press(Cell(Crab), "Ground");
        // The last monster in the list is the boss, whose tip has two more areas.
        Player.Hold(Player.All<MonsterInfoObj>()[^1], 0.6f, () => Assert.True(Player.Sees<BaseEnemyTipObj>("BossArea") && Player.Sees<BaseEnemyTipObj>("CanHurtArea")));
        Player.AwaitGone<BaseEnemyTipObj>();
        Player.PressTwice<LaunchWnd>("LaunchBtn");
        Player.WaitFor(() => answer == BattleStartResult.Success);
    }

    [Fact]
    public void ASweepSaysWhatIsMissing()
    {
        // One less than the 4 that Arrive gives, and too few for a sweep.
        Arrive(tickets: 0, record => record.Stages.Single(stage => stage.StageId == Queen).Rate = 3);
        Open(Queen);
        Player.Press<LaunchWnd>("SkipBtn");
        Assert.Equal(Settings.GetString(2942), Player.ReadMessage());
        // Where there are no stars, none are asked for.
        Get<MapManager>().GetStage(Daily)!.Rate = 0;
        Open(Daily);
        Player.Press<LaunchWnd>("SkipBtn");
        Assert.StartsWith("Win once, and", Player.ReadMessage());

        // This is the client's own entry, so the change shows at the next press. The same object
        // is kept to set it back below.
        var first = Get<MapManager>().GetStage(FirstSweepNeeds)!;
        first.Rate = 0;
        Open(Shore);
        Player.Press<LaunchWnd>("SkipBtn");
        Assert.Contains("Old Thunderjaw", Player.ReadMessage());
        first.Rate = 1;
        Player.Press<LaunchWnd>("CloseBtn");

        HeroWnd.Open(HeroFunctionPage.PageType.Equip, 0);
        Player.Press<EquipPage>("MaterialIcon");
        Player.Press(Cell(Shore), "Ground");
        Player.Press<LaunchWnd>("SkipBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.Await<ShopWnd>();
        // The way to the shop has to close the popups it started from, not just cover them.
        Assert.Null(WindowHost.Find<Popup>());
    }

    [Fact]
    public void TheWayToTheShopBringsBackTheSidePagesThatAMenuHid()
    {
        Arrive(tickets: 0);
        MainScreen.Instance!.OpenAdventureWnd();
        Open(Shore);
        Player.Press<LaunchWnd>("SkipBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.Await<ShopWnd>();

        // The adventure window had hidden this area, and going to the shop from a popup must show
        // it again.
        Assert.True(MainScreen.Instance.RoomAreaTween.Object.Active);
    }

    /// <summary>
    /// Shore is open but 200 badges leave no room, which gives 3106. Fireworks has room but is not
    /// open, which gives 3103.
    /// </summary>
    [Theory]
    [InlineData(Shore, 200, 3106), InlineData(Fireworks, 0, 3103)]
    public void ASweepNeedsRoomForABadgeAndAnOpenStageAsABattleDoes(uint stage, int badges, uint refusal)
    {
        Arrive(tickets: 1, record => record.Badges =
            [.. Enumerable.Range(0, badges).Select(_ => new BadgeData { Id = Guid.NewGuid(), CharacterId = record.Character.Id, SettingId = 50011 })]);
        Open(stage);
        Player.Press<LaunchWnd>("SkipBtn");
        // The notice about finders belongs to Fireworks alone.
        Assert.Equal(stage == Fireworks, Player.Await<SkipWnd>().Object.Find("NoFinders")!.Active);
        Player.Press<SkipWnd>("SkipBtn");

        Assert.Equal(Settings.GetString(refusal), Player.ReadMessage());
        // A refused sweep must not use up the ticket.
        Assert.Equal(1, Count(Ticket));
    }

    [Fact]
    public void AnEventLowersTheCostButALaunchNeedsAllOfIt()
    {
        Arrive(tickets: 9);
        var fatigue = Get<FatigueManager>();
        // Spends all stamina but 7, one less than the full cost of 8.
        Assert.True(fatigue.TryCostAP(Get<ServerTimeManager>().ServerTime, Stamina.Max, Stamina.Now - 7));
        ScaleCosts(0.5);
        Open(Shore);
        Assert.Equal("4", Player.Read<LaunchWnd>("CostAp"));
        // The window shows 4, and 7 would cover that, but a launch asks for the full 8, so the
        // offer to recover stamina appears.
        Player.Press<LaunchWnd>("LaunchBtn");
        Player.Press<AlertAPRecover>("CloseBtn");
        Player.Press<LaunchWnd>("SkipBtn");
        // A sweep needs the lowered cost only: 7 - 4 = 3. A second one would take 8 in all, so the
        // plus button is off.
        Assert.Equal("3", Player.Read<SkipWnd>("ResultAp"));
        Assert.False(Player.CanPress<SkipWnd>("PlusBtn"));
        Player.Press<SkipWnd>("CancelBtn");

        ScaleCosts(0.1);
        Player.Press<LaunchWnd>("SkipBtn");
        Player.Press<SkipWnd>("MaxBtn");
        // A tenth of 8 is below 1 and counts as nothing. All nine tickets can be used, and the 7
        // stamina stay.
        Assert.Equal(("9", "7"), (Player.Read<SkipWnd>("SelectNum"), Player.Read<SkipWnd>("ResultAp")));
    }

    [Fact]
    public void AttemptsBoundASweepAndComeBackTheNextDay()
    {
        Arrive(tickets: 9);
        Open(Daily);
        Player.Press<LaunchWnd>("SkipBtn");
        Player.Press<SkipWnd>("MaxBtn");
        // Nine tickets would allow more, but one of the day's three attempts was used in Arrive.
        Assert.Equal("2", Player.Read<SkipWnd>("SelectNum"));
        M2C_BattleFinish? answer = null;
        Get<BattleManager>().OnBattleFinish.Add(finish => answer = finish);
        // Goes past the window, which wouldn't offer 3, to show that the server checks the
        // attempts too and takes no ticket.
        Get<MapManager>().SendBattleSkip(Daily, 3, 0, []);
        Player.WaitFor(() => answer != null);
        Assert.Equal((BattleFinishResult.AtkCountNotEnough, 9), (answer!.Result, Count(Ticket)));

        ComeBackWith(record => record.Stages.Single(stage => stage.StageId == Queen).ClearCnt = 3);
        GetWayWnd.Open(Settings.Items.Find(10003));
        Assert.Equal("0/3 left today", Player.Read(Cell(Queen), "AtkCount"));
        Player.Press(Cell(Queen), "Block");
        Player.Await<SimpleTipObj>();
        // The stage can't be opened by code either: the result is null and a message tells why.
        Assert.Null(LaunchWnd.CheckAndOpen(Settings.Stages.Find(Queen)!));
        Assert.Equal(Settings.GetString(3102), Player.ReadMessage());

        // The assignment runs from right to left, so both times end up one day earlier. The next
        // sign-in then falls on a new day, which clears Queen's count but leaves Shore's at 1.
        ComeBackWith(record => record.LastSeen = record.Character.LoginTime -= TimeSpan.FromDays(1));
        Assert.Equal((0u, 1u), (Get<MapManager>().GetStage(Queen)!.ClearCnt, Get<MapManager>().GetStage(Shore)!.ClearCnt));
    }

    [Fact]
    public void ChallengesAreCountedAndListed()
    {
        // One of Queen's two challenges is done, hence 1/2 below and a single completed row.
        Arrive(tickets: 0, record => record.Quests = [new QuestData(record.Character.Id, 6001, QuestData.Status.FINISH, record.Character.LoginTime, 1)]);
        Open(Shore);
        Assert.False(Player.Sees<LaunchWnd>("ChallengeBtn"));
        Open(Queen);
        Assert.Equal("1/2", Player.Read<LaunchWnd>("ChallengeFinish"));
        Assert.True(Player.Sees<LaunchWnd>("ChallengeMark"));
        // Arrive stores "0#1/2#1", so the middle goal has no star.
        Assert.Equal([true, false, true], Player.All<OptionObj>().Select(goal => Player.Sees(Spot.In(goal, "Star"))));
        Player.Press<LaunchWnd>("ChallengeBtn");
        Player.Pass(0.3f);
        Assert.Equal([true, false], Player.All<ChallengeRow>().Select(row => Player.Sees(Spot.In(row, "OptionComplete"))));

        var rows = Settings.BattleEvents.Where(row => row.CompleteQuest == 6001);
        // Two entries that share a quest are merged into one row. Their conditions are joined, and
        // only the executed one is marked as done.
        Player.Await<ChallengeWnd>().SetData([new() { data = rows.First() }, new() { data = rows.First(), isExecute = true }]);
        var condition = Settings.Quests.Find(6001)!.QuestConditionStr;
        Assert.Equal($"{condition} and \n{condition} (done)", Player.Read(Assert.Single(Player.All<ChallengeRow>()), "OptionContent"));
        Assert.Equal("Challenge", Player.Read<ChallengeRow>("OptionTitle"));
    }

    [Fact]
    public void AQuestsStageOpensAboveItsListAndANewDayEndsTheSession()
    {
        Arrive(tickets: 0);
        QuestWayWnd.Open(Settings.Quests.Find(1002)!);
        Player.Press(Cell(500101), "Ground");
        // Only the client's login time is moved. The launch notices the new day by itself, and
        // nothing is sent.
        Character.LoginTime -= TimeSpan.FromDays(1);
        var sent = Network.SentCount;
        Player.Press<LaunchWnd>("LaunchBtn");
        Assert.Equal(Settings.GetString(410), Player.Read<AlertMessage>("Message"));
        Assert.Equal(sent, Network.SentCount);
        // The list below the launch window is still open after the message.
        Assert.NotNull(WindowHost.Find<QuestWayWnd>());
    }

    [Fact]
    public void TheCelebrationOfAQuestWaitsForATapAfterItsOpening()
    {
        var ends = 0;
        QuestCompleteAnim.Play(() => ends++);
        Player.Pass(0.2f);
        // The tap comes during the opening and must have no effect.
        Player.PressInVain(Spot.In<QuestCompleteAnim>("EndAnimBtn"));
        Player.Pass(2);
        // It doesn't end by itself either, however long the player waits.
        Assert.Equal(0, ends);
        // Two taps still call the callback once.
        Player.PressTwice<QuestCompleteAnim>("EndAnimBtn");
        Player.AwaitGone<QuestCompleteAnim>();
        Assert.Equal(1, ends);
    }

    private static int Count(uint item) => Get<ItemManager>().GetItemCount(item);

    /// <summary>
    /// Waits for a cell of this stage. A cell that has no setting yet is passed over instead of
    /// failing.
    /// </summary>
    private static StageObj Cell(uint stage) => Player.Await<StageObj>(cell => cell.m_StageSetting?.Id == stage);

    /// <summary>
    /// Lets 0.3 seconds pass so that the window's opening is behind it when the test goes on.
    /// </summary>
    private static void Open(uint stage)
    {
        LaunchWnd.Open(Settings.Stages.Find(stage));
        Player.Pass(0.3f);
    }

    /// <summary>
    /// Changes the costs in the client only. All bits of the flag are set and the end lies at the
    /// latest possible date, so neither the stage nor the time rules the factor out.
    /// </summary>
    private static void ScaleCosts(double factor) => Get<ServerValueManager>().UpdateServerSet(
        [new ServerSetData { Id = 1, SetType = (byte)ServerSetData.Type.StageApBonus, StageFlag = uint.MaxValue, Value = factor, EndTime = DateTime.MaxValue }]);

    /// <summary>A player who has won the first chapter, and a few stages beside it, once each.</summary>
    private void Arrive(uint tickets, Action<PlayerRecord>? change = null) => ComeBackWith(record =>
    {
        var player = record.Character.Id;
        // The range covers 100101 to 100108.
        uint[] won = [.. Enumerable.Range(100101, 8).Select(id => (uint)id), 200101, Queen, Shore, Daily, Fireworks];
        (record.Character.Level, record.Character.MainTalkFlag) = (20, 108);
        record.Stages = [.. won.Select(id => new StageData { CharacterId = player, StageId = id, Rate = 4, ClearCnt = 1, OpinionPass = "0#1/2#1" })];
        // Tickets already in the record are taken out first, so the player has exactly the number
        // asked for. With 0 there is no such item at all, not one with a count of 0.
        record.Items = [.. record.Items.Where(item => item.SettingId != Ticket)];
        if (tickets > 0)
            record.Items = [.. record.Items, new ItemData(player, Ticket, tickets) { Id = Guid.NewGuid() }];
        // Comes last so that a test can override anything above. A change that assigns Items also
        // drops the tickets.
        change?.Invoke(record);
    });
}
