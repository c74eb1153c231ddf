/*
 * Runs side tutorials from what opens them to the flag that marks them as seen. Forget puts the
 * story at a given point and makes the player new to the chosen groups only, so that no other
 * guide gets in the way. A test then opens the window in question, unless the guide comes by
 * itself, and FollowToTheEnd presses the steps and waits for the flag. Where the player has to act
 * without the guide, the steps are followed in parts.
 */
using Assets.Modules.Quests;
using BattleSpace;
using Client.Tests.World.Map;
using GameCore.BattleGameCore;
using GameCore.TalkRelatedGameCore;
using GuildSpace;
using HeroSpace;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;
using Vyr.Ui;
using static Client.Tests.Tutorial.Pupil;
using static GameCore.TalkRelatedGameCore.DispersionTutorialGroup;

namespace Client.Tests.Tutorial;

/// <summary>Each side tutorial, from what opens it to the flag that the server keeps.</summary>
public sealed class SideTutorialTests : MapTest
{
    [Theory]
    [InlineData(Shop, 102u)]
    [InlineData(DailyStage, 103u)]
    [InlineData(Guild, 104u)]
    public void TheStoryOpensADoorAndTheGuideLeadsThroughIt(DispersionTutorialGroup group, uint flag)
    {
        // Nothing is pressed before following: these guides start by themselves once the story has
        // reached the flag.
        Forget(flag, 100104, group);
        FollowToTheEnd(group);
    }

    [Fact]
    public void GuidesThatAreDueTogetherComeOneAfterTheOther()
    {
        // Flag 104 lies past 102 and 103 as well, so all three are due at once and must come in
        // this order.
        Forget(104, 100104, Shop, DailyStage, Guild);
        Array.ForEach([Shop, DailyStage, Guild], FollowToTheEnd);
        GoBack();
        Player.WaitFor(() => Player.Sees<TopStatusBar>("ToAdventureStageBtn"));
        Assert.True(MainScreen.Instance is { RoomAreaTween.Object.Active: true, SecretAreaTween.Object.Active: true });
    }

    [Theory]
    [InlineData(Quest, "ToQuestBtn")]
    [InlineData(CharacterInfo, "AccountDetailBtn")]
    [InlineData(Chat, "ChatBtn")]
    public void AWindowOfTheBarIsExplained(DispersionTutorialGroup group, string button)
    {
        Forget(102, 100102, group);
        Player.Press<TopStatusBar>(button);
        FollowToTheEnd(group);
    }

