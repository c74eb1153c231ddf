/*
 * Plays the village: entering and leaving, talks, quests from offer to reward, the story's talks,
 * and how the street and its people move. A test sets the story's progress with Reach, replaces
 * the player's quests with Hold, and then walks in with Enter. Hold signs the player in again, so
 * it has to come before Enter and after Reach. TalkTo starts a talk and hears it out, and
 * TakeReward finishes a quest that was reported. Some tests put a Relay on the line that loses
 * chosen messages, to see whether the client asks again.
 */
using System.Numerics;
using Assets.GUI.ActivityAds;
using Assets.Modules.Characters;
using Assets.Modules.Items;
using Assets.Modules.Quests;
using Client.Tests.World.Map;
using GameCore.BattleGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Quests;
using Vyr.Runtime;
using Vyr.Social;
using Vyr.Story;
using Vyr.Ui;

namespace Client.Tests.World.Villages;

public class VillageTests : MapTest
{
    private const uint Marigold = 101;
    private const uint Oswin = 102;
    private const uint Tully = 103;
    private const uint Linnet = 104;
    private const uint Pip = 105;
    private const uint HearYe = 1000;
    /// <summary>
    /// Marigold gives it, a talk with Oswin completes it, and it is reported to Marigold.
    /// </summary>
    private const uint Letter = 1001;
    /// <summary>
    /// Oswin gives it once Letter is finished, and it is won on stage 500101.
    /// </summary>
    private const uint Wolves = 1002;
    /// <summary>
    /// Won on stage 500102 and handed in to Linnet, which takes the items 302.
    /// </summary>
    private const uint Mushrooms = 1003;

    /// <summary>
    /// Looked up at each use, since a battle or leaving brings another window. It may only be used
    /// while the village is open.
    /// </summary>
    private static VillageWnd Town => WindowHost.Find<VillageWnd>()!;

    [Fact]
    public void Entering_moves_the_story_on_and_leaving_frees_the_map()
    {
        Reach(flag: 101, lastWon: 100101, standingOn: Village);
        Enter();
        Player.WaitFor(() => Get<Character>().MainTalkFlag == 102);
        // The second press falls where the map's buttons appear, and it must not set one of them
        // off.
        Player.PressTwice<VillageWnd>("ReturnBtn");
        Player.AwaitGone<VillageWnd>();
        // The map's own buttons lie there, and whoever clicks on doesn't mean them yet.
        Player.Pass(Pointer.DoubleClickTime + 0.05f);
        // The double-click time is over, yet the spot still waits for a second click, so the guard
        // lasts longer than one.
        Assert.True(Pointer.AwaitsSecondClick(Pointer.Position));
        Player.WaitFor(() => Map.IsInitFinish && Player.CanPress<TopStatusBar>("FocusNextStageAreaBtn") && Player.CanPress<TopStatusBar>("ToLeftPageBtn"));
        Player.Press(Point(Shore));
        AwaitHeroOn(Shore);
    }

    [Fact]
    public void Quests_go_from_the_talk_through_the_battle_to_the_reward()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Enter();
        TalkTo(Marigold);
        Player.Press<VillageQuestWnd>("ReturnBtn");
        Assert.StartsWith("Another time", Player.Read<VillageWnd>("NpcDialogTalkVal"));
        HearOut(Marigold);
        // Declining leaves no entry for the quest, so there is no status to read.
        Assert.Null(StepOf(Letter));

        TalkTo(Marigold);
        Player.Press<VillageQuestWnd>("AcceptBtn");
        HearOut(Marigold);
        Player.WaitFor(() => StepOf(Letter) == QuestData.Status.RECEIVE);
        // Only who waits for the report bears a mark.
        Player.Pass(0.5f);
        Assert.Equal((true, false), (HasMark(Marigold), HasMark(Oswin)));
        TalkTo(Oswin);
        Player.WaitFor(() => Player.Sees<VillageWnd>("QuestAlert"));
        Player.Press<VillageWnd>("QuestBtn");
        // Reporting from the list starts the talk with Marigold right away, without pressing her
        // first.
        Player.Press(Player.Await<VilliageQuestObj>(), "ReportBtn");
        HearOut(Marigold);
        TakeReward(Letter);

