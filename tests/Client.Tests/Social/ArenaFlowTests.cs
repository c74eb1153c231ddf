/*
 * Plays the monster arena from the hub: defence, attack, result, tickets, ranking, log and shop.
 * Most tests begin with Arrive, which prepares the stored character and walks to the arena window,
 * and AttackTheStrongest leads from there into a battle. The helpers end by waiting for the state
 * that the next step needs, so their order matters. Two tests open the result window directly with
 * data of their own, to reach cases that a played fight doesn't give.
 */
using System.Text.RegularExpressions;
using Assets.Modules.Battle;
using Assets.Modules.Coins;
using Assets.Modules.Monsters;
using Assets.Modules.Pvp;
using BattleSpace;
using Client.Tests.Battle.Window;
using GameCore.BattleGameCore;
using GameCore.PvpGameCore;
using PvpSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;
using Vyr.Ui.Tweens;
using static PvpSpace.MonsterPvpPage;
using static Client.Tests.Battle.Window.Hand;

namespace Client.Tests.Social;

public sealed class ArenaFlowTests : BattleFlowTest
{
    /// <summary>
    /// Awaits the page anew at every use, because a battle closes the arena and a new page stands
    /// there afterwards.
    /// </summary>
    private static MonsterPvpPage Page => Player.Await<MonsterPvpPage>();

    [Fact]
    public void ANewcomerSetsUpADefenceWinsAFightAndIsPaid()
    {
        // Without a defence the window asks for one and shows no opponents. Level 20 makes the
        // monsters strong, and it is also the mark by which their log is found below.
        Arrive(monsterLevel: 20, hasDefence: false);
        Assert.True(Player.Sees<PvpWnd>("SetPvpDefText"));
        Assert.Empty(Player.All<OpponentObj>());
        Player.PressTwice<PvpWnd>("EditDefPartyBtn");
        Deploy();
        AwaitArena();
        Assert.False(Player.Sees<PvpWnd>("SetPvpDefText"));
        // Somebody has tried the new defence already.
        Assert.Equal(("100%", "8"), (Read("DefWinPercent"), Read("TotalHonor")));

        var points = Get<CoinManager>().TotalHavePoint;
        AttackTheStrongest();
        FightByHand();
        Player.Press<PvpResult>("SkipAniBtn");
        Assert.Equal("Won in the arena", Player.Read<PvpResult>("Tittle"));
        Assert.False(Player.Sees<PvpResult>("NextHonorRewardArea"));
        // The monster logs, and the genes that count by them, know of the fight.
        Assert.Contains(Get<MonsterLogManager>().GetAll(), log => log.Level == 20);
        Assert.Equal([7u, 10u], Player.All<DropObj>().Select(drop => drop.m_ItemSetting!.Id));
        // The amount won varies, so it is read from the first drop and used for the total later: a
        // gain of 50 on top of the 8 from the defence must show as 58.
        var honor = int.Parse(Player.Read(Player.All<DropObj>()[0], "ItemCount"));
        Assert.InRange(honor, 40, 64);
        Player.PressTwice<PvpResult>("DropOkBtn");

        // The first chest, and the first tier.
        Player.Press<AlertRewardList>("OKClickBtn");
        AwaitArena();
        Assert.Equal((30, points + 20), (Get<CoinManager>().PvpCoin, Get<CoinManager>().TotalHavePoint));
        // One ticket of five is gone although the attack button was pressed twice, so the second
        // press must not have paid again.
        Assert.Equal(("4/5", "1", "100%", $"{8 + honor}"), (Read("PvpTicket"), Read("WinCount"), Read("AtkWinPercent"), Read("TotalHonor")));
        Assert.Equal([true, false, false], Player.All<WinPointRewardObj>().Select(chest => Player.Sees(Spot.In(chest, "IsGetArea"))));
        Open(PageType.Result);
        Player.Await<PvpResultObj>();
        // Rows are compared from top to bottom, with the greatest Y first. The attack came after
        // the defence and so has to stand above it.
        Assert.Equal(["Attack won", "Defence held"], Player.All<PvpResultObj>().OrderByDescending(row => row.Object.Position.Y).Select(row => Player.Read(row, "Result")));
        Assert.Null(Get<BattleManager>().PVPShowItems);
    }

