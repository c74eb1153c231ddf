/*
 * Shows events with a tab for each event and each day, the quests of the chosen day, and a
 * countdown. ShowWnd stores the events and selects the first; from then on the drawing methods
 * read Group, which follows the selected tab. A click on an event tab runs ShowGroup, which
 * redraws everything, while a click on a day tab runs only ShowQuests. Changes to quests or to the
 * character go through Refresh, which updates cells and counts without sorting.
 */
using Assets.Modules.Characters;
using Assets.Modules.MultiQuestGroups;
using Assets.Modules.Quests;
using GameCore;
using GameCore.MultiQuestGroupGameCore;
using GameCore.QuestsGameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace Vyr.Quests;

/// <summary>
/// An event of several days: quests for each day, and awards for those who finish many. Who takes part in several events
/// changes between them.
/// </summary>
[Window("GUI/MultiQuestGroup/ShowMultiQuestGroupWnd")]
public sealed partial class ShowMultiQuestGroupWnd : Popup, IQuestList
{
    private const float UpdateTime = 0.5f;
    private const uint TimeLeftString = 9103;
    private const uint TimeToClaimString = 9105;

    /// <summary>An event that ends later than that has no end for players.</summary>
    private const int MostDaysLeft = 365;

    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private TabBox GroupTabs = null!;
    [Wired] private ScrollView DayStrip = null!;
    [Wired] private TabBox DayTabs = null!;
    [Wired] private ListView Scroller = null!;
    [Wired] private Image Bg = null!;
    [Wired] private CommonHeroPicSet HeroPic = null!;
    [Wired] private Text GroupName = null!;
    [Wired] private SceneObject TimeArea = null!;
    [Wired] private Text LastTimeText = null!;
    [Wired] private Button CloseBtn = null!;

    private readonly MultiQuestGroupManager m_MultiQuestGroupManager = Service<MultiQuestGroupManager>();
    private readonly QuestManager m_QuestManager = Service<QuestManager>();

    private readonly List<CommonTabBtn> _dayTabs = [];
    private IReadOnlyList<MultiQuestGroupSetting> _groups = [];
    private List<QuestSetting> QuestSettings = [];
    private double _nextUpdate;

    /// <summary>
    /// Tabs count from 1 and _groups from 0, so tab 1 stands for _groups[0]. Valid only after
    /// ShowWnd has stored the groups and a tab is selected.
    /// </summary>
    private MultiQuestGroupSetting Group => _groups[GroupTabs.m_nSelect - 1];

    /// <summary>Opens on the first of the events, if there is any.</summary>
    public static void ShowWnd(IReadOnlyList<MultiQuestGroupSetting> groups)
    {
        if (groups.Count == 0 || WindowHost.Open<ShowMultiQuestGroupWnd>() is not { } window)
            return;
        window._groups = groups;
        for (var i = 0; i < groups.Count; i++)
            window.AddTab(window.GroupTabs, groups[i].XmlName, i + 1);
        window.GroupTabs.Object.Active = groups.Count > 1;
        window.GroupTabs.SetSelect(1);
        window.ShowGroup();
    }

    public static string GetPicPatch(string dir, string picName) => $"BannerMultiQuestGroup/{dir}/{picName}.png";

    /// <summary>
    /// The window closes only when the guide calls back with a next step; if the guide has nowhere
    /// to lead, or opens its own window on top, this one stays open.
    /// </summary>
    public void GotoQuestPlace(QuestSetting quest) => QuestGuide.GotoEventQuestPlace(quest, next =>
    {
        Close();
        next();
    });

    protected override void OnCreated()
    {
        CloseBtn.Clicked = Close;
        GetAwardBtn.Clicked = ClaimAward;
        GroupTabs.OnClickTab += _ => ShowGroup();
        DayTabs.OnClickTab += _ => ShowQuests();
        Listen(m_QuestManager.recvUpdateQuest, _ => Refresh());
        Listen(Service<Character>().DataChanged, _ => Refresh());
    }

    protected override void OnUpdate()
    {
        if (Clock.UnscaledTime < _nextUpdate)
            return;
        // Limits the countdown to about two redraws a second instead of one for each frame.
        _nextUpdate = Clock.UnscaledTime + UpdateTime;
        ShowTimeLeft();
    }

    private CommonTabBtn AddTab(TabBox box, string name, int index)
    {
        var tab = CommonTabBtnPrefab.Copy<CommonTabBtn>();
        tab.Init(name, index, box);
        tab.Box.Size = box.CellSize;
        return tab;
    }

