/*
 * Checks what the main screen does of its own accord when it is entered: it opens the window a
 * battle asked for, hands out daily rewards, shows adverts and notices, and tells new players the
 * story. State is put into the managers and the character first, and then the scene is loaded,
 * since the chain reads it on entry. Entering a second time shows that a finished step doesn't
 * come again. The last test sends replies to battle starts instead and checks that the screen
 * stays usable.
 */
using Assets.GUI.ActivityAds;
using Assets.Modules.ActivityAds;
using Assets.Modules.ActivityLoginGifts;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using GameCore.ActivityAdGameCore;
using GameCore.ActivityLoginGiftGameCore;
using GameCore.BattleGameCore;
using GameCore.CharactersGameCore;
using Vyr.Activities;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Startup;
using Vyr.Ui;

namespace Client.Tests.Hub;

public sealed class StartUpChainTests : MainScreenTest
{
    /// <summary>
    /// Targets marked false open no other window, yet they are used up like the rest: the target
    /// returns to None and the action behind it runs once.
    /// </summary>
    [Theory]
    [InlineData(ToTargetWnd.None, false)]
    [InlineData(ToTargetWnd.Hero, true)]
    [InlineData(ToTargetWnd.Monster, true)]
    [InlineData(ToTargetWnd.Draw, true)]
    [InlineData(ToTargetWnd.GuildWar, false)]
    [InlineData(ToTargetWnd.Pvp, true)]
    [InlineData(ToTargetWnd.Review, true)]
    [InlineData(ToTargetWnd.Village, false)]
    [InlineData(ToTargetWnd.History, true)]
    [InlineData(ToTargetWnd.Dungeon, true)]
    [InlineData(ToTargetWnd.WeekActivity, false)]
    public void ABattleLeadsToTheWindowThatItAskedFor(ToTargetWnd target, bool hasWindow)
    {
        var battles = Get<BattleManager>();
        var ran = 0;
        (battles.toTargetWnd, battles.RunAfterToTargetWnd) = (target, () => ran++);
        Enter();
        Pass(1);
        Assert.Equal((ToTargetWnd.None, 1), (battles.toTargetWnd, ran));
        Assert.Equal(hasWindow, Screen.HaveAnotherWnd());
        // The target was cleared by the first visit, so this one must stay on the plain screen.
        Enter();
        Assert.False(Screen.HaveAnotherWnd());
    }

    [Fact]
    public void EachDayBeginsWithItsRewards()
    {
        (Get<Character>().FirstLoginToday, Get<Character>().ContinueLoginCount) = (true, 7);
        // The gift is dated with the current server time and has to be loaded before the scene,
        // which looks for it on entry.
        Get<ActivityLoginGiftManager>().LoadData([new ActivityLoginGiftData(default, 1, 2, Get<ServerTimeManager>().ServerTime, true)]);
        Enter();
        Pass(3);
        // Today's reward leads to tomorrow's.
        Player.Press<AlertRewardWnd>("ConfirmBtn");
        Player.Press<AlertRewardWnd>("ConfirmBtn");
        Assert.Null(Scenes.FindComponent<AlertRewardWnd>());
        Player.Press<ContinueLoginWnd>("BlockBtn");
        // No glimpse of the map between them.
        Assert.True(Player.Sees<ContinueLoginWnd>("Heading") && Scenes.FindComponent<ActivityLoginGiftWnd>() != null);
        // Taps count only once the player has had time to look, so the window gets half a second
        // before the press.
        Pass(0.5f);
        Player.Press<ActivityLoginGiftWnd>("DefineBtn");
        Assert.Null(Scenes.FindComponent<ActivityLoginGiftWnd>());

        // The rewards of the day have been shown, so the same login must not bring them again.
        Enter();
        Assert.Null(Scenes.FindComponent<ContinueLoginWnd>());
        Assert.Null(Scenes.FindComponent<ActivityLoginGiftManageWnd>());
    }

    [Fact]
    public void WhoSkipsTheDailyRewardsLeavesThemWithTheNextClick()
    {
        (Get<Character>().FirstLoginToday, Get<Character>().ContinueLoginCount) = (true, 7);
        // Enter would pass two seconds first; loading the scene directly lets the click fall while
        // the rewards are still being presented.
        Layouts.LoadScene("Scenes/VyrMain");
        // The first click brings the reward alert forward, and the second one closes the window
        // even though that alert has not been confirmed.
        Player.Press<ContinueLoginWnd>("BlockBtn");
        Player.Await<AlertRewardWnd>();
        Player.Press<ContinueLoginWnd>("BlockBtn");
        Player.AwaitGone<ContinueLoginWnd>();
    }