    [Fact]
    public void AWalkShowsItsPriceAndNobodyRests()
    {
        Arrive();
        AttackTheStrongest();
        var monster = Chosen;
        // The strength is set by hand, so what is left after the walk can be worked out as 4 less
        // the price, whichever monster was chosen.
        monster.SetRAP(4);
        Choose(monster);
        Tap(NearCells());
        // The price is read from the window, as the number of crystals whose tween is running, and
        // before the walk is confirmed. With 2 of them running, 2 of the 4 must be left.
        var price = Spot.In<BattleWnd>("BottomRAPCrystal").Target!.GetAllBelow<TweenAlpha>().Count(crystal => crystal.Enabled);
        Player.PressTwice<BattleWnd>("CmdEndMoveBtn");
        AwaitHand();
        Assert.Equal((true, 4 - price), (price > 0, monster.m_BHero!.m_RAP));
        // Two taps on the monster must not bring up the command to stop.
        Tap(monster);
        Tap(monster);
        Assert.False(Sees("CmdStop"));
        Press("NextUnitBtn");
        Assert.NotEqual(monster, Chosen);
    }

    [Fact]
    public void GivingUpTellsItsPriceAndLikeLosingLeadsBackWithAConsolation()
    {
        // Diamond with 100 points leaves honour to lose, and monsters of level 1 can be expected
        // to lose the second fight.
        Arrive(monsterLevel: 1, honor: Hierarchy.Diamond, points: 100);
        AttackTheStrongest();
        Press("MenuButton");
        // Automatic play begins when the menu closes, but not for who gives up.
        Get<PlayerSetting>().DetailSetting!.AutoBattle = true;
        Wnd.CheckSetting();
        Player.Press<BattleSettingWnd>("ReturnLoseButton");
        // The pattern wants a number that doesn't begin with zero. A price of "0 honour" gives no
        // match and an empty group, and the next line fails.
        var loss = Regex.Match(Player.Read<AlertYesNo>("Message"), "([1-9][0-9]*) honour").Groups[1].Value;
        Assert.NotEmpty(loss);
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.Press<AlertRewardList>("OKClickBtn");
        AwaitArena();
        Assert.Equal((5, "0%", "4/5"), (Get<CoinManager>().PvpCoin, Read("AtkWinPercent"), Read("PvpTicket")));

        // The attackers stand ready, and this time they fight to the end.
        Player.Press(Player.All<OpponentObj>()[0], "LaunchBtn");
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        // Nobody is deployed by hand this time: the three attackers of the last fight must be in
        // place already.
        Assert.Equal(3, Board.PlayerBirthUnits.Count());
        // Automatic play is still switched on from before, so the fight runs to its end without a
        // command. Its 5 coins make 10 with those for giving up.
        Player.Press<BattleWnd>("LaunchBtn");
        Player.Press<AlertRewardList>("OKClickBtn");
        AwaitArena();
        Assert.Equal((10, "2"), (Get<CoinManager>().PvpCoin, Read("WinPoint")));
    }