        TalkTo(Oswin);
        Player.Press<VillageLaunchWnd>("AcceptBtn");
        HearOut(Oswin);
        Win(500101);
        AwaitVillage();
        // Coming back from a battle must not leave the map's buttons showing over the village.
        Assert.False(Player.Sees<TopStatusBar>("FocusNextStageAreaBtn") || Player.Sees<TopStatusBar>("ToLeftPageBtn"));
        TalkTo(Oswin);
        TakeReward(Wolves);
    }

    [Fact]
    public void A_quest_is_accepted_fought_and_paid_though_the_line_falls_silent()
    {
        HashSet<Type> silenced = [];
        // Add is true only for the first message of a type, so each of the three kinds is lost
        // once and its repetition arrives.
        using var relay = new Relay(message =>
            message is C2M_AcceptQuest or C2M_BattleStart or C2M_GetQuestReward && silenced.Add(message.GetType()) ? Fate.Vanishes : Fate.Arrives);
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Hold((Letter, QuestData.Status.FINISH));
        Enter();
        TalkTo(Oswin);
        Player.Press<VillageLaunchWnd>("AcceptBtn");
        HearOut(Oswin);
        Win(500101);
        AwaitVillage();
        TalkTo(Oswin);
        TakeReward(Wolves);
        // Proves that each kind was really sent and lost, as the test would otherwise pass without
        // having tried the silence.
        Assert.Equal(3, silenced.Count);
    }

    [Fact]
    public void A_talk_that_a_quest_asks_for_is_waited_for_on_a_silent_line()
    {
        var talks = 0;
        // The counter grows for this message only. The first is lost, the second gets through.
        using var relay = new Relay(message => message is C2M_CheckTalkWithNpcQuest && ++talks == 1 ? Fate.Vanishes : Fate.Arrives);
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Hold((Letter, QuestData.Status.RECEIVE));
        Enter();
        TalkTo(Oswin);
        Player.Pass(2);
        // After two silent seconds the player is kept waiting, as Letter depends on this talk.
        Assert.True(LoadingCanvas.IsWaiting);
        Player.WaitFor(() => StepOf(Letter) == QuestData.Status.COMPLETE);
        Player.WaitFor(() => !LoadingCanvas.IsWaiting);

        // Nothing comes of another one, so nobody waits.
        TalkTo(Oswin);
        // Long enough for the waiting sign to appear, as it did above, if this talk were waited
        // for.
        Player.Pass(2);
        Assert.False(LoadingCanvas.IsWaiting);
    }

    [Fact]
    public void A_talk_for_a_quest_whose_event_is_over_is_not_waited_for()
    {
        // Each such message is lost, so if the client did wait for an answer, it would show.
        using var relay = new Relay(message => message is C2M_CheckTalkWithNpcQuest ? Fate.Vanishes : Fate.Arrives);
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Hold((Letter, QuestData.Status.RECEIVE));
        // There is no such event today.
        Settings.Quests.Find(Letter)!.QuestPlace = QuestPlace.Group;
        Enter();
        TalkTo(Oswin);
        Player.Pass(2);
        Assert.False(LoadingCanvas.IsWaiting);
    }

    [Fact]
    public void What_a_quest_asks_for_is_found_where_its_list_leads_and_is_handed_in()
    {
        Reach(flag: 104, lastWon: 100106, standingOn: Village);
        Hold((Letter, QuestData.Status.FINISH), (Wolves, QuestData.Status.FINISH), (Mushrooms, QuestData.Status.RECEIVE));
        Enter();
        Player.Press<VillageWnd>("QuestBtn");
        // Several rows may be listed, so the one is taken whose button is visible in its present
        // state.
        Player.Press(Player.Await<VilliageQuestObj>(cell => Player.Sees(Spot.In(cell, "GoToBtn"))), "GoToBtn");
        Player.Press(Player.Await<StageObj>());
        Player.Press<LaunchWnd>("LaunchBtn");
        Win(500102);
        AwaitVillage();
        Player.Press<VillageWnd>("QuestBtn");
        Player.Press(Player.Await<VilliageQuestObj>(cell => Player.Sees(Spot.In(cell, "ReportBtn"))), "ReportBtn");
        HearOut(Linnet);
        TakeReward(Mushrooms);
        // Taking the reward used up what had been collected.
        Assert.Equal(0, Get<ItemManager>().GetItemCount(302));
    }

    [Fact]
    public void A_quest_that_ends_in_a_talk_is_paid_after_it()
    {
        Hold((Letter, QuestData.Status.COMPLETE));
        // What she has to offer can wait.
        Settings.AcceptNpcGroups[Marigold].Add(Settings.Quests.First(quest => quest.QuestPlace == QuestPlace.Daily));
        // The argument runs what comes next at once, with nothing in between.
        QuestGuide.GoToNpc(Marigold, then => then());
        AwaitVillage();
        Assert.Equal(Village, Map.StandingPoint!.m_ID);
        // The talk has to lead to the reward and not to the daily quest that she now offers as
        // well.
        TalkTo(Marigold);
        TakeReward(Letter);
    }

    [Fact]
    public void An_errand_is_done_once_it_was_said()
    {
        Reach(flag: 102, lastWon: 100102, standingOn: Village);
        Hold((HearYe, QuestData.Status.RECEIVE), (Letter, QuestData.Status.COMPLETE));
        Enter();
        Player.Press<VillageWnd>("QuestBtn");
        Player.Press(Player.Await<VilliageQuestObj>(cell => Player.Sees(Spot.In(cell, "ReportBtn"))), "ReportBtn");
        HearOut(Marigold);
        TakeReward(Letter);
        // Marigold has just spoken, but about Letter. That doesn't count as the talk HearYe asks
        // for, which needs one of its own.
        Assert.Equal(QuestData.Status.RECEIVE, StepOf(HearYe));
        TalkTo(Marigold);
        Player.WaitFor(() => StepOf(HearYe) == QuestData.Status.COMPLETE);
    }

    [Fact]
    public void A_level_gained_after_a_talk_on_a_battle_map_is_celebrated()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Hold((Letter, QuestData.Status.FINISH), (Wolves, QuestData.Status.COMPLETE));
        // Signs in once more and keeps the quests from Hold. The reward for Wolves then has to
        // lift the player above level 3.
        ComeBackWith(record => (record.Character.Level, record.Character.Exp) = (3, 0));
        Enter();
        TalkTo(Oswin);
        TakeReward(Wolves);
        Player.Await<PlayerLvUpWnd>();
    }

    /// <summary>
    /// The second case starts with the hero already on the village's point, where no walk is needed
    /// to enter.
    /// </summary>
    [Theory]
    [InlineData(Shore)]
    [InlineData(Village)]
    public void A_quest_to_talk_leads_to_the_village(uint from)
    {
        Reach(flag: 102, lastWon: 100101, standingOn: from);
        Hold((Letter, QuestData.Status.RECEIVE));
        Player.Press<TopStatusBar>("ToQuestBtn");
        Player.PressTab(Player.Await<QuestWnd>().Object.Find("TabBox")!, 2);
        Player.Press(Player.Await<QuestObj>(cell => Player.Read(Spot.In(cell, "QuestTitle")) == Settings.Quests.Find(Letter)!.Name), "GoButton");
        AwaitVillage();
        Assert.Equal(Village, Map.StandingPoint!.m_ID);
        Assert.False(Player.Sees<QuestWnd>() || Player.Sees<TopStatusBar>("ToQuestBtn"));
        TalkTo(Oswin);
        Player.WaitFor(() => StepOf(Letter) == QuestData.Status.COMPLETE);
    }

    [Fact]
    public void Finished_quests_bring_people_and_send_them_away()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Hold((Letter, QuestData.Status.FINISH), (Wolves, QuestData.Status.RECEIVE));
        // The settings are changed before Enter, so that the village is filled by them.
        var people = Settings.Villages.Find(Settings.StageAreas.Find(Village)!.VillageID)!.NpcObjs.ToDictionary(npc => npc.Id);
        // With Letter finished and Wolves still running, Marigold is gone, Linnet has come and
        // Tully isn't there yet. Pip has no condition set here.
        people[Marigold].QuestFinishHide = true;
        (people[Oswin].ShowPreQuest, people[Tully].ShowPreQuest, people[Linnet].ShowPreQuest) = (Wolves, Wolves, Letter);
        Enter();

        // Oswin waits for a report, so he is there before his time.
        Assert.Equal([Oswin, Linnet, Pip], Town.AllNPCs.Select(npc => npc.npcObj.Id));
    }

    [Fact]
    public void The_village_is_not_played_through_the_gaps_of_the_profile()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Enter();
        Player.Press<TopStatusBar>("AccountDetailBtn");
        Player.Await<AccountDetailWnd>();
        Player.Pass(1);
        // Neither the way out nor the people may be reached while the profile lies above them.
        Assert.False(Player.Sees<VillageWnd>("ReturnBtn") || Player.CanPress<VillageWnd>("ExtEvent"));
        GoBack();
        Player.AwaitGone<AccountDetailWnd>();
        TalkTo(Linnet);
    }

    [Fact]
    public void The_story_ends_with_a_talk_at_coming_home_and_one_at_leaving()
    {
        Reach(flag: 204, lastWon: 100208, standingOn: Village);
        // From here the story's dialogs stay open until the test skips them.
        Player.ReadsTalks = true;
        // Enter would wait for the village, but a dialog comes first and has to be skipped.
        Player.Press(Point(Village));
        SkipTalk(1020);
        AwaitVillage();
        Player.PressTwice<VillageWnd>("ReturnBtn");
        SkipTalk(1021);
        Player.WaitFor(() => MainScreen.Instance.Alive() && Player.CanPress<TopStatusBar>("ToLeftPageBtn"));
        // Gives a further dialog or the village time to show up wrongly before the final check.
        Player.Pass(3);
        Assert.Equal((206u, false, false), (Get<Character>().MainTalkFlag, Player.Sees<VillageWnd>(), Player.Sees<DialogWnd>()));
    }

    [Fact]
    public void Who_quit_in_the_village_hears_its_last_talk_on_coming_back()
    {
        // The story stands between the two talks: 1020 was heard, 1021 was not.
        ComeBackWith(record => record.Character.MainTalkFlag = 205);
        Player.ReadsTalks = Get<Character>().FirstShowMainScreen = true;
        EnterHub();
        Player.Press<ActivityAdWnd>("OKBtn");
        SkipTalk(1021);
        Player.WaitFor(() => MainScreen.Instance.Alive() && Player.CanPress<TopStatusBar>("ToLeftPageBtn"));
        Assert.Equal(206u, Get<Character>().MainTalkFlag);
    }

    [Fact]
    public void The_fourth_plain_talk_brings_another_line()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Enter();
        for (var talk = 0; talk < 3; talk++)
            TalkTo(Linnet);
        // A single press leaves the talk open, so its line can be read. TalkTo would have heard it
        // out.
        Player.Press(Npc(Linnet));
        Assert.StartsWith("You have walked past me", Player.Read<VillageWnd>("NpcDialogTalkVal"));
    }

    [Fact]
    public void The_street_slides_to_its_end_and_then_the_hero_walks_on()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Enter();
        var hero = Town.Object.Find("Hero")!;
        // The drag starts on a person, and still it moves the street instead of starting a talk,
        // while the hero stays in the middle.
        Player.Drag(Npc(Marigold), new Vector2(-200, 0), 1);
        Assert.InRange(Town.AreaOf(VillageWnd.Layer.Road).X, 100, 600);
        Assert.Equal((VillageWnd.State.Wait, false, 0), (Town.m_State, Town.IsTalking, MathF.Round(hero.LocalPosition.X)));

        Town.OnDragScreen(new Vector2(150, 0));
        Assert.Equal(VillageWnd.State.StayToWalkRight, Town.m_State);
        Town.OnDragScreen(new Vector2(150, 0));
        Player.Pass(5);
        // The road stops at its end, the far layer has gone half as far, and the hero walks the
        // rest of the way himself.
        Assert.Equal((-1060, -530, 585), (Town.AreaOf(VillageWnd.Layer.Road).X, Town.AreaOf(VillageWnd.Layer.LongShot2).X, hero.LocalPosition.X));
    }

    [Fact]
    public void Somebody_fades_as_a_whole_and_only_the_last_fade_is_reported()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Enter();
        var (npc, ends) = (Town.FindNpc(Linnet)!, "");
        npc.RunTweenAlpha(1, 0, 1, 1, () => ends += "first");
        // Replaces the fade before it, whose callback must then never run.
        npc.RunTweenAlpha(1, 0.25f, 0.5f, 1, () => ends += "second");
        Player.Pass(1.5f);
        // Has no callback, so the report still reads "second" while the opacity reaches 0.5.
        npc.RunTweenAlpha(0.25f, 0.5f, 0.1f, 1);
        Player.Pass(0.5f);
        Assert.Equal(("second", 0.5f), (ends, npc.Get<CanvasGroup>()!.Alpha));
    }

    [Fact]
    public void An_idle_village_makes_no_garbage()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Enter();
        Player.Pass(10);
        // The least of 20 frames is taken, so one frame with an allocation from elsewhere doesn't
        // fail the test. Only garbage in every frame does.
        var quietest = long.MaxValue;
        for (var frame = 0; frame < 20; frame++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            Loop.Step();
            quietest = Math.Min(quietest, GC.GetAllocatedBytesForCurrentThread() - before);
        }

        Assert.Equal(0, quietest);
    }

    /// <summary>
    /// Null means that the player doesn't have the quest.
    /// </summary>
    private static QuestData.Status? StepOf(uint quest) => Get<QuestManager>().GetQuestData(quest)?.Step;

    /// <summary>Otherwise a click comes where he was.</summary>
    [Fact]
    public void Who_is_pointed_at_stands_still()
    {
        Reach(flag: 102, lastWon: 100101, standingOn: Village);
        Enter();
        Player.Hold(Npc(Oswin), 1);
        // Six places, taken a second apart, must all be the same one.
        Assert.Single(Enumerable.Range(0, 6).Select(_ =>
        {
            Player.Pass(1);
            return Town.FindNpc(Oswin)!.Object.LocalPosition;
        }).Distinct());
    }

    private static bool HasMark(uint npc) => Town.FindNpc(npc)!.Object.Find("Quest")!.Active;

    private static Spot Npc(uint id) => Spot.In(Town.FindNpc(id)!, "ExtEvent");

    private static void Enter()
    {
        Player.Press(Point(Village));
        AwaitVillage();
    }

    /// <summary>
    /// The window alone isn't enough: its borders have to be measured and the loading screen done.
    /// While there is no window the pattern is simply false.
    /// </summary>
    private static void AwaitVillage() =>
        Player.WaitFor(() => WindowHost.Find<VillageWnd>() is { IsCalcBorderEnd: true } && LoadingCanvas.Instance!.IsLoadComplete);

    private static void SkipTalk(uint id)
    {
        var talk = Player.Await<DialogWnd>(talk => talk.m_CanClick);
        // The last two digits number the line within a talk, so 102003 would belong to talk 1020.
        Assert.Equal(id, talk.PlayingInfo.uDialogInfoID / 100);
        Player.Press(talk, "SkipBtn");
        Player.AwaitGone<DialogWnd>();
    }

    /// <summary>
    /// The second press must not skip or end the talk, which is checked before hearing it out.
    /// </summary>
    private static void TalkTo(uint npc)
    {
        Player.PressTwice(Npc(npc));
        Assert.True(Town.IsTalking);
        HearOut(npc);
    }

    /// <summary>
    /// Also ends when the village is gone, as a talk may lead straight into a battle.
    /// </summary>
    private static void HearOut(uint npc) => Player.PressUntil(Npc(npc), () => WindowHost.Find<VillageWnd>() is not { IsTalking: true });

    private static void TakeReward(uint quest)
    {
        // Taps do nothing during the opening, so it is pressed until the window has closed.
        Player.PressUntil(Spot.In(Player.Await<QuestCompleteAnim>(), "EndAnimBtn"), () => WindowHost.Find<QuestCompleteAnim>() == null);
        Player.Await<AlertRewardList>().Close();
        Assert.Equal(QuestData.Status.FINISH, StepOf(quest));
    }

    /// <summary>
    /// Replaces all quests of the player, so what an earlier call set is lost.
    /// </summary>
    private void Hold(params (uint Quest, QuestData.Status Step)[] quests) => ComeBackWith(record =>
        record.Quests = [.. quests.Select(held => new QuestData(record.Character.Id, held.Quest, held.Step, record.Character.CreateTime, 0))]);
}
