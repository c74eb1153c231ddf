/*
 * Lists the player's badges, shows the details of the selected one, and hands the choice to
 * HeroWnd, which sends it to the server. Create fills in hero, place and filter, then calls
 * UpdatePage, which rebuilds the list and ends in ShowDetail; sorting and lock replies come back
 * through UpdatePage as well. The selection is kept as an id, since the badge list is built anew
 * each time. Both putting on and taking off end in Use, which closes the window.
 */
using Assets.Modules.Badges;
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;
using static Vyr.Ui.SortExtensions;

namespace HeroSpace;

/// <summary>The player's badges, from which one is chosen for a hero's place.</summary>
[Window("GUI/Hero/SelectBadgeWnd")]
public sealed class SelectBadgeWnd : Popup
{
    private const uint SortString = 1540;
    private const uint AscendingString = 1541;
    private const uint DescendingString = 1542;
    private const uint NoBadgeString = 1660;
    private const uint WornString = 1585;

    /// <summary>So many places are always there, filled or not.</summary>
    private const int LeastPlaces = 30;

    [Wired] private ListView Scroller = null!;
    [Wired] private Text Count = null!;
    [Wired] private Button SortBtn = null!;
    [Wired] private Button PowerUpDownBtn = null!;
    [Wired] private SceneObject PowerUpDownArrow = null!;
    [Wired] private SceneObject BadgeDetailArea = null!;
    [Wired] private SceneObject Hint = null!;
    [Wired] private Text BadgeNameVal = null!;
    [Wired] private Toggle BadgeLock = null!;
    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private Button SelectBtn = null!;
    [Wired] private Button TakeOffBtn = null!;
    [Wired] private Button CancelBtn = null!;

    private readonly BadgeManager m_BadgeManager = Service<BadgeManager>();
    private readonly PlayerSetting m_PlayerSetting = Service<PlayerSetting>();
    private List<BadgeData> AllBadges = [];
    private BHero _hero = null!;
    private byte TargetSlot;
    private bool _withUnfit;
    /// <summary>
    /// Guid.Empty when nothing is selected. An id that is no longer in AllBadges counts as no
    /// selection too, because each use looks it up there.
    /// </summary>
    private Guid _selected;
    private BadgeSortType m_SortType;
    /// <summary>
    /// True for descending order, false for ascending.
    /// </summary>
    private bool m_PowerUpDown;

    /// <summary>Opens it, if there is anything to choose from.</summary>
    /// <param name="withUnfit">Lists those too that don't suit the hero, and marks them.</param>
    public static void Create(BHero hero, byte slot, bool withUnfit = false)
    {
        // Checked with the same filter that the window will use, so it doesn't open on an empty
        // list.
        if (!Offer(hero, withUnfit).Any())
        {
            SimpleTipObj.Create(NoBadgeString);
            return;
        }

        if (WindowHost.Open<SelectBadgeWnd>() is not { } window)
            return;
        (window._hero, window.TargetSlot, window._withUnfit) = (hero, slot, withUnfit);
        // Worn reads the hero and the place, so both must be set before this line. The badge
        // already in the place starts out selected.
        window._selected = window.Worn?.Id ?? Guid.Empty;
        window.UpdatePage();
    }

    /// <summary>
    /// Searched anew at each read, so it follows the manager's records after a reply; null if the
    /// place is empty.
    /// </summary>
    private BadgeData? Worn => m_BadgeManager.FindBadgeByHeroId(_hero.Id).FirstOrDefault(badge => badge.Slot == TargetSlot);

    protected override void OnCreated()
    {
        if (m_PlayerSetting.CommonSetting is { } options)
            (m_SortType, m_PowerUpDown) = ((BadgeSortType)options.BadgeSortType, options.BadgeSortUp != 0);
        // Switches between rarity and level and keeps the direction, while the button below keeps
        // the key and flips the direction.
        SortBtn.Clicked = () => ChangeOrder(m_SortType == BadgeSortType.Rare ? BadgeSortType.Level : BadgeSortType.Rare, m_PowerUpDown);
        PowerUpDownBtn.Clicked = () => ChangeOrder(m_SortType, !m_PowerUpDown);
        CancelBtn.Clicked = Close;
        // Sends the badge that already sits in this place, which the server takes as a request to
        // remove it.
        TakeOffBtn.Clicked = () => Use(Worn);
        SelectBtn.Clicked = () => Choose(AllBadges.Find(badge => badge.Id == _selected));
        BadgeLock.Changed = _ => ToggleLock();
    }

    protected override void OnDestroyed()
    {
        // The order is written back once, when the window goes away, and OnCreated reads it the
        // next time.
        if (m_PlayerSetting.CommonSetting is { } options)
            (options.BadgeSortType, options.BadgeSortUp) = ((int)m_SortType, m_PowerUpDown ? 1 : 0);
    }

    /// <summary>
    /// With withUnfit, a badge needs no more than a known group setting. Otherwise it must suit the
    /// hero's damage type.
    /// </summary>
    private static IEnumerable<BadgeData> Offer(BHero hero, bool withUnfit) => Service<BadgeManager>().GetAll()
        .Where(badge => withUnfit ? badge.GetGroupSetting(Settings) != null : CanEquip(badge, Settings, hero.DmgType));