    [Fact]
    public void AutoThatIsSwitchedOffDuringAWalkGivesTheMonstersBack()
    {
        Arrive();
        AttackTheStrongest();
        // Resting fills the pool for tactics, which the arena doesn't have.
        Tap(Chosen);
        Assert.False(Player.Sees<BattleWnd>("CmdStop"));
        Player.Press<BattleWnd>("AutoButton");
        // The switch must fall in the middle of a walk made by the automatic player, so the wait
        // asks for the player's turn, automatic play and movement all at once.
        Player.WaitFor(() => Board is { m_NowTurn: BattleBase.TurnType.PLAYERPET, IsPlayedByAi: true, ctrlState: BattleBase.CtrlState.Moving });
        Player.Press<BattleWnd>("AutoButton");
        // If control didn't come back this wait would never be met. Ending the turn by hand then
        // proves that commands are obeyed again.
        AwaitHand();
        Player.Press<BattleWnd>("TurnEndButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Board.m_NowTurn == BattleBase.TurnType.ENEMY);
    }

    [Fact]
    public void TicketsAndOpponentsAreHadForTheAsking()
    {
        Arrive();
        var points = Get<CoinManager>().TotalHavePoint;
        Player.Press<PvpWnd>("AddTicketBtn");
        Player.PressTwice<AlertYesNo>("OKClickBtn");
        Player.ReadMessage();
        // A bought ticket comes on top of the full five. Only one was paid for, 30 points,
        // although the prompt was pressed twice.
        Player.WaitFor(() => Read("PvpTicket") == "6/5");
        Assert.Equal(points - 30, Get<CoinManager>().TotalHavePoint);
        Player.Press<PvpWnd>("RefreshBtn");
        Player.PressTwice<AlertYesNo>("OKClickBtn");
        Player.WaitFor(() => Read("RefreshBtn/Caption") == "New opponents (9)");
        var totals = Player.All<OpponentObj>().Select(cell => int.Parse(Player.Read(cell, "TotalHonor"))).ToList();
        // Opponents stand in falling order of total honour. AttackTheStrongest relies on this when
        // it takes the first one.
        Assert.Equal(totals.OrderDescending(), totals);
        Assert.InRange(totals[0] - totals[2], 200, 2000);

        // No fight has been won here, yet the third chest must already answer with its list of
        // rewards.
        Player.Press(Player.All<WinPointRewardObj>()[2], "RewardBtn");
        Player.Press<AlertRewardList>("OKClickBtn");
        Player.Press<PvpWnd>("PrintDetailBtn");
        Assert.Equal("Silver V", Player.Read<RecordDetailWnd>("Hierarchy"));
        Player.PressTab(Spot.In<RecordDetailWnd>("TabBox"), (int)RecordDetailWnd.PageType.BattleReward);
        Player.Await<PvpRewardObj>(row => Player.Read(row, "NeedPoint") == "From 2600 total honour");
    }

    [Fact]
    public void TheRankingGrowsWhenPulledAndThePastHasItsChampions()
    {
        Arrive();
        Open(PageType.Ranking);
        Player.Await<RankObj>(row => Player.Read(row, "Name") == "Isolde" && Player.Read(row, "Rank") == "Place 1");
        var list = Spot.In(Player.Await<RankPage>(), "View");
        Assert.Equal(20, list.Target!.Get<ListView>()!.Count);
        Player.Drag(list, new System.Numerics.Vector2(0, -150));
        // The first page holds 20 places and the pull brings the other 5.
        Player.WaitFor(() => list.Target!.Get<ListView>()!.Count == 25);
        Player.ScrollTo<RankObj>(list, row => row.m_PvpPlayerData!.Rank > 20);
        // A pull that had asked twice would have brought the page twice.
        Assert.Equal(25, list.Target!.Get<ListView>()!.Count);

        Player.Press<PvpWnd>("MyRankBtn");
        var window = Player.Await<TargetRankWnd>();
        // The player's own row is found by character id, since the place isn't known beforehand.
        Player.WaitFor(() => window.Object.GetAllBelow<RankObj>().Any(row => row.m_PvpPlayerData!.CharacterId == Character.Id));
        Player.Press<TargetRankWnd>("CloseBtn");
        Open(PageType.TopThree);
        Player.Await<TopThreeObj>(week => Player.Read(week, "Top1/PlayerName") == "Isolde" && Player.Read(week, "Top3/PlayerName") == "Seraphine");
    }

    [Fact]
    public void TheLogTellsAgesSkipsWhatItCannotReadAndDropsARepeatedBatch()
    {
        // Without a defence nobody has attacked, so the log starts empty and holds only what is
        // handed in below.
        Arrive(hasDefence: false);
        Open(PageType.Result);
        Player.WaitFor(() => Player.Sees(Spot.In(Player.Await<PvpResultPage>(), "EmptyTip")));
        var now = Get<ServerTimeManager>().ServerTime;
        // The party text mixes good and bad entries. "x#1", "7#2" and "30002", which has no level,
        // are skipped; levels 4, 5 and 6 fill the three cells, and the entry with level 7 is left
        // over.
        MonsterPvpResult Fight(double minutes, int honor) =>
            new() { time = now.AddMinutes(-minutes), AddHonor = honor, OpponentParty = "30001#4/x#1/7#2/30002/30003#5/30004#6/30005#7" };
        // The fights come unsorted and must be shown newest first. Ages are rounded down: 0.1
        // minutes is "just now", 1.1 is 1 minute, 90 is 1 hour, and 47 hours are 1 day.
        Get<PvpManager>().Recv(new M2C_GetMonsterPvpResult { monsterPvpResults = [Fight(90, 0), Fight(0.1, 30), Fight(47 * 60, -8), Fight(1.1, 8)] });
        // The fight of 90 minutes ago is in here again, so the whole batch is dropped. That is why
        // the new fight of 5 minutes ago is missing from the expected rows too.
        Get<PvpManager>().Recv(new M2C_GetMonsterPvpResult { monsterPvpResults = [Fight(5, 1), Fight(90, 0)] });
        Player.Pass(0.2f);
        var rows = Player.All<PvpResultObj>().OrderByDescending(row => row.Object.Position.Y).ToList();
        Assert.Equal(["just now +30", "1 min ago +8", "1 h ago +0", "1 d ago -8"], rows.Select(row => $"{Player.Read(row, "Time")} {Player.Read(row, "AddHonor")}"));
        Assert.Equal(["Lv.4", "Lv.5", "Lv.6"], rows[0].Object.GetAllBelow<MonsterObj>().Select(cell => Player.Read(cell, "Lv")));
    }

    [Fact]
    public void TheWayBackOutlastsASlideAndTheShop()
    {
        Arrive();
        Player.Press<PvpWnd>("PvpShopBtn");
        Player.Await<ActivityShopWnd>();
        // Going back while the shop is open must leave the shop standing, as its own button closes
        // it next.
        TopStatusBar.Instance!.PlayReturnAction();
        Player.Press<ActivityShopWnd>("CloseBtn");
        Player.AwaitGone<ActivityShopWnd>();
        // Two changes of page and a return follow without a wait, so the return comes while a page
        // is still sliding. It has to lead to the page before the ranking.
        Page.ClickPage((int)PageType.Result);
        Page.ClickPage((int)PageType.Ranking);
        TopStatusBar.Instance.PlayReturnAction();
        Player.Await<PvpResultPage>();
        // The pause lets a late slide finish; a ranking that still came in would be seen by the
        // next check.
        Player.Pass(1);
        Assert.False(Player.Sees<RankPage>());
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.WaitFor(() => PvpWnd.Instance == null);
    }

    /// <summary>
    /// With 100 honour the tip names 400 more, so the next reward is at 500. At the greatest
    /// possible value there is no further reward, and the tip must be hidden, which null stands
    /// for.
    /// </summary>
    [Theory]
    [InlineData(100u, "400 more honour to the next reward"), InlineData(uint.MaxValue, null)]
    public void AWinInTheGuildWarShowsTenRewardsAndTheNextOne(uint warHonor, string? tip)
    {
        // Twelve items go in with the highest id first. The window must sort them upwards and show
        // the first ten.
        var items = Settings.Items.Select(item => item.Id).Order().Take(12).ToList();
        PvpResult.Open(new()
        {
            battleType = BattleType.GuildWar, UpdateStageData = new() { StageId = FirstStage }, GuildMember = new() { WarHonor = warHonor },
            GetItemDatas = [.. items.OrderDescending().Select(id => new GetItemData { GetItems = [new(id, 1)] })],
        }, []);
        Player.WaitFor(() => Player.Sees<PvpResult>("DropOkBtn") && Player.CanPress<PvpResult>("DropOkBtn"));
        Assert.Equal("Guild war", Player.Read<PvpResult>("Tittle"));
        Assert.Equal(items.Take(10), Spot.In<PvpResult>("DropObjArea").Target!.GetAllBelow<DropObj>().Select(drop => drop.m_ItemSetting!.Id));
        Assert.Equal(tip, Player.Sees<PvpResult>("NextHonorTip") ? Player.Read<PvpResult>("NextHonorTip") : null);
    }

    [Fact]
    public void AResultWithoutItsStageLeadsHome()
    {
        // A main screen may be there from the start, so only a different instance proves that the
        // result window led home.
        var before = MainScreen.Instance;
        PvpResult.Open(new() { battleType = BattleType.MonsterPvp }, []);
        Player.WaitFor(() => MainScreen.Instance is { } screen && screen != before);
        AwaitHub();
        Assert.Null(WindowHost.Find<PvpResult>());
    }

    private static string Read(string name) => Player.Read<PvpWnd>(name);

    /// <summary>
    /// The tabs are locked while the page changes, so the helper returns only when the next one can
    /// be pressed.
    /// </summary>
    private static void Open(PageType page)
    {
        Player.PressTab(Spot.In<PvpWnd>("TabBox"), (int)page);
        Player.WaitFor(() => !Page.TabLock);
    }

    /// <summary>
    /// The window is checked first, because the other conditions read from it. An empty win count
    /// means that the arena's data isn't shown yet.
    /// </summary>
    private static void AwaitArena() =>
        Player.WaitFor(() => PvpWnd.Instance != null && !Get<LoadingCanvas>().m_LoadingShowObj.Active && !Page.Lock && Read("WinCount") != "");

    /// <summary>
    /// Serves the defence as well as the attack, and returns right after the launch. The caller
    /// waits for what comes next, the arena or the first turn.
    /// </summary>
    private static void Deploy()
    {
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        Player.Pass(0.7f);
        Player.Press<BattleWnd>("AutoSetPartyBtn");
        Player.Pass(0.7f);
        Player.Press<BattleWnd>("LaunchBtn");
    }

    private static void AttackTheStrongest()
    {
        Player.PressTwice(Spot.In(Player.All<OpponentObj>()[0], "LaunchBtn"));
        Deploy();
        Player.WaitFor(() => Board.m_NowFocusUnit != null);
        AwaitHand();
    }

    /// <summary>
    /// Gives one command per round and waits for the hand after it, until the battle has ended. An
    /// open question is answered first, then a monster without strength is exchanged for a living
    /// one that has some, and only then comes an attack or a walk. The limit of 150 turns a fight
    /// that never ends into a failure.
    /// </summary>
    private static void FightByHand()
    {
        for (var commands = 0; Board.ctrlState != BattleBase.CtrlState.BattleEnd; commands++, AwaitHand())
        {
            Assert.InRange(commands, 0, 150);
            if (Player.Sees<AlertYesNo>())
            {
                Player.Press<AlertYesNo>("OKClickBtn");
                Player.AwaitGone<AlertYesNo>();
            }
            else if (!Chosen.HasMoveRAP() && Board.PlayerBirthUnits.FirstOrDefault(unit => unit.IsAlive && unit.HasMoveRAP()) is { } fresh)
            {
                Tap(fresh);
            }
            else
            {
                // The arena marks all enemies in reach, also those for whom no strength would be left.
                if (Enemies.Where(enemy => Board.GetBattleCell(enemy.m_Pos)!.IsAtk).MinBy(enemy => SkillAreas.VerticalDistance(enemy.m_Pos, Chosen.m_Pos)) is { } enemy)
                    Tap(enemy);
                if (Sees("BottomTipAlertOK"))
                    Player.Press<BattleWnd>("BottomTipAlertOK");
                else
                    Advance();
            }
        }
    }

    /// <summary>
    /// Writes the wanted state into the stored record before the player comes back, then opens the
    /// arena from the hub. Without a defence the record's arena part is left alone; with one, the
    /// first monster alone holds it.
    /// </summary>
    private void Arrive(int monsterLevel = 5, bool hasDefence = true, Hierarchy honor = Hierarchy.Silver, int points = 0)
    {
        ComeBackWith(record =>
        {
            record.Character.MainTalkFlag = 105;
            foreach (var monster in record.Monsters)
                monster.Level = monsterLevel;
            if (hasDefence)
                record.Pvp = new() { Hierarchy = honor, Honor = points, PartyDatas = [new(record.Character.Id, record.Monsters[0].Id, (byte)PartyType.Def, 9, 5, 1, null)] };
        });
        Player.Press<TopStatusBar>("ToRightPageBtn");
        Player.Press<ScrectAreaWnd>("MonsterPVPBtn");
        AwaitArena();
    }
}
