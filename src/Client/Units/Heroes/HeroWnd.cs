using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.ServerValuesGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace HeroSpace;

/// <summary>The heroes: a list of all of them, and a page on which one of the player's own grows.</summary>
[Window("GUI/Hero/HeroWnd")]
public sealed partial class HeroWnd : MapWindow
{
    private const uint ListTitleString = 1543;
    private const uint TitleString = 1689;
    private const uint Help = 9301;

    [Wired] private HeroFunctionPage heroFunctionPage = null!;
    [Wired] private SelectHeroPage SelectHeroPage = null!;
    [Wired] private HeroInteractivePage heroInteractivePage = null!;
    [Wired] private DescriptArea DescriptArea = null!;

    /// <summary>The open window.</summary>
    public static HeroWnd? Instance => WindowHost.Find<HeroWnd>();

    protected override string BarTitle => Settings.GetString(SelectHeroPage.Object.Active ? ListTitleString : TitleString);

    /// <summary>Opens over the map, if the server allows it. One that is open already begins anew.</summary>
    /// <param name="page">The tab to open, or none to begin with the list.</param>
    /// <param name="heroId">The hero to open; 0 for the first one.</param>
    public static void Open(HeroFunctionPage.PageType page = HeroFunctionPage.PageType.None, uint heroId = 0)
    {
        if (!SystemGate.MayEnter(ServerSwitchData.Type.HeroSystem))
            return;
        Instance?.Object.Destroy();
        if (WindowHost.Open<HeroWnd>() is not { } window)
            return;
        window.SelectHeroPage.UpdatePage();
        if (page != HeroFunctionPage.PageType.None)
            window.AssignOpenPageAndHero(page, heroId);
    }

    /// <summary>Opens a tab of a hero, if the player has that hero.</summary>
    public void AssignOpenPageAndHero(HeroFunctionPage.PageType page, uint heroId)
    {
        // The list's filter may hide the hero.
        if (SelectHeroPage.Heros.Concat(OwnedHeroes.GetAll()).FirstOrDefault(hero => heroId == 0 || hero.uHeroID == heroId) is { } hero)
            ShowHero(hero, page);
    }

    /// <summary>From a hero, or the talk with one, back to the list, and from the list out of the window. Not while the list slides.</summary>
    public override void Close()
    {
        if (SelectHeroPage.IsSliding)
        {
            TakeBar();
            return;
        }

        DescriptArea.Object.Active = false;
        if (SelectHeroPage.Object.Active)
        {
            TopStatusBar.Instance.OrNone()?.ShowReturnBtn(false);
            SelectHeroPage.Leave(base.Close);
            return;
        }

        heroFunctionPage.Object.Active = heroInteractivePage.Object.Active = false;
        SelectHeroPage.Object.Active = true;
        SelectHeroPage.UpdatePage();
        SelectHeroPage.Reveal(heroFunctionPage.SelectHero?.Id);
        TakeBar();
        OfferHelp();
    }

    /// <summary>Gives a hero a badge for a place, or takes off the one that is there. The answer may find the choice closed.</summary>
    public void WearBadge(Guid hero, Guid badge, byte slot) =>
        Ask<M2C_HeroUseBadge>(() => m_BadgeManager.SendHeroUseBadge(hero, badge, slot), _ => SelectHeroPage.Reveal(hero));

    protected override void OnCreated()
    {
        heroFunctionPage.Object.Active = false;
        heroFunctionPage.OnClickHeroInteractiveBtn = hero =>
        {
            heroFunctionPage.Object.Active = false;
            heroInteractivePage.Show(hero);
        };
        heroInteractivePage.OnClickReturn = Close;
        SelectHeroPage.OnClickHeroListObj = hero =>
        {
            if (!SelectHeroPage.IsSliding)
                SelectHeroPage.Leave(() => ShowHero(hero, HeroFunctionPage.PageType.Strengthen));
        };
        DescriptArea.CloseAction = OfferHelp;
        Subscribe();
    }

    protected override void OnStart() => StartRoutine(BeginTutorial());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        OfferHelp();
    }

    protected override void OnDisabled()
    {
        TopStatusBar.Instance.OrNone()?.ClearHelpAction();
        base.OnDisabled();
    }

    private void ShowHero(BHero hero, HeroFunctionPage.PageType page)
    {
        SelectHeroPage.Object.Active = false;
        heroFunctionPage.Object.Active = true;
        heroFunctionPage.SetData(hero, SelectHeroPage.Heros, page);
        TakeBar();
    }

    private void UpdatePage()
    {
        SelectHeroPage.UpdatePage();
        if (!heroFunctionPage.Object.Active)
            return;
        heroFunctionPage.UpdateHero(SelectHeroPage.Heros);
    }

    private void OfferHelp()
    {
        if (TopStatusBar.Instance.OrNone() is not { } bar)
            return;
        bar.ShowHelpBtn();
        bar.SetHelpBtnAction(() =>
        {
            DescriptArea.Object.Active = true;
            DescriptArea.SetDescriptAreaText(Help, Help + 1);
        });
    }
}
