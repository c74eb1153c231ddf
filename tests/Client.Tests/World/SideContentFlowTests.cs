using Assets.Modules.Battle;
using Assets.Modules.Explores;
using Assets.Modules.Heros;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using BattleSpace;
using Client.Tests.World.Map;
using ExploreSpace;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using HeroSpace;
using MapSpace;
using MonsterSpace;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.World;

/// <summary>What lies beside the story: daily stages, the dungeon and explorations.</summary>
public sealed class SideContentFlowTests : MapTest
{
    private const uint FirstFloor = 600101;
    private const uint TowerPrize = 142;

    [Fact]
    public void TheMenuLeadsToADailyStageAndBackOut()
    {
        Reach(flag: 108, lastWon: 100108);
        Player.Press<TopStatusBar>("ToAdventureStageBtn");
        Player.Press<AdventureWnd>("DungeonEntry");
        Assert.Equal(Settings.Strings.Format(721), Player.ReadMessage());
        Player.Press<AdventureWnd>("DailyEntry");
        Player.Press(Player.Await<RemainsPointObj>());
        Player.Press(Player.Await<StageObj>());
        Player.Press<LaunchWnd>("CloseBtn");
        GoBack();
        Player.Await<RemainsPointObj>();
        GoBack();
        Assert.Equal("Adventures", Title);
        GoBack();
        Player.Press<TopStatusBar>("ToAdventureStageBtn");
        Player.Await<AdventureWnd>();
    }

    [Fact]
    public void ADungeonRunCarriesItsWoundsToThePrize()
    {
        EnterTower();
        var chests = Get<ItemManager>().GetItemCount(TowerPrize);
        var heroes = Get<HeroManager>().GetAll().ToList();
        BattleHeroData fallen = new() { dataType = (byte)BattleHeroData.DataType.PlayerHero, HeroId = heroes[0].Id, Hp = 0, MaxHp = 100 };
        Player.Press(Floor(2));
        Player.Pass(1);
        Assert.False(Player.Sees<DungeonLaunchWnd>());

        Win(1, fallen);
        Assert.Equal(("33%", $"{heroes.Count - 1}/{heroes.Count}"), (Player.Read<DungeonWnd>("CompleteInfoVal"), Player.Read<DungeonWnd>("HeroInfoAreaVal")));
        Win(2);
        Win(3);
        Player.WaitFor(() => Character.DungeonCount == 0);
        Assert.Equal(chests + 1, Get<ItemManager>().GetItemCount(TowerPrize));
        Assert.Equal(("100%", "0/1"), (Player.Read<DungeonSelectObj>("Progress"), Player.Read<DungeonWnd>("ChallengeTimes")));
        Assert.True(Player.Sees<DungeonSelectObj>("ClearObj"));
        GoBack();
        Player.Await<AdventureWnd>();
    }

    [Fact]
    public void WhoGivesUpWaitsForTheNextDay()
    {
        EnterTower();
        Player.Press<DungeonWnd>("DungeonRetreatBtn");
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Equal("Everyone is back on dry land.", Player.ReadMessage());
        Player.Press(Player.Await<DungeonSelectObj>());
        Player.Press<AlertYesNo>("OKClickBtn");
        Assert.Equal("No entries left today.", Player.ReadMessage());
        GoBack();
        Player.Press<AdventureWnd>("DailyEntry");
    }

    [Fact]
    public void ExplorationsCountDownAndPayOneAfterTheOther()
    {
        ComeBackWith(record =>
        {
            var player = record.Character.Id;
            record.Heros = [.. new uint[] { 10001, 10003, 10004, 10005 }.Select(id => new HeroData(Guid.NewGuid(), player, id, 3))];
            record.Monsters = [new MonsterData(Guid.NewGuid(), player, 30015) { Level = 1, Star = 1, Gene = 101 }];
            record.Explores = [new() { Id = Guid.NewGuid(), ExploreType = 2, Hero1Id = record.Heros[2].Id, Hero2Id = record.Heros[3].Id, FinishTime = DateTime.Now.AddHours(1) }];
        });
        Player.Press<TopStatusBar>("ToExploreBtn");
        foreach (var (slot, offered) in new[] { ("HeroSlot1", 2), ("HeroSlot2", 1) })
        {
            Assert.False(Player.CanPress(Spot.In(FirstKind(), "StartExploreBtn")));
            Player.Press(FirstKind(), slot);
            var hero = Player.Await<HeroListObj>(card => card.Hero != null);
            Assert.Equal(offered, Player.All<HeroListObj>().Count(card => card.Hero != null));
            Player.Press(hero);
        }

        Player.Press(FirstKind(), "MonsterSlot");
        Player.Press(Player.Await<SelectMonsterObj>());
        Player.PressTwice(Spot.In(FirstKind(), "StartExploreBtn"));
        Player.WaitFor(() => Player.Sees(Spot.In(Player.All<ExploreObj>()[0], "ExploringText")));
        Assert.Matches("^(00:59|01:00):", Player.Read(FirstKind(), "ExploreSpendTime"));
        Assert.Single(Get<ExploreManager>().GetAll(), explore => explore.MonsterId != Guid.Empty);

        ServerAhead += TimeSpan.FromHours(2);
        Get<ServerTimeManager>().ServerTime += TimeSpan.FromHours(2);
        Player.Press<AlertRewardList>("OKClickBtn");
        Player.AwaitGone<AlertRewardList>();
        Player.Press<AlertRewardList>("OKClickBtn");
        Assert.Empty(Get<ExploreManager>().GetAll());
        Assert.False(Get<ExploreManager>().NowGetReward);
        GoBack();
        Player.AwaitGone<ExploreWnd>();
    }

    private static ExploreObj FirstKind()
    {
        Player.Await<ExploreObj>();
        Player.Pass(0.6f);
        return Player.All<ExploreObj>()[0];
    }

    private static DungeonStageObj Floor(uint number) => Player.Await<DungeonStageObj>(marker => marker.Floor?.Number == number);

    /// <summary>Goes into the battle and tells the server that it was won; the fight itself has its own tests.</summary>
    private static void Win(uint floor, params BattleHeroData[] party)
    {
        var stage = FirstFloor + floor - 1;
        Player.Press(Floor(floor));
        Player.Await<MonsterInfoObj>();
        Player.Press<DungeonLaunchWnd>("LaunchBtn");
        Player.WaitFor(() => BattleWnd.Instance is { IsReady: true });
        Get<BattleManager>().SendBattleFinish(
            new() { Id = Guid.NewGuid(), uStageID = stage, battleType = BattleType.Dungeon, pResult = "2", endTurn = 3, BattleHeroDatas = party });
        Player.WaitFor(() => Get<MapManager>().StageIsPass(stage));
        Get<BattleManager>().toTargetWnd = ToTargetWnd.Dungeon;
        EnterHub();
        Floor(floor);
    }

    private void EnterTower()
    {
        Reach(flag: 202, lastWon: 100204, eventFlag: 1);
        Player.Press<TopStatusBar>("ToAdventureStageBtn");
        Player.Pass(0.5f);
        Player.Press<AdventureWnd>("DungeonEntry");
        Player.Press(Player.Await<DungeonSelectObj>());
        Player.Press<AlertYesNo>("OKClickBtn");
        Floor(1);
    }
}
