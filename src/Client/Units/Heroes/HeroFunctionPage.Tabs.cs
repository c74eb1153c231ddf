/*
 * Ties each PageType to its title, page and tutorial. MakeTabs registers the rows with the enum's
 * number as the tab number, and OnTabOpened uses that number to find the row again and start its
 * guide. A new tab therefore needs both an enum value and a row here.
 */
using System.Collections;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;

namespace HeroSpace;

// The tabs and their pages, of which one is shown.
public sealed partial class HeroFunctionPage
{
    [Wired] private StrengthenHeroPage strengthenHeroPage = null!;
    [Wired] private EquipPage equipPage = null!;
    [Wired] private BadgePage badgePage = null!;
    [Wired] private StrengthenSkillPage strengthenSkillPage = null!;
    [Wired] private ExceedPage exceedPage = null!;

    /// <summary>
    /// Built at each read, because a field initializer can't refer to the wired pages.
    /// </summary>
    private (PageType Type, uint Title, GrowthPage Page, DispersionTutorialGroup Guide)[] Tabs =>
    [
        (PageType.Strengthen, 1506, LevelPage, DispersionTutorialGroup.None),
        (PageType.Equip, 1504, equipPage, DispersionTutorialGroup.HeroEquip),
        (PageType.Badge, 1505, badgePage, DispersionTutorialGroup.Badge),
        (PageType.Skill, 1507, strengthenSkillPage, DispersionTutorialGroup.HeroSkill),
        (PageType.Exceed, 1508, exceedPage, DispersionTutorialGroup.HeroExceed),
    ];

    protected override void OnTabOpened(int tab) => StartRoutine(ShowGuide(Array.Find(Tabs, entry => (int)entry.Type == tab).Guide));

    private void MakeTabs()
    {
        foreach (var (type, title, page, _) in Tabs)
            AddTab((int)type, title, (int)type, page);
    }

    /// <summary>Explains a tab that is opened for the first time.</summary>
    private IEnumerator ShowGuide(DispersionTutorialGroup group)
    {
        // Tabs without a guide, and guides whose flag the character already has, end the routine
        // at once.
        if (group != DispersionTutorialGroup.None && !Character.HaveTFlag((int)group))
            yield return TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)group, 0, null);
    }
}
