/*
 * Plays the festival through its windows: each test calls Arrive first, which writes the
 * character's level, lanterns and won stages into the stored record, signs in again and presses
 * the banner. From there the Player presses named buttons down to stages, quests or the shop, and
 * waits for windows and answers. Some tests go past the windows and talk to the managers directly,
 * to tell the window's own check from the answer that comes back.
 */
using Assets.Modules.Battle;
using Assets.Modules.Items;
using Assets.Modules.Maps;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.ItemsGameCore;
using GameCore.MapGameCore;
using ItemSpace;
using MapSpace;
using ShopSpace;
using Vyr.Activities;
using Vyr.Economy;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.World;

/// <summary>The festival, entered by its banner.</summary>
public sealed class WeeklyActivityFlowTests : SignedInScreenTest
{
    private const uint Lantern = 191;
    private const uint FirstStage = 800101;

    [Fact]
    public void AnOpenStageLaunchesAndALockedOneDoesNot()
    {
        Arrive();
        M2C_BattleStart? answer = null;
        Get<BattleManager>().OnBattleStart.Add(start => answer = start);
        Player.Press<WeeklyActivityWnd>("QuestBtn");
        // With no stage won, the first stage can be entered and the third can't, although 100
        // lanterns are in hand.
        Assert.False(Cell(FirstStage + 2).Object.Find("Ground")!.Get<Button>()!.IsInteractable);
        Player.Press(Cell(FirstStage), "Ground");
        Player.Press<LaunchWnd>("LaunchBtn");

        Player.WaitFor(() => answer != null);
        Assert.Equal((BattleStartResult.Success, FirstStage), (answer!.Result, answer.uStageID));
    }

    /// <summary>
    /// The first stage is won here, so 19 lanterns against the 20 asked for are what keeps the
    /// second one shut.
    /// </summary>
    [Fact]
    public void TooFewLanternsKeepAStageShutOnBothSides()
    {
        Arrive(lanterns: 19, won: FirstStage);
        Player.Press<WeeklyActivityWnd>("QuestBtn");
        Assert.Equal("First collect: Paper Lantern × 20", Cell(FirstStage + 1).Object.Find("MainFlagLockText")!.Get<Text>()!.Content);
        M2C_BattleStart? answer = null;
        Get<BattleManager>().OnBattleStart.Add(start => answer = start);
        // Sent through the manager because the window offers no way into a shut stage; the refusal
        // has to come with the answer.
        Get<MapManager>().SendBattleStart(FirstStage + 1, BattleType.Normal);

        Player.WaitFor(() => answer != null);
        Assert.Equal(BattleStartResult.StageNotOpen, answer!.Result);
    }

    [Fact]
    public void ARefusedClaimSaysWhyAndStaysOpen()
    {
        Arrive(lanterns: 19);
        var quest = Settings.ActivityQuest.First();
        // Lowers the goal to the 19 lanterns held, in the settings this test reads, so that the
        // window offers a claim which is then refused.
        quest.FinishNum = 19;
        Player.Press<WeeklyActivityWnd>("CumulativeAchievementBtn");
        var cell = Player.Await<WeeklyActivityQuestObj>(one => one.Object.Find("GetBtn")!.Get<Button>()!.IsInteractable);
        Player.Press(cell, "GetBtn");

        Assert.Equal(Settings.GetString(9905), Player.ReadMessage());
        // Finish means reached but not yet claimed; a refused claim must not turn it into Down.
        Assert.Equal(WeeklyActivityQuestObjState.Finish, WeeklyActivityQuestObj.CheckState(quest));
        Player.Press<WeeklyActivityQuestListWnd>("ReturnBtn");
        Player.AwaitGone<WeeklyActivityQuestListWnd>();
    }

    [Fact]
    public void APurchaseSpendsLanternsButKeepsThemCollected()
    {
        Arrive();
        Player.Press<WeeklyActivityWnd>("ShopBtn");
        Player.Press(Player.Await<ActivityShopWnd>().Object.GetBelow<ShopObj>()!.Object.GetBelow<ItemObj>()!);
        Player.PressTwice<AlertBuyShop>("OKBtn");
        Player.ReadMessage();
        Player.Press<ActivityShopWnd>("CloseBtn");

        // The purchase takes 40 of the 100 lanterns in hand, while the count of those ever
        // collected stays at 100.
        Assert.Equal(("100", "60"), (Player.Read<WeeklyActivityWnd>("CumulativeCount"), Player.Read<WeeklyActivityWnd>("ItemCount")));
        // Mails and rewards can bring some while the page is open.
        Get<ItemLogManager>().Recv(new M2C_UpdateItemLog { UpdateItemsLog = [new ItemLog(Character.Id, Lantern, 110)] });
        // The log above carries the new total, 110, but this is a further stack of 10 with an id
        // of its own, so the window has to add it up: 60 + 10 = 70.
        Get<ItemManager>().Recv(new M2C_UpdateItem { UpdateItems = [new ItemData(Character.Id, Lantern, 10) { Id = Guid.NewGuid() }] });
        Assert.Equal(("110", "70"), (Player.Read<WeeklyActivityWnd>("CumulativeCount"), Player.Read<WeeklyActivityWnd>("ItemCount")));
    }

    [Fact]
    public void ClaimingAllPaysWhatIsReached()
    {
        Arrive();
        Player.Press<WeeklyActivityWnd>("CumulativeAchievementBtn");
        Player.PressTwice<WeeklyActivityQuestListWnd>("GetAllBtn");
        Player.Await<AlertRewardList>();

        // 100 lanterns reach the first two quests but not the third, so one press on the button
        // for all must leave that one unclaimed.
        Assert.Equal(
            [WeeklyActivityQuestObjState.Down, WeeklyActivityQuestObjState.Down, WeeklyActivityQuestObjState.unFinish],
            Settings.ActivityQuest.Take(3).Select(WeeklyActivityQuestObj.CheckState));
    }

    /// <summary>
    /// Waits until a cell shows this stage; a cell without a setting yet is passed over.
    /// </summary>
    private static StageObj Cell(uint stage) => Player.Await<StageObj>(cell => cell.m_StageSetting?.Id == stage);

    private void Arrive(uint lanterns = 100, uint won = 0)
    {
        ComeBackWith(record =>
        {
            var player = record.Character.Id;
            (record.Character.Level, record.Character.MainTalkFlag) = (20, 101);
            record.Items = [.. record.Items, new ItemData(player, Lantern, lanterns) { Id = Guid.NewGuid() }];
            // The log feeds the collected count and the item above feeds the count in hand, so
            // both start out equal.
            record.ItemLogs = [new ItemLog(player, Lantern, lanterns)];
            record.Stages = won == 0 ? [] : [new StageData { CharacterId = player, StageId = won, Rate = 1 }];
        });
        // The key begins with the character's id, so this comes after the record is in place, and
        // before the press that opens the window.
        Preferences.Set($"{Get<Assets.Modules.Characters.Character>().Id}ActivityStory1", 1);
        Player.Press<TopStatusBar>("ActivityBtn");
    }
}
