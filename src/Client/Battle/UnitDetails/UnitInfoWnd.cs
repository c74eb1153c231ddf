/*
 * Shows one unit in a popup with a tab for each page. OnCreated builds the tabs from the enum and
 * wires the buttons; SetData stores the unit and opens the page asked for, and a click on a tab
 * goes through ClickOnTab to ShowPage. ShowPage reads the stored unit, so m_Hero must be set
 * before it is called.
 */
using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace BattleSpace;

/// <summary>All about one unit of a battle: its numbers and skills, and what is on it.</summary>
[Window(Layout)]
public sealed class UnitInfoWnd : Popup
{
    public const string Layout = "GUI/Battle/UnitInfo/UnitInfoWnd";

    private static readonly PageType[] PageTypes = Enum.GetValues<PageType>();

    [Wired("CloseBtn")] private Button BackBtn = null!;
    [Wired] private TabBox TabBox = null!;
    [Wired("Title")] private Text HeroName = null!;
    [Wired] private Image HeroIcon = null!;
    [Wired] private UnitInfoPage UnitInfoPage = null!;
    [Wired] private StatusPage StatusPage = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;

    private BHero? m_Hero;

    /// <summary>
    /// The values double as tab indexes: they go to Init and SetSelect and come back from the
    /// clicked button, so the two must stay in step.
    /// </summary>
    public enum PageType : byte
    {
        Info = 0,
        Status = 1,
    }

    public void SetData(BHero? hero, PageType pageType, bool showTabBox)
    {
        if (hero == null)
        {
            EngineLog.Error("hero is null");
            return;
        }

        m_Hero = hero;
        TabBox.Object.Active = showTabBox;
        HeroName.Content = hero.dataType switch
        {
            BHero.DataType.Hero => hero.xmlHero?.Name,
            BHero.DataType.Monster => hero.xmlMonster?.Name,
            _ => hero.xmlEnemy?.Name,
        } ?? "";
        // Hidden before the load, so that an earlier unit's picture doesn't stand beside the new
        // name.
        HeroIcon.Object.Active = false;
        HeroIcon.Load(hero.HeadPath());
        TabBox.SetSelect((int)pageType);
        ShowPage(pageType);
    }

    public void ClickOnTab(TabBtn tabBtn) => ShowPage((PageType)tabBtn.m_nIndex);

    /// <summary>It fades in by itself when it is opened; this lets it go.</summary>
    public void ShowWndAni(bool show)
    {
        if (!show)
            Close();
    }

    public string GetPageTypeStr(PageType pageType) => pageType switch
    {
        PageType.Info => Settings.GetString(5073),
        PageType.Status => Settings.GetString(5074),
        _ => "",
    };

    protected override void OnCreated()
    {
        foreach (var page in PageTypes)
            CommonTabBtnPrefab.Copy<CommonTabBtn>(TabBox.m_BtnGrid.Object).Init(GetPageTypeStr(page), (int)page, TabBox);
        TabBox.SetSelect(0);
        // As long as no unit is stored, this only sets which page is active, since the page
        // ignores null.
        ShowPage(PageType.Info);
        BackBtn.Clicked = Close;
        TabBox.OnClickTab += ClickOnTab;
    }

    private void ShowPage(PageType page)
    {
        UnitInfoPage.Object.Active = page == PageType.Info;
        StatusPage.Object.Active = page == PageType.Status;
        // The page is filled at each switch, so it shows the unit's state at that moment.
        if (page == PageType.Info)
            UnitInfoPage.SetData(m_Hero);
        else
            StatusPage.SetData(m_Hero);
    }
}
