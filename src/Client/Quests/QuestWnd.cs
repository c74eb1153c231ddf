/*
 * Runs the quest window: it builds a tab for each page, picks and sorts the quests of the open tab
 * and shows how many wait on each tab. UpdatePage works out the list anew and runs at the start,
 * on a change of tab and after a claim, while Refresh only redraws the cells and counts. Server
 * answers and changes of the character arrive through the listeners set in OnCreated. The tab box
 * alone holds the open page; Page and Scroller are read from it each time.
 */
using System.Collections;
using Assets.Modules.Quests;
using GameCore;
using GameCore.QuestsGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;
using Vyr.Ui.Tabs;

namespace Vyr.Quests;

/// <summary>The player's quests: those of the day with their extra rewards, those of the story, and achievements.</summary>
[Window("GUI/Quest/QuestWnd")]
public sealed partial class QuestWnd : MapWindow, IQuestList
{
    private const uint TitleString = 169;
    /// <summary>
    /// The page number is added to it, so Daily takes string 6001 and Achievement 6003.
    /// </summary>
    private const uint FirstTabString = 6000;

    [Wired] private TabBox TabBox = null!;
    [Wired] private SceneObject DailyQuestArea = null!;
    [Wired] private ListView DailyQuestScroller = null!;
    [Wired] private ListView OtherQuestScroller = null!;
    [Wired] private SceneObject OtherNoQuest = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;

    private readonly QuestManager QuestManager = Service<QuestManager>();
    private readonly QuestJudge _judge = Service<QuestJudge>();
    private readonly List<CommonTabBtn> TabBtns = [];

    /// <summary>The quests of the open tab.</summary>
    private List<QuestSetting> QuestSettings = [];

    /// <summary>
    /// The values serve as tab numbers and as offsets of the tab texts, and their order must match
    /// the counts in ShowCounts.
    /// </summary>
    private enum PageType : byte
    {
        Daily = 1,
        Branch = 2,
        Achievement = 3,
    }

    protected override string BarTitle => Settings.GetString(TitleString);

    private PageType Page => (PageType)TabBox.m_nSelect;

    private ListView Scroller => Page == PageType.Daily ? DailyQuestScroller : OtherQuestScroller;

    protected override void OnCreated()
    {
        // GetValues returns the pages by rising value, so TabBtns holds Daily, Branch and
        // Achievement in this order.
        foreach (var page in Enum.GetValues<PageType>())
        {
            var tab = CommonTabBtnPrefab.Copy<CommonTabBtn>();
            tab.Init(Settings.GetString(FirstTabString + (uint)page), (int)page, TabBox);
            TabBtns.Add(tab);
        }

        TabBox.SetSelect((int)PageType.Daily);
        TabBox.OnClickTab += _ =>
        {
            // Comes before Reload, because it makes the new page's list active and fills it.
            UpdatePage();
            Scroller.Reload();
        };
        DailyGetAllBtn.Clicked = ClaimAll;
        Listen(QuestManager.recvGetQuestReward, AfterGetQuestReward);
        Listen(QuestManager.recvGetAllQuestReward, AfterGetAllQuestReward);
        // The list stays open behind a sweep or the chat, which may bring its quests on.
        Listen(QuestManager.recvUpdateQuest, _ => Refresh());
        // Some ask what the player has become, and have no record.
        Listen(_character.DataChanged, _ => Refresh());
    }

    protected override void OnStart()
    {
        UpdatePage();
        if (!_character.HaveTFlag((int)DispersionTutorialGroup.Quest))
            StartRoutine(ShowTutorial());
    }

    private static IEnumerator ShowTutorial()
    {
        yield return TutorialWnd.CreateSingleton(
            WindowHost.Popups, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Quest, 0, null);
        // Moves on only if the guide on screen is the one asked for above; a different tutorial is
        // left as it is.
        if (TutorialWnd.Instance is { Kind: TutorialKind.Dispersion, TutorialGroupId: (uint)DispersionTutorialGroup.Quest, TutorialId: 0 } guide)
            guide.NextGuide();
    }

    private void UpdatePage()
    {
        var isDaily = Page == PageType.Daily;
        // Still holds the daily tiers. They are split off below: the tiers go to the points
        // display, the rest into the list.
        var offered = Settings.Quests.Where(quest => IsOn(Page, quest) && _judge.IsOffered(quest)).ToList();
        QuestSettings = _judge.Sort(offered.Where(quest => !IsTier(quest)));
        // Has to follow the assignment of QuestSettings, since ShowDailyPoints counts the claimed
        // quests in it.
        if (isDaily)
            ShowDailyPoints(offered.Where(IsTier));
        DailyQuestArea.Active = isDaily;
        OtherQuestScroller.Object.Active = !isDaily;
        OtherNoQuest.Active = QuestSettings.Count == 0;
        // The callback reads the field and not a copy, so a later redraw takes the quests from the
        // list that is current then.
        Scroller.Refresh<QuestObj>(QuestSettings.Count, (cell, index) => cell.SetData(QuestSettings[index], this));
        ShowCounts();
    }

    /// <summary>
    /// Keeps the choice and order of quests. One that is newly offered or has dropped out shows
    /// only after the next UpdatePage.
    /// </summary>
    private void Refresh()
    {
        Scroller.Refresh();
        ShowCounts();
    }

    /// <summary>
    /// A quest whose place is not named here appears on no tab. One of BranchLine also needs a
    /// record.
    /// </summary>
    private bool IsOn(PageType page, QuestSetting quest) => quest.QuestPlace switch
    {
        QuestPlace.Daily => page == PageType.Daily,
        QuestPlace.Achievement => page == PageType.Achievement,
        QuestPlace.Character => page == PageType.Branch,
        // The people of the villages hand these out.
        QuestPlace.BranchLine => page == PageType.Branch && _judge.Find(quest) != null,
        _ => false,
    };

    private void ShowCounts()
    {
        int[] counts =
        [
            QuestExtensions.GetDailyConform(Settings, QuestManager, _serverTime, _character),
            QuestManager.GetQuestConformCount(),
            QuestExtensions.GetAchievementConform(Settings, QuestManager, _character),
        ];
        // Paired by position: counts of 2, 0 and 1 put 2 on Daily, 0 on Branch and 1 on
        // Achievement.
        foreach (var (tab, count) in TabBtns.Zip(counts))
            tab.SetCount(count);
    }
}