    private void UpdatePage()
    {
        AllBadges = [.. Offer(_hero, _withUnfit)];
        SortBadge(AllBadges, Settings, m_SortType, ascending: !m_PowerUpDown);
        SortBtn.Caption = Settings.Strings.Format(SortString, Settings.GetString(m_SortType == BadgeSortType.Rare ? 1801u : 317u));
        PowerUpDownBtn.Caption = Settings.GetString(m_PowerUpDown ? DescendingString : AscendingString);
        PowerUpDownArrow.LocalScale = new(1, m_PowerUpDown ? 1 : -1, 1);
        Count.Content = $"{m_BadgeManager.GetAll().Count()}/{m_BadgeManager.MaxBadgeCount}";
        TakeOffBtn.Object.Active = Worn != null;
        // Rounds up to whole rows, with at least 30 places. With 4 columns, 31 badges give (31 +
        // 3) / 4 = 8 rows and so 32 cells, the last of them empty; 5 badges count as 30 and also
        // give 8 rows.
        var rows = (Math.Max(AllBadges.Count, LeastPlaces) + Scroller.Columns - 1) / Scroller.Columns;
        Scroller.Refresh<SelectBadgeObj>(rows * Scroller.Columns, (cell, i) =>
        {
            if (i < AllBadges.Count)
                cell.SetData(AllBadges[i], _hero, AllBadges[i].Id == _selected, () => Select(AllBadges[i]));
            else
                cell.Empty();
        });
        ShowDetail();
    }

    private void Select(BadgeData badge)
    {
        if (badge.Id == _selected)
            return;
        // Set before the refresh, because the cells compare their badge with it to mark the
        // choice. The select button stays off until ShowDetail, run by the slide, has decided
        // whether the new badge may be chosen.
        _selected = badge.Id;
        Scroller.Refresh();
        SelectBtn.IsInteractable = false;
        PanelSlide.Of(BadgeDetailArea).Swap(ShowDetail);
    }

    private void ShowDetail()
    {
        var badge = AllBadges.Find(badge => badge.Id == _selected);
        // Without a badge the details give way to the hint, and the lines that read the badge are
        // skipped.
        BadgeDetailArea.Active = badge != null;
        // To the server, a badge that is chosen for the place where it sits is to be taken off.
        SelectBtn.IsInteractable = badge != null && badge.Id != Worn?.Id;
        Hint.Active = badge == null;
        if (badge == null)
            return;
        BadgeNameVal.Content = $"{badge.GetGroupSetting(Settings)?.Name} +{badge.Level}";
        // Set silently, so that showing a badge doesn't set off ToggleLock and send a request.
        BadgeLock.SetSilently(badge.State == (byte)BadgeData.BadgeState.Locked);
        AbleGrid.Show<AbleListObj, AbleEntry>(badge.GetAbles(Settings, showsNext: false), (row, able) => row.SetData(able, _hero));
    }

    private void ChangeOrder(BadgeSortType key, bool isDescending)
    {
        (m_SortType, m_PowerUpDown) = (key, isDescending);
        PanelSlide.Of(Scroller.Object).Swap(() =>
        {
            // A new order drops the selection, so the details close when UpdatePage reaches
            // ShowDetail.
            _selected = Guid.Empty;
            UpdatePage();
            Scroller.Reload();
        });
    }

    private void ToggleLock()
    {
        if (AllBadges.Find(badge => badge.Id == _selected) is not { } badge)
            return;
        var state = BadgeLock.IsOn ? BadgeData.BadgeState.Locked : BadgeData.BadgeState.Normal;
        // The wanted state goes into a new BadgeData, and the listed badge keeps its own. If Ask
        // returns null, ShowDetail sets the switch back from that badge.
        var request = new C2M_BadgeLock { badgeData = new BadgeData(badge) { State = (byte)state } };
        // The switch shows what the server has kept.
        if (Ask<M2C_BadgeLock>(() => Service<Network>().SendProtocol(request), _ => UpdatePage(), UpdatePage) == null)
            ShowDetail();
    }

    /// <summary>Asks first if somebody else wears it. Over the list of heroes, the choice has ended by then.</summary>
    private void Choose(BadgeData? badge)
    {
        // The question comes up only when another hero wears the badge and both its record and its
        // setting are found. A free badge, or one from another place of the same hero, is used at
        // once.
        if (badge != null && badge.HeroId != _hero.Id
            && Service<HeroManager>().TryGet(badge.HeroId, out var wearer) && wearer.GetSetting(Settings) is { } other)
        {
            if (_withUnfit)
                Close();
            AlertYesNo.Create(null, Settings.Strings.Format(WornString, other.Name, _hero.pName), okFunc: () => Use(badge));
        }
        else
        {
            Use(badge);
        }
    }

    private void Use(BadgeData? badge)
    {
        // Null comes from either button when there is nothing to act on: no selection in the list,
        // or no badge in the place. The window then stays open.
        if (badge == null)
            return;
        // The request goes through HeroWnd, so without an open HeroWnd nothing is sent, though
        // this window still closes.
        HeroWnd.Instance?.WearBadge(_hero.Id, badge.Id, TargetSlot);
        Close();
    }
}