    private void ShowGroup()
    {
        GroupName.Content = Group.XmlName;
        Bg.Load(GetPicPatch(Group.PicDir, Group.PicBg));
        var hero = Settings.Heros.Find(Group.UseHeroId);
        HeroPic.Object.Active = hero != null;
        if (hero != null)
            HeroPic.SetPic(hero);
        // Days come before quests, because ShowQuests reads the selected day and ShowCounts walks
        // the new day tabs.
        ShowDays();
        ShowTimeLeft();
        ShowQuests();
        ShowAwards();
    }

    /// <summary>Days that have not come yet are locked; the last open one is selected.</summary>
    private void ShowDays()
    {
        DayTabs.DestroyAllTab();
        _dayTabs.Clear();
        var days = Group.DateMultiQuests ?? [];
        // Stays 1 if no day is open yet, so the first day is selected even though it is locked.
        var last = 1;
        for (var day = 0; day < days.Length; day++)
        {
            var isOpen = _judge.HasBegun(Group, day);
            var tab = AddTab(DayTabs, days[day].TabName, day + 1);
            _dayTabs.Add(tab);
            tab.SetLockNoLockIcon(!isOpen);
            tab.IsBtnEnable = isOpen;
            if (isOpen)
                last = day + 1;
        }

        DayTabs.SetSelect(last);
        // Long events have more days than fit side by side.
        Arranging.Now();
        // Turns the selected day into a position from 0 to 1: day 3 of 5 gives 2 / 4 = 0.5.
        // Math.Max keeps an event of a single day from dividing 0 by 0.
        DayStrip.HorizontalPosition = (last - 1f) / Math.Max(days.Length - 1, 1);
    }

    private void ShowTimeLeft()
    {
        // Until the event ends its remaining time counts, and after that the time to claim. When
        // both have run out, the text falls back to TimeLeftString with 0 days and no clock.
        var (text, left) = (TimeLeftString, _judge.GetTimeLeft(Group));
        if (left <= TimeSpan.Zero)
            (text, left) = (TimeToClaimString, _judge.GetTimeToClaim(Group));
        // Days holds whole days only, so 365 days and 23 hours are still shown, while 366 days
        // hide the area.
        TimeArea.Active = left.Days <= MostDaysLeft;
        // The clock part holds only what is left beyond whole days: 26 hours become 1 and
        // "02:00:00".
        LastTimeText.Content = left > TimeSpan.Zero
            ? Settings.Strings.Format(text, left.Days, left.ToString(@"hh\:mm\:ss"))
            : Settings.Strings.Format(TimeLeftString, 0, "");
    }

    /// <summary>What can be claimed comes first, and what was claimed last.</summary>
    private void ShowQuests()
    {
        var day = Group.DateMultiQuests?.ElementAtOrDefault(DayTabs.m_nSelect - 1);
        var isAhead = day != null && !_judge.HasBegun(Group, DayTabs.m_nSelect - 1);
        // Equal ranks are ordered by QuestSort. OfType drops the ids for which no setting is
        // found, so the list can be shorter than QuestInfos; a missing day gives an empty list.
        QuestSettings =
        [
            .. (day?.QuestInfos ?? []).OrderBy(info => GetRank(m_QuestManager.GetQuestData(info.QuestId))).ThenBy(info => info.QuestSort)
                .Select(info => Settings.Quests.Find(info.QuestId)).OfType<QuestSetting>(),
        ];
        Scroller.Show<QuestObj>(QuestSettings.Count, (cell, index) => cell.SetData(QuestSettings[index], this, isAhead));
        ShowCounts();
    }

    /// <summary>Shows how far the quests have come meanwhile, each in its place.</summary>
    private void Refresh()
    {
        Scroller.Refresh();
        ShowCounts();
    }

    private void ShowCounts()
    {
        // ShowDays adds one tab for each day in order, so the place in _dayTabs is also the day's
        // index from 0.
        foreach (var (place, tab) in _dayTabs.Index())
            tab.SetCount(_judge.CountClaimable(Group, place));
    }

    /// <summary>
    /// A quest without a record ranks 1, like one under way, between those to claim and those
    /// claimed.
    /// </summary>
    private static int GetRank(QuestData? record) => record?.Step switch
    {
        QuestData.Status.COMPLETE => 0,
        QuestData.Status.FINISH => 2,
        _ => 1,
    };
}
