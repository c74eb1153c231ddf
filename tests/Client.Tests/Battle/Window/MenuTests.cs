/*
 * Plays through the menu that opens over a running battle, and compares what it shows with the
 * stage and the quest rows. Each test enters a battle and opens the menu with MenuButton. The
 * first walks by presses through the menu, the options and the chat. The second changes the stage
 * row before it enters, and the third hands stages to the menu itself through SetStageInfo.
 */
using Assets.Modules.Battle;
using BattleSpace;
using ChatSpace;
using GameCore.PvpGameCore;
using GameCore.QuestsGameCore;
using MapSpace;
using SettingSpace;
using Vyr.Quests;
using Vyr.Ui.Tabs;

namespace Client.Tests.Battle.Window;

public sealed class MenuTests : BattleFlowTest
{
    [Fact]
    public void TheMenuTellsOfTheStageAndLeadsThroughTheOptionsBackToTheBoard()
    {
        Enter();
        Launch();
        Player.Press<BattleWnd>("MenuButton");
        Assert.Equal(Wnd.m_StageSetting.Name, Player.Read<BattleSettingWnd>("StageName"));
        Assert.Equal(3, Wnd.Object.GetAllBelow<OptionObj>().Count);
        Assert.False(Player.CanPress<BattleSettingWnd>("ChallengeBtn"));

        Player.Pass(0.5f);
        Player.Press<BattleSettingWnd>("SettingButton");
        Player.Press<NewSettingWnd>("FastBattleBtn");
        // While the options are open, the menu's own buttons can't be pressed.
        Assert.False(Player.CanPress<BattleSettingWnd>("ReturnLoseButton"));
        // ReturnBtn is pressed twice: here it closes the options, and below it closes the menu.
        Player.Press<BattleSettingWnd>("ReturnBtn");
        Player.AwaitGone<NewSettingWnd>();
        Assert.Equal(BattleWnd.FAST_SPEED, Wnd.TimeScale);
        Player.Pass(0.5f);
        Player.Press<BattleSettingWnd>("ReturnBtn");
        Player.WaitFor(() => !Wnd.m_bIsStageInfoing && Board.m_NowFocusUnit != null);

        Player.Press<BattleWnd>("ChatButton");
        Player.Press<ChatWnd>("CloseBtn");
        Player.AwaitGone<ChatWnd>();
    }

    [Fact]
    public void WhereNobodyMayRetreatTheButtonSaysSo()
    {
        Get<GameCore.GameSettingContext>().Stages.Find(FirstStage)!.CanRetreat = GameCore.Solution.NO;
        Enter();
        Player.Press<BattleWnd>("MenuButton");
        Player.Press<BattleSettingWnd>("ReturnLoseButton");
        Assert.Equal("There is no way out of this one.", Player.ReadMessage());
    }

    [Fact]
    public void ItListsTheTasksThatTheStageServesAndCountsChallengesByTheirQuests()
    {
        Enter();
        var (menu, settings) = (Wnd.Object.GetAllBelow<BattleSettingWnd>(includeInactive: true)[0], Get<GameCore.GameSettingContext>());
        // Two events name quest 7001 and one names 0, yet the menu must read 1/1: a quest counts
        // once, one event with isGetItem is enough to finish it, and quest 0 is no challenge.
        List<BattleEventEx> events = [.. new uint[] { 7001, 7001, 0 }.Select((quest, i) => new BattleEventEx { data = new() { CompleteQuest = quest }, isGetItem = i == 0 })];
        menu.SetStageInfo(default, settings.Stages.Find(300201)!, events);
        Player.Press<BattleWnd>("MenuButton");
        Assert.Equal("1/1", Player.Read<BattleSettingWnd>("ChallengeFinish"));
        Assert.False(Player.Sees<BattleSettingWnd>("ChallengeMark"));
        Player.Press(Player.Await<CommonTabBtn>(tab => tab.m_nIndex == 2));
        Player.Await<RelatedQuestObj>();
        Assert.Equal([2101u, 2102, 2103, 2109, 3021], Served());
        Player.Press<BattleSettingWnd>("ChallengeBtn");
        Player.Await<ChallengeWnd>();
        menu.SetStageInfo(default, settings.Stages.Find(FirstStage)!, events);
        Assert.Equal([2101u, 2102, 2109, 3021, 4501], Served());
        menu.SetStageInfo(default, settings.Stages.Find(PvpDefine.MonsterPvpStageId)!, events);
        Assert.Equal([2101u, 2108, 2109], Served());

        // Runs anew at each call, so it answers for the stage that SetStageInfo was given last.
        IEnumerable<uint> Served() => settings.Quests.Where(menu.CheckQuestCondition)
            .Where(quest => quest is { QuestPlace: QuestPlace.Daily or QuestPlace.Achievement, PreQuests: null }).Select(quest => quest.Id);
    }
}