    [Fact]
    public void TheRoomsWindowsAreExplained()
    {
        Forget(102, 100102, Warehouse, HeroFrag, HeroEquip, Badge, HeroSkill, HeroExceed);
        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Player.Press<RoomWnd>("WarehouseBtn");
        FollowToTheEnd(Warehouse);
        GoBack();

        Player.Press<TopStatusBar>("ToLeftPageBtn");
        Player.Press<RoomWnd>("HeroBtn");
        FollowToTheEnd(HeroFrag);
        Player.Press(Player.All<HeroListObj>()[1], "Button");
        foreach (var (index, group) in new[] { HeroEquip, Badge, HeroSkill, HeroExceed }.Index())
        {
            // Counts on the page types of these four groups following one another from Equip on,
            // in the order of the array: index 0 is Equip, index 3 the third page after it.
            Player.PressTab(Player.Await<HeroFunctionPage>(), (int)HeroFunctionPage.PageType.Equip + index);
            FollowToTheEnd(group);
        }
    }

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(960, 1040)]
    public void TheVillageShowsAnOfferAndThenTellsItsStory(int width, int height)
    {
        Screen.Resize(width, height);
        Forget(101, 100102, DispersionTutorialGroup.Village);
        Player.Press(Point(Village));
        AwaitHeroOn(Village);
        Player.Pass(1);
        // The hero's arrival may open the village by itself. A second press is made only if it has
        // not, and the map is not locked.
        if (!Wnd.VillageWndAct && !Wnd.Lock)
            Player.Press(Point(Village));
        Follow(10101, 10108);
        // After 10108, and again after 10120, the guide leaves the screen to something else. Taps
        // low on the screen carry that on until the next step is shown.
        Player.PressUntil(Spot.At(0, -250), () => Shown == 10110);
        Follow(10110, 10120);
        Player.PressUntil(Spot.At(0, -250), () => Shown == 10122);
        FollowToTheEnd(DispersionTutorialGroup.Village, from: 10122);
        Player.WaitFor(() => Character.MainTalkFlag == 102);
        Assert.Null(Get<QuestManager>().GetQuestData(1000));
    }

    [Fact]
    public void TheOldTalesAreShownOnlyOnceTheyAreOpen()
    {
        Forget(105, 100108, History);
        Player.Press<TopStatusBar>("ToRightPageBtn");
        // Gives a guide that should not come the time to show itself.
        Player.Pass(2);
        Assert.Null(TutorialWnd.Instance);

        // The same group is forgotten again, now with the story far enough, so only the progress
        // makes the difference.
        Forget(202, 100203, History);
        Player.Press<TopStatusBar>("ToRightPageBtn");
        FollowToTheEnd(History);
    }

    [Fact]
    public void TheFirstDifficultBattleIsPointedOut()
    {
        Forget(105, 100108, MainDifficult);
        Player.Press(Point(Shore));
        FollowToTheEnd(MainDifficult);
        Assert.True(Player.Sees<LaunchWnd>());
    }

    [Fact]
    public void TheArenasGuideComesAlongToTheBoardAndBack()
    {
        Forget(105, 100108, MonsterPVP);
        Follow(10800, 10821);
        Player.Press<BattleWnd>("AutoSetPartyBtn");
        Player.Pass(1);
        Player.Press<BattleWnd>("LaunchBtn");
        // The party and the launch were the player's own doing, after 10821. Without a start at
        // 10824 this would wait for steps that are already over.
        FollowToTheEnd(MonsterPVP, from: 10824);
    }

    [Fact]
    public void ANewMemberIsShownAroundTheGuild()
    {
        Forget(105, 100108, JoinGuild);
        Player.Press<TopStatusBar>("ToRightPageBtn");
        Player.Press<ScrectAreaWnd>("GuildBtn");
        Player.PressTab(Spot.In<NotHaveGuildPage>("TabBox"), (int)NotHaveGuildPage.PageType.CreateGuild);
        Player.Type<CreateGuildPage>("InputName", "Owls");
        Player.Press<CreateGuildPage>("CreateBtn");
        Player.ReadMessage();
        FollowToTheEnd(JoinGuild);
    }

    [Fact]
    public void TheFirstChallengeIsPointedOut()
    {
        Forget(104, 100104, Battle1);
        // Stage 100105 is the one after the last won, and the battle is asked for directly instead
        // of through the map.
        Get<Assets.Modules.Maps.MapManager>().SendBattleStart(100105, BattleType.Normal);
        Follow(10301, 10313);
        Player.AwaitGone<TutorialWnd>();
        Player.Press<BattleWnd>("AutoSetPartyBtn");
    }

    private static void FollowToTheEnd(DispersionTutorialGroup group) => FollowToTheEnd(group, 0);

    private static void FollowToTheEnd(DispersionTutorialGroup group, uint from)
    {
        // Each group owns a hundred ids: group 8 has 10800 to 10899. A from of 10824 moves the
        // start there, while 0 leaves it at 10800.
        var first = 10000 + (uint)group * 100;
        Follow(Math.Max(first, from), first + 99);
        // Compares the group instead of waiting for no window, because the guide of another group
        // that is due may already have taken its place.
        Player.WaitFor(() => Character.HaveTFlag((int)group) && TutorialWnd.Instance?.TutorialGroupId != (uint)group);
    }

    /// <summary>Comes back at a step of the story, as one who has never seen some tutorials.</summary>
    private void Forget(uint flag, uint lastWon, params DispersionTutorialGroup[] groups)
    {
        Reach(flag, lastWon);
        // Group n is bit n - 1, and a set bit means seen. Groups 2 and 8 give 2 + 128 = 130, and
        // the complement sets every bit but those two. The groups must differ, as the sum of a
        // repeated one would carry into the next bit.
        ComeBackWith(record => record.Character.TFlag = ~groups.Sum(group => 1L << ((int)group - 1)));
    }
}
