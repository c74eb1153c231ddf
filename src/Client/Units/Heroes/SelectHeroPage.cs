/*
 * Lists heroes as cells and reports the one clicked through OnClickHeroListObj. UpdatePage is the
 * centre: it joins the owned heroes to the setting rows, sorts the rows, derives Heros from them
 * and refreshes the cells, and the buttons, Offer and a successful unlock all lead to it. Offer
 * turns the page into a picker by storing the excluded ids and the guild request flag, which later
 * updates keep obeying. The order and the badge switch are read from the player's settings in
 * OnCreated, live in fields meanwhile, and are written back in OnDestroyed.
 */
using Assets.Modules.Battle;
using Assets.Modules.HeroFrags;
using Assets.Modules.Setting;
using DrawCardSpace;
using GameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;
using static Vyr.Ui.OrderSetListBtns;

namespace HeroSpace;

/// <summary>All heroes of the game, the player's own first.</summary>
public sealed class SelectHeroPage : GameComponent
{
    private const uint HideBadgesString = 1821;
    private const uint ShowBadgesString = 1822;

    [Wired] private ListView Scroller = null!;
    [Wired] private Button OrderBtn = null!;
    [Wired] private SceneObject FilterMark = null!;
    [Wired] private Button SetBadgeBtn = null!;

    private readonly HeroFragManager m_HeroFragManager = Service<HeroFragManager>();
    private readonly PlayerSetting m_PlayerSetting = Service<PlayerSetting>();
    /// <summary>
    /// Holds both sorting and filtering choices; the entry of type HeroOrder also decides which
    /// value GetHeroSortType passes to the cells.
    /// </summary>
    private List<OrderSetData> m_OrderSetDataList = [];
    private List<HeroSetting> m_HeroSettings = [];
    private bool m_SetBadge;
    /// <summary>
    /// Null means the ordinary page. Any collection, even an empty one, means picking, which turns
    /// off growth offers and badges in the cells.
    /// </summary>
    private IReadOnlyCollection<Guid>? _notOffered;
    private bool _isGuildRequestMode;

    public Action<BHero>? OnClickHeroListObj { get; set; }

    /// <summary>The player's heroes in the order in which they are shown.</summary>
    public IReadOnlyList<BHero> Heros { get; private set; } = [];

    public bool IsSliding => PanelSlide.Of(Object).IsMoving;

    /// <summary>Makes it a page to pick from, with nothing to change. The heroes named count as not owned.</summary>
    /// <param name="isGuildRequestMode">Lists only those who can be picked, with their keepsakes.</param>
    public void Offer(IReadOnlyCollection<Guid> excludeHeroIds, bool isGuildRequestMode)
    {
        (_notOffered, _isGuildRequestMode) = (excludeHeroIds, isGuildRequestMode);
        // Only hidden, never shown again here, so a page that has been offered stays a picker.
        SetBadgeBtn.Object.Active = false;
        UpdatePage();
    }

