/*
 * Two routines move things here: Slide brings the tab bar and the current page in or out together,
 * and Switch replaces one page with another. m_NowAniPage is the page chosen and m_LastSltPage the
 * one to slide out, so they differ while a switch is under way. A tab click is refused while
 * either routine runs.
 */
using System.Collections;
using System.Numerics;
using GameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Ui.Tabs;

namespace PvpSpace;

// How the whole page comes and goes, and how one of its four pages makes way for another.
public sealed partial class MonsterPvpPage
{
    private static readonly PageType[] PageTypes = Enum.GetValues<PageType>();

    [Wired] private TabBox TabBox = null!;
    [Wired] private TweenPosition TabBoxTwnP = null!;
    [Wired] private Template CommonPicTabBtnPrefab = null!;
    [Wired] private Atlas MonsyerPvpBtnAtlas = null!;
    [Wired] private MonsterPkPage monsterPkPage = null!;
    [Wired] private PvpResultPage pvpResultPage = null!;
    [Wired] private RankPage rankPage = null!;
    [Wired] private TopThreePage topThreePage = null!;

    /// <summary>
    /// Catches up with m_NowAniPage at the end of Switch, once the new page has come in.
    /// </summary>
    private int m_LastSltPage;
    private int m_NowAniPage;
    private Routine? _slide;
    private Routine? _switch;

    public enum PageType : byte
    {
        Pk = 0,
        Result = 1,
        Ranking = 2,
        TopThree = 3,
    }

    /// <summary>One page is making way for another.</summary>
    public bool TabLock => _switch is { IsRunning: true };

    /// <summary>In the order of <see cref="PageType"/>.</summary>
    private PvpTabPage[] Pages => [monsterPkPage, pvpResultPage, rankPage, topThreePage];

    public static string GetTabString(PageType page) => page switch
    {
        PageType.Pk => Settings.GetString(8151),
        PageType.Result => Settings.GetString(8152),
        PageType.Ranking => Settings.GetString(8154),
        PageType.TopThree => Settings.GetString(8155),
        _ => "",
    };

    /// <summary>
    /// Goes back to the Pk tab at once, without the change-over of Switch, and slides everything
    /// in. While the page is locked, the tab and the page stay as they are.
    /// </summary>
    public void ResetAndShowAll()
    {
        if (Lock)
            return;
        // Both indexes are set before the slide starts, since Slide moves the page that
        // m_NowAniPage names.
        TabBox.SetSelect(m_LastSltPage = m_NowAniPage = (int)PageType.Pk);
        Activate(m_LastSltPage);
        ShowAll(true);
    }

    /// <summary>Slides everything in or out. While the page is locked nothing happens, and the action doesn't run.</summary>
    public void ShowAll(bool forward, Action? then = null)
    {
        if (!Lock)
            _slide = StartRoutine(Slide(forward, then));
    }

    public void ClickPage(int page) => TabBox.ClickTab(page);

    private void AddTabs()
    {
        TabBox.OnClickTab += OnClickTab;
        foreach (var page in PageTypes)
        {
            var tab = CommonPicTabBtnPrefab.Copy<CommonPicTabBtn>(TabBox.Object);
            tab.Init(GetTabString(page), (int)page, TabBox);
            tab.SetPic(MonsyerPvpBtnAtlas, "monsterpvpbutton_icona_wh", "monsterpvpbutton_iconb_wh");
        }
        // Comes after the loop, since the tab to be marked has to exist.
        TabBox.SetSelect(m_NowAniPage);
    }

    private void OnClickTab(TabBtn tab)
    {
        // Otherwise the page on show would slide out and straight back in.
        if (tab.m_nIndex == m_NowAniPage)
            return;
        if (TabLock || Lock)
        {
            // A refused click must not leave the bar marking a tab other than the page that stays.
            TabBox.SetSelect(m_NowAniPage);
            return;
        }
        // Set before the routine starts, as Switch takes it for its destination. From Pk (0) to
        // Ranking (2), page 0 slides out, page 2 is activated and slides in, and only then do both
        // indexes hold 2.
        m_NowAniPage = tab.m_nIndex;
        _switch = StartRoutine(Switch());
    }

    private IEnumerator Slide(bool forward, Action? then)
    {
        TopStatusBar.Instance?.ShowReturnBtn(forward);
        (TabBoxTwnP.from, TabBoxTwnP.to, TabBoxTwnP.duration) = (-PvpTabPage.Aside, Vector3.Zero, PvpTabPage.SlideTime);
        TabBoxTwnP.ResetToPlay(forward);
        // Only the page's animation is waited for, so the action runs once that has ended.
        yield return Pages[m_NowAniPage].ShowAni(forward);
        then?.Invoke();
    }

    private IEnumerator Switch()
    {
        yield return Pages[m_LastSltPage].ShowAni(false);
        Activate(m_NowAniPage);
        // Records that came while this page was inactive were not passed to it, so it gets the
        // latest one before it slides in.
        if (m_NowAniPage == (int)PageType.Pk && m_PvpPlayerData != null)
            monsterPkPage.SetData(m_PvpPlayerData);
        yield return Pages[m_NowAniPage].ShowAni(true);
        m_LastSltPage = m_NowAniPage;
    }

    /// <summary>
    /// Turns all pages off before turning one on, so that a single page is active. The handlers of
    /// the server's answers rely on this to tell which page is shown.
    /// </summary>
    private void Activate(int page)
    {
        foreach (var each in Pages)
            each.Object.Active = false;
        Pages[page].Object.Active = true;
    }
}
