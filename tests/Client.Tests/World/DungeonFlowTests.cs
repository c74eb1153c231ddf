/*
 * Follows a dungeon run from the entry in the adventure window through its floors to the prize, a
 * retreat or the shop. The constructor signs in with a prepared record and opens the dungeon
 * window, where each test starts. A floor is then played by calling Present, Fight and Win in this
 * order: Present opens the floor's window, Fight launches from it and deploys, and Win ends the
 * battle and returns to the hub. Hurt and Health set and read wounds in percent, so that a test
 * can follow them from one battle to the next.
 */
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using BattleSpace;
using Client.Tests.Battle.Window;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using MapSpace;
using ShopSpace;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Story;
using Vyr.Ui;

namespace Client.Tests.World;

/// <summary>Runs through the sample's tower. Its battles are deployed and ended for real; only the blows are dealt by the test.</summary>
public sealed class DungeonFlowTests : BattleFlowTest
{
    private const uint TowerPrize = 142;
    private const uint Coin = 16;

    public DungeonFlowTests()
    {
        // The 200 coins are what the shop test spends from, and its upper limit of 199 depends on
        // them.
        ComeBackWith(record =>
        {
            (record.Character.MainTalkFlag, record.Character.EventPointFlag, record.Character.Level) = (202, 1, 30);
            record.Stages = [new StageData { CharacterId = record.Character.Id, StageId = 100204, Rate = 1 }];
            record.Items = [new ItemData(record.Character.Id, Coin, 200) { Id = Guid.NewGuid() }];
        });
        Player.Press<TopStatusBar>("ToAdventureStageBtn");
        Player.Pass(0.5f);
        Player.Press<AdventureWnd>("DungeonEntry");
    }

    [Fact]
    public void ARunCarriesTheWoundsOfBothSidesToThePrize()
    {
        Begin();
        var heroes = Get<HeroManager>().GetAll().ToList();
        // Floor 1 has not been won yet, so pressing floor 2 must open nothing. The second of
        // waiting gives a window time to appear, without which its absence would prove little.
        Player.Press(Floor(2));
        Player.Pass(1);
        Assert.False(Player.Sees<DungeonLaunchWnd>());

        // One hero goes alone, fells the first enemy, halves the second and falls.
        var waiting = Present(1);
        Fight(heroes[..1]);
        Assert.Equal(Enumerable.Repeat(100, Board.GetEnemyBattleUnitList.Count), waiting);
        Hurt(Board.GetEnemyBattleUnitList[0], 100);
        Hurt(Board.GetEnemyBattleUnitList[1], 50);
        Defeat(Board.GetPlayerBattleUnitList);
        Player.Press<GameOver>("ConfirmBtn");
        AwaitHub();
        Assert.Equal($"{heroes.Count - 1}/{heroes.Count}", Player.Read<DungeonWnd>("HeroInfoAreaVal"));
        Assert.Equal([0, 50, .. waiting[2..]], Present(1));
        Fight(heroes[1..]);
        // The felled enemy is shown with 0 before the launch but is not deployed again, so the
        // board's list begins with the one at 50.
        Assert.Equal([50, .. waiting[2..]], Board.GetEnemyBattleUnitList.Select(Health));
        Hurt(Board.GetPlayerBattleUnitList.Single(unit => unit.m_BHero!.Id == heroes[1].Id), 50);
        Win();
        // One floor of three is done.
        Assert.Equal("33%", Player.Read<DungeonWnd>("CompleteInfoVal"));

        // Distinct leaves a single 100 if each enemy of the new floor is unhurt, however many
        // there are.
        Assert.Equal([100], Present(2).Distinct());
        Fight(heroes[1..]);
        // The 50% this hero lost on floor 1 is still missing on floor 2.
        Assert.Equal(50, Health(Board.GetPlayerBattleUnitList.Single(unit => unit.m_BHero!.Id == heroes[1].Id)));
        Win();
        Present(3);
        Fight(heroes[1..]);
        // As if the run had been begun on another device, which has told the story of the first visit.
        Preferences.Delete($"{Character.InviteId}dun");
        // From here on the test deals with the dialogue itself, by pressing SkipBtn. The reward
        // list is confirmed only after the dialogue has gone.
        Player.ReadsTalks = true;
        Win();
        Player.WaitFor(() => Character.DungeonCount == 0);
        Player.Press<DialogWnd>("SkipBtn");
        Player.AwaitGone<DialogWnd>();
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Equal(1, Get<ItemManager>().GetItemCount(TowerPrize));
        Assert.Equal(("100%", "0/1"), (Player.Read<DungeonSelectObj>("Progress"), Player.Read<DungeonWnd>("ChallengeTimes")));
        Assert.True(Player.Sees<DungeonSelectObj>("ClearObj"));
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Await<AdventureWnd>();
    }

