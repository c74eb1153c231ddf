/*
 * Shows one hero on three pages, of which the tabs pick one, below a header whose portrait can be
 * turned. OnCreated makes the tabs and wires the buttons, while SetData checks the hero and fills
 * everything at once, so changing tabs only switches objects on and off. Close raises
 * OnClickBackBtn through the base class.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using Vyr.Engine;
using Vyr.Ui.Tabs;
using Vyr.Units;

namespace HeroSpace;

/// <summary>All about one hero: its numbers, its skills and its story.</summary>
[Window("GUI/Hero/HeroDetailWnd")]
public sealed class HeroDetailWnd : Popup
{
    [Wired] private HeroHeader Header = null!;
    [Wired] private TabBox TabBox = null!;
    [Wired] private Template CommonTabBtnPrefab = null!;
    [Wired] private SceneObject HeroInfoPage = null!;
    [Wired] private SceneObject SkillInfoPage = null!;
    [Wired] private SceneObject HeroIntroducePage = null!;
    [Wired] private CellGroup Ables = null!;
    [Wired] private CellGroup Skills = null!;
    [Wired] private Text FullName = null!;
    [Wired] private Text HeroTitle = null!;
    [Wired] private Text Comment = null!;
    [Wired] private Button BackBtn = null!;
    [Wired] private Button TurnBtn = null!;
    [Wired] private SceneObject DrawCardWarning = null!;
    [Wired] private SceneObject Sheet = null!;
    [Wired] private HeroTurnView TurnView = null!;

    /// <summary>Raised when the player has left the window.</summary>
    public event Action? OnClickBackBtn;

    public static void Create(BHero hero, bool drawCard = false) => WindowHost.Open<HeroDetailWnd>()?.SetData(hero, drawCard);

    /// <param name="drawCard">For a hero who is only promised: says so, and keeps the portrait in its frame.</param>
    public void SetData(BHero? hero, bool drawCard)
    {
        // A missing hero fails the pattern as well as one whose bExist is false. The window is
        // then destroyed without Close, so OnClickBackBtn is not raised; HeroDetailWithBgWnd
        // checks for this itself.
        if (hero is not { bExist: true })
        {
            EngineLog.Error("hero is null");
            Object.Destroy();
            return;
        }

        DrawCardWarning.Active = drawCard;
        TurnBtn.Object.Active = !drawCard;
        Fill(hero);
    }

    /// <summary>
    /// The handlers are read at closing time, so those added after SetData run too.
    /// </summary>
    public override void Close() => Close(OnClickBackBtn);

    protected override void OnCreated()
    {
        BackBtn.Clicked = Close;
        TurnBtn.Clicked = () => TurnView.Turn(Header.HeroPicSet);
        // The sheet is hidden while the portrait is turned and comes back afterwards.
        TurnView.Turned = isTurned => Sheet.Active = !isTurned;
        // The position in this list becomes the button's index and picks the page, so the titles
        // must keep the order of the pages in ShowPage.
        foreach (var (index, title) in new uint[] { 1613, 1507, 1614 }.Index())
            CommonTabBtnPrefab.Copy<CommonTabBtn>(TabBox.m_BtnGrid.Object).Init(Settings.GetString(title), index, TabBox);
        TabBox.OnClickTab += tab => ShowPage(tab.m_nIndex);
        ShowPage(0);
    }

    private void ShowPage(int index)
    {
        // Switches on the page at the index and the others off; an index outside 0 to 2 would hide
        // all three.
        foreach (var (place, page) in new[] { HeroInfoPage, SkillInfoPage, HeroIntroducePage }.Index())
            page.Active = place == index;
    }

    private void Fill(BHero hero)
    {
        Header.SetData(hero);
        Ables.Show<AbleListObj, AbleEntry>(UnitAbles.OfSheet(hero), (cell, able) => cell.SetData(able, hero));
        // Skills follow the order of SkillInfoObj.Kinds, and a kind may bring several or none.
        // Each is matched with its badge here, because the cell is only given the result.
        Skills.Show<SkillInfoObj, BSkill>([.. SkillInfoObj.Kinds.SelectMany(hero.GetSkillS)], (cell, skill) => cell.SetData(hero, skill, FindBadge(hero, skill)));
        FullName.Content = hero.xmlHero!.FullName;
        HeroTitle.Content = hero.xmlHero.Job;
        Comment.Content = hero.xmlHero.Description;
    }

    /// <summary>The worn badge that brings the skill, if one does.</summary>
    private BadgeSetting? FindBadge(BHero hero, BSkill skill) => skill.cBSKType is BSKType.BadgeSkill1 or BSKType.BadgeSkill2 or BSKType.BadgePassiveSkill
        ? BadgeSkillComparison.Of(hero.badgeS, Settings).Find(badge => badge.ConformSkillId(skill.uXID))?.Badge
        : null;
}