    /// <summary>Shows what the records say now, and stays where the player has scrolled to.</summary>
    public void UpdatePage()
    {
        // Excluded heroes are left out of the dictionary, so everything below treats them as not
        // owned. The key is the hero's setting id, and ToDictionary throws if two remaining
        // records share one.
        var owned = OwnedHeroes.GetAll(withUnlisted: _isGuildRequestMode).Where(hero => _notOffered?.Contains(hero.Id) != true).ToDictionary(hero => hero.uHeroID);
        // A guild request takes just the rows of owned heroes, whatever their SortNum. Otherwise a
        // row with SortNum 0 is hidden, even if the hero is owned.
        m_HeroSettings = [.. Settings.Heros.Where(row => _isGuildRequestMode ? owned.ContainsKey(row.Id) : row.SortNum != 0)];
        // The main tutorial shows a new player the heroes as they came, whatever order was chosen.
        var isLesson = TutorialWnd.Instance is { Kind: TutorialKind.Main };
        OrderBtn.Object.Active = !isLesson;
        // False sorts before true, so the negated test puts owned heroes first, and the ids settle
        // the order within each half.
        if (isLesson)
            m_HeroSettings = [.. m_HeroSettings.OrderBy(row => !owned.ContainsKey(row.Id)).ThenBy(row => row.Id)];
        else
            SortExtensions.SortHero(m_HeroSettings, owned.Values, m_OrderSetDataList, Settings);
        // Built from the sorted rows, so it has to follow the sorting. An owned hero whose row is
        // not listed is missing here as well, and Reveal will not find it.
        Heros = [.. m_HeroSettings.Where(row => owned.ContainsKey(row.Id)).Select(row => owned[row.Id])];
        OrderBtn.Caption = SortExtensions.GetHeroSortStr(m_OrderSetDataList, Settings);
        FilterMark.Active = SortExtensions.IsFiltered(m_OrderSetDataList);
        SetBadgeBtn.Caption = Settings.GetString(m_SetBadge ? HideBadgesString : ShowBadgesString);
        Scroller.Refresh<HeroListObj>(m_HeroSettings.Count, (cell, i) =>
        {
            cell.OnClickHeroListObj = ClickOnHeroListObj;
            (cell.OffersGrowth, cell.IsGuildRequestMode) = (_notOffered == null, _isGuildRequestMode);
            // A hero that is not owned is passed as null. Badges need both the switch and the
            // ordinary page, so a saved switch has no effect while picking.
            cell.SetData(m_HeroSettings[i], owned.GetValueOrDefault(m_HeroSettings[i].Id), GetHeroSortType(), m_SetBadge && _notOffered == null);
        });
    }

    /// <summary>Moves the list to a hero who may stand elsewhere now.</summary>
    public void Reveal(Guid? hero) => Scroller.Reveal(m_HeroSettings.FindIndex(row => row.Id == Heros.FirstOrDefault(own => own.Id == hero)?.uHeroID));

    public void ClickOnHeroListObj(BHero hero) => OnClickHeroListObj?.Invoke(hero);

    /// <summary>Slides out, and then goes on.</summary>
    public void Leave(Action then) => PanelSlide.Of(Object).Out(then);

    protected override void OnCreated()
    {
        // The spread makes a new list, so the stored one is not replaced before OnDestroyed;
        // without common settings the page starts with no choices.
        m_OrderSetDataList = [.. m_PlayerSetting.CommonSetting?.HeroOrderSetDatas ?? []];
        m_SetBadge = m_PlayerSetting.CommonSetting?.HeroSetBadge == true;
        // The switch flips at once, but the cells follow only when the slide calls UpdatePage,
        // which also changes the button's caption.
        SetBadgeBtn.Clicked = () =>
        {
            m_SetBadge = !m_SetBadge;
            PanelSlide.Of(Scroller.Object).Swap(UpdatePage);
        };
        OrderBtn.Clicked = () => StartRoutine(OrderSet.Create(WindowHost.Popups, OrderSet.ForType.Hero, m_OrderSetDataList, choices =>
        {
            m_OrderSetDataList = choices;
            UpdatePage();
            Scroller.Reload();
        }));
        Listen(m_HeroFragManager.RecvFragToUnLockHero, RecvFragToUnLockHero);
    }

    protected override void OnEnabled() => PanelSlide.Of(Object).In();

    protected override void OnDestroyed()
    {
        // Changes are handed back only here, when the page goes away, and are dropped if there are
        // no common settings to hold them.
        if (m_PlayerSetting.CommonSetting is { } options)
            (options.HeroOrderSetDatas, options.HeroSetBadge) = (m_OrderSetDataList, m_SetBadge);
    }

    private void RecvFragToUnLockHero(M2C_FragToUnLockHero reply)
    {
        if (reply.result != M2C_FragToUnLockHero.Result.SUCCESS)
            return;
        // The list is refreshed before the animation window opens, so the new hero is already in
        // place behind it. A success without useFrag updates the list and shows no animation.
        UpdatePage();
        if (reply.useFrag != null)
            CommonDrawCardAnimWnd.Create()?.SetData(reply.useFrag);
    }

    /// <summary>
    /// Gives 0 when no order has been chosen.
    /// </summary>
    private byte GetHeroSortType() => m_OrderSetDataList.Find(choice => choice.cShowType == (byte)ShowType.HeroOrder)?.cValue ?? 0;
}