    /// <summary>
    /// Two ways of giving up are told apart. Retreating from a battle leads back to the hub with
    /// the run still open, so floor 1 can be fought again; DungeonRetreatBtn ends the run, takes
    /// the progress back to 0% and leaves 0 of 1 attempts.
    /// </summary>
    [Fact]
    public void WhoGivesUpWaitsForTheNextDay()
    {
        Begin();
        Present(1);
        Fight(Get<HeroManager>().GetAll());
        Wnd.OnClickRetreatBtn();
        Player.Press<AlertYesNo>("OKClickBtn");
        AwaitHub();
        Present(1);
        Fight(Get<HeroManager>().GetAll());
        Win();
        Player.Press<DungeonWnd>("DungeonRetreatBtn");
        Assert.Contains("today's run is used up", Player.Read<AlertYesNo>("Message"));
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Equal("Everyone is back on dry land.", Player.ReadMessage());
        Assert.Equal(("0%", "0/1"), (Player.Read<DungeonSelectObj>("Progress"), Player.Read<DungeonWnd>("ChallengeTimes")));
        // The question is still asked and confirmed as usual; the refusal comes as a message
        // afterwards.
        Begin();
        Assert.Equal("No runs left today.", Player.ReadMessage());
        Player.Press<TopStatusBar>("ReturnBtn");
        Player.Press<AdventureWnd>("DailyEntry");
    }

    [Fact]
    public void WhatIsSpentInTheShopIsGoneFromTheLobby()
    {
        Player.Press<DungeonWnd>("DungeonShopBtn");
        Player.Press(Player.Await<ShopObj>());
        Player.Press<AlertBuyShop>("OKBtn");
        Player.ReadMessage();
        Player.Press<ActivityShopWnd>("CloseBtn");
        var left = Get<ItemManager>().GetItemCount(Coin);
        // The price is left open: at least one of the 200 coins must go, and the balance may not
        // fall below zero. The label is then compared with the item count, not with a fixed
        // number.
        Assert.InRange(left, 0, 199);
        Assert.Equal($"{left}", Player.Read<DungeonWnd>("DungeonCoin"));
    }

    /// <summary>
    /// A marker without a floor gives null here, which equals no number, so the wait goes on until
    /// the right one appears.
    /// </summary>
    private static DungeonStageObj Floor(uint number) => Player.Await<DungeonStageObj>(marker => marker.Floor?.Number == number);

    private static void Begin()
    {
        Player.Press(Player.Await<DungeonSelectObj>());
        Player.Press<AlertYesNo>("OKClickBtn");
    }

    /// <summary>Opens a floor, and reads how much health its enemies have.</summary>
    private static int[] Present(uint floor)
    {
        // The cells are awaited before they are read, since an immediate read could return an
        // empty list.
        Player.Press(Floor(floor));
        Player.Await<MonsterInfoObj>();
        return [.. Player.All<MonsterInfoObj>().Select(cell => Tens(cell.Object.Find("HPBar")!.Get<Slider>()!.Value))];
    }

    /// <summary>
    /// Expects the launch window of a floor to be open, and returns in turn 1. Zip stops at the
    /// shorter list, so heroes beyond the number of player cells stay out. GetUnitDungeonData hands
    /// over what the run knows of each hero.
    /// </summary>
    private static void Fight(IEnumerable<HeroData> party)
    {
        Player.Press<DungeonLaunchWnd>("LaunchBtn");
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        var cells = Board.m_PlayerCells.ToList();
        foreach (var (cell, hero) in cells.Zip(party.Select(hero => new BHero(Settings, hero, null, null))))
            Board.SetPlayerUnit(cell, hero, 0, Wnd.GetUnitDungeonData(hero));
        Wnd.ReadyToBattleStart();
        AwaitTurn(1);
    }

    private static void Win()
    {
        Defeat(Board.GetEnemyBattleUnitList);
        Player.Await<BattleResult>();
        SkipToTheSpoils();
        Player.Press<BattleResult>("DropOkBtn");
        AwaitHub();
    }

    /// <summary>
    /// The percentage is of full health, not of what is left: 50 twice would fell a unit.
    /// Multiplying before dividing keeps the fraction from being cut off too early.
    /// </summary>
    private static void Hurt(BattleUnit unit, int percent) => unit.UpdateHPImmediately(-unit.m_BHero!.TotalHPMax * percent / 100, Board.m_nRound);

    private static int Health(BattleUnit unit) => Tens((float)unit.m_BHero!.m_HP / unit.m_BHero.TotalHPMax);

    /// <summary>In percent, without what is lost in rounding.</summary>
    private static int Tens(float part) => 10 * (int)MathF.Round(part * 10);
}
