using System.Collections;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;
using Vyr.Ui.Tabs;

namespace HeroSpace;

// The tabs and their pages, of which one is shown.
public sealed partial class HeroFunctionPage
{
    private static readonly (PageType Page, uint Title, DispersionTutorialGroup Guide)[] Tabs =
    [
        (PageType.Strengthen, 1506, DispersionTutorialGroup.None),
        (PageType.Equip, 1504, DispersionTutorialGroup.HeroEquip),
        (PageType.Badge, 1505, DispersionTutorialGroup.Badge),
        (PageType.Skill, 1507, DispersionTutorialGroup.HeroSkill),
        (PageType.Exceed, 1508, DispersionTutorialGroup.HeroExceed),
    ];

    [Wired] private TabBox TabBox = null!;
    [Wired] private Template TabBtnPrefab = null!;
    [Wired] private Atlas TabAtlas = null!;
    [Wired] private StrengthenHeroPage strengthenHeroPage = null!;
    [Wired] private EquipPage equipPage = null!;
    [Wired] private BadgePage badgePage = null!;
    [Wired] private StrengthenSkillPage strengthenSkillPage = null!;
    [Wired] private ExceedPage exceedPage = null!;

    private readonly Dictionary<PageType, GrowthPage> _pages = [];
    private PageType _page = PageType.Strengthen;

    /// <summary>Opens a tab; choosing the same one again uses the items that were chosen on it.</summary>
    private void OpenPage(PageType page)
    {
        CheckAndSendHeroStrengthen();
        if (!_pages.ContainsKey(page))
            page = PageType.Strengthen;
        _page = page;
        TabBox.SetSelect((int)page);
        foreach (var other in _pages.Values)
            other.Object.Active = false;
        if (SelectHero == null)
            return;
        _pages[page].Open(SelectHero);
        StartRoutine(ShowGuide(Array.Find(Tabs, tab => tab.Page == page).Guide));
    }

    private void MakeTabs()
    {
        _pages[PageType.Strengthen] = strengthenHeroPage;
        _pages[PageType.Equip] = equipPage;
        _pages[PageType.Badge] = badgePage;
        _pages[PageType.Skill] = strengthenSkillPage;
        _pages[PageType.Exceed] = exceedPage;
        foreach (var (page, title, _) in Tabs)
        {
            var tab = TabBtnPrefab.Copy<CommonPicTabBtn>(TabBox.m_BtnGrid.Object);
            tab.Box.Size = TabBox.CellSize;
            tab.Init(Settings.GetString(title), (int)page, TabBox);
            tab.SetPic(TabAtlas, "pagebutton_icona_", "pagebutton_iconb_");
        }

        TabBox.OnClickTab += tab => OpenPage((PageType)tab.m_nIndex);
    }

    /// <summary>Explains a tab that is opened for the first time.</summary>
    private IEnumerator ShowGuide(DispersionTutorialGroup group)
    {
        if (group != DispersionTutorialGroup.None && !Character.HaveTFlag((int)group))
            yield return TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)group, 0, null);
    }
}