    [Fact]
    public void TheNewsComeOnceAfterALogin()
    {
        // Two adverts make the page text run from 1/2 to 2/2.
        Get<ActivityAdManager>().LoadData([new ActivityAdData { UniqueId = 2, Order = 1 }, new ActivityAdData { UniqueId = 1, Order = 2 }]);
        (Get<Character>().FirstShowMainScreen, Get<Character>().AlertShow) = (true, 1);
        Enter();
        var adverts = Scenes.FindComponent<ActivityAdWnd>()!.Object;
        Assert.Equal("1/2", adverts.Find("PageText")!.Get<Text>()!.Content);
        Player.Press(adverts, "RightBtn");
        Assert.Equal("2/2", adverts.Find("PageText")!.Get<Text>()!.Content);
        // Mutes the adverts for the day. The last entry of this test depends on it: there the
        // message appears and the adverts don't.
        Player.Press(adverts, "NotTodayBtn");
        Player.Press(adverts, "OKBtn");
        Step(2);
        Player.ReadMessage();
        // Reading the message must be reported to the server, as the latest thing sent.
        Assert.Equal(ChangeDataType.SetAlertShow, Assert.IsType<C2M_ChangeCharacterData>(Network.Sent[^1]).ChangeType);

        // FirstShowMainScreen has been used up by the first entry, so the message stays away until
        // the flag is raised again below.
        Enter();
        Assert.Null(Scenes.FindComponent<AlertMessage>());
        // The next login of the day is a quiet one, and the chain goes on without the adverts.
        Get<Character>().FirstShowMainScreen = true;
        Enter();
        Assert.Null(Scenes.FindComponent<ActivityAdWnd>());
        Assert.NotNull(Scenes.FindComponent<AlertMessage>());
    }

    /// <summary>This game data have no battle for it, so the main screen comes next.</summary>
    [Fact]
    public void NewPlayersSeeTheStoryAndChooseWhetherToBeShownAround()
    {
        // Step 0 together with no decision about the tutorial is what makes this player a new one.
        var character = Get<Character>();
        (character.TStep, character.SkipTutorial) = (0, CharacterData.SkipTutorialState.None);
        Enter();
        Assert.NotNull(Scenes.FindComponent<OpeningMainAniAll>());
        // Long enough for the opening story to play through to the question.
        Pass(30);
        // As the server has it for those who skip.
        Get<Assets.Modules.Maps.MapManager>().UpdateStage(new GameCore.MapGameCore.StageData { StageId = 100001, Rate = 1 });
        // Each answer sends one message, so the count equals the attempt. After the DataError the
        // question must come up again, or the second press would find no button; after the Success
        // it is settled and the screen goes on.
        for (var attempt = 1; attempt <= 2; attempt++)
        {
            // The server takes only the second answer.
            Player.Press<AlertYesNo>("CancelClickBtn");
            Assert.Equal(attempt, Network.Sent.OfType<C2M_ChangeCharacterData>().Count());
            character.SkipTutorial = CharacterData.SkipTutorialState.SkipTutorial;
            Network.Receive(new M2C_ChangeCharacterData
            {
                Result = attempt == 1 ? M2C_ChangeCharacterData.ResultType.DataError : M2C_ChangeCharacterData.ResultType.Success,
                ChangeType = ChangeDataType.SetSkipTutorialState,
                CharacterData = character.ToData(),
            });
        }

        Pass(5);
        Assert.True(Screen.MapWnd.Alive());
        Assert.True(Screen.MoveLeft());
        // The screen must be fully visible again after the story, not left faded.
        Assert.Equal(1, Screen.Object.Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void ABattleThatCannotBeginLeavesTheWayFree()
    {
        var battles = Get<BattleManager>();
        // A start that fails, a refusal for want of AP, and another start that fails. The half
        // second lets each one run out before the next, and none may leave behind something that
        // blocks the following.
        foreach (var reply in new M2C_BattleStart[] { new() { uStageID = 1 }, new() { Result = BattleStartResult.ApFault }, new() { uStageID = 1 } })
        {
            battles.RecvBattleStart(reply);
            Pass(0.5f);
        }

        // Stage 0 means that no battle is held any longer.
        Assert.Equal(0u, battles.StageID);
        Assert.NotNull(Scenes.FindComponent<AlertMessage>());
        Assert.True(Screen.MoveLeft());
    }
}
