using Assets.Modules.Badges;
using Assets.Modules.Battle;
using Assets.Modules.Heros;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HerosGameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;
using static Vyr.Ui.SortExtensions;

namespace HeroSpace;

/// <summary>All badges that suit a hero, from which one is chosen for a place.</summary>
[Window("GUI/Hero/SelectBadgeWnd")]
public sealed class SelectBadgeWnd : Popup
{
    private const uint NoBadgeString = 1660;
    private const uint WornString = 1585;

    [Wired] private ListView Scroller = null!;
    [Wired] private Text Count = null!;
    [Wired] private Button SortBtn = null!;
    [Wired] private SceneObject BadgeDetailArea = null!;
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
    private Guid _selected;
    private BadgeSortType m_SortType;
    private bool m_PowerUpDown;

    /// <summary>Opens it, if there is anything to choose from.</summary>
    public static void Create(BHero hero, byte slot)
    {
        if (!Service<BadgeManager>().GetAll().Any(badge => CanEquip(badge, Settings, hero.DmgType)))
        {
            SimpleTipObj.Create(Settings.GetString(NoBadgeString));
            return;
        }

        if (WindowHost.Open<SelectBadgeWnd>() is not { } window)
            return;
        (window._hero, window.TargetSlot) = (hero, slot);
        window._selected = window.Worn?.Id ?? Guid.Empty;
        window.UpdatePage();
    }

    private BadgeData? Worn => m_BadgeManager.FindBadgeByHeroId(_hero.Id).FirstOrDefault(badge => badge.Slot == TargetSlot);

    protected override void OnCreated()
    {
        if (m_PlayerSetting.CommonSetting is { } options)
            (m_SortType, m_PowerUpDown) = ((BadgeSortType)options.BadgeSortType, options.BadgeSortUp != 0);
        SortBtn.Clicked = ChangeOrder;
        CancelBtn.Clicked = Close;
        TakeOffBtn.Clicked = () => Use(Worn);
        SelectBtn.Clicked = () => Choose(AllBadges.Find(badge => badge.Id == _selected));
        BadgeLock.Changed = _ => ToggleLock();
    }

    protected override void OnDestroyed()
    {
        if (m_PlayerSetting.CommonSetting is { } options)
            (options.BadgeSortType, options.BadgeSortUp) = ((int)m_SortType, m_PowerUpDown ? 1 : 0);
    }

    private void UpdatePage()
    {
        AllBadges = [.. m_BadgeManager.GetAll().Where(badge => CanEquip(badge, Settings, _hero.DmgType))];
        SortBadge(AllBadges, Settings, m_SortType, ascending: !m_PowerUpDown);
        SortBtn.Caption = Settings.Strings.Format(
            2721, Settings.GetString(m_SortType == BadgeSortType.Rare ? 1801u : 317u), Settings.GetString(m_PowerUpDown ? 27u : 26u));
        Count.Content = $"{AllBadges.Count}/{m_BadgeManager.MaxBadgeCount}";
        TakeOffBtn.Object.Active = Worn != null;
        Scroller.Show<ItemObj>(AllBadges.Count, (cell, i) =>
        {
            cell.Empty();
            cell.SetData(AllBadges[i]);
            cell.ResetChoice(AllBadges[i].Id == _selected);
            cell.m_ClickAction = _ => Select(AllBadges[i]);
        });
        ShowDetail();
    }

    private void Select(BadgeData badge)
    {
        _selected = badge.Id;
        Scroller.Refresh();
        ShowDetail();
    }

    private void ShowDetail()
    {
        var badge = AllBadges.Find(badge => badge.Id == _selected);
        BadgeDetailArea.Active = SelectBtn.IsInteractable = badge != null;
        if (badge == null)
            return;
        BadgeNameVal.Content = $"{badge.GetGroupSetting(Settings)?.Name} +{badge.Level}";
        BadgeLock.SetSilently(badge.State == (byte)BadgeData.BadgeState.Locked);
        AbleGrid.Show<AbleListObj, AbleEntry>(badge.GetAbles(Settings, showsNext: false), (row, able) => row.SetData(able, _hero));
    }

    /// <summary>By rarity or level, each in both directions.</summary>
    private void ChangeOrder()
    {
        m_PowerUpDown = !m_PowerUpDown;
        if (!m_PowerUpDown)
            m_SortType = m_SortType == BadgeSortType.Rare ? BadgeSortType.Level : BadgeSortType.Rare;
        UpdatePage();
    }

    private void ToggleLock()
    {
        if (AllBadges.Find(badge => badge.Id == _selected) is not { } badge)
            return;
        var state = BadgeLock.IsOn ? BadgeData.BadgeState.Locked : BadgeData.BadgeState.Normal;
        var request = new C2M_BadgeLock { badgeData = new BadgeData(badge) { State = (byte)state } };
        // The switch shows what the server has kept.
        if (Ask<M2C_BadgeLock>(() => Service<Network>().SendProtocol(request), _ => UpdatePage(), UpdatePage) == null)
            ShowDetail();
    }

    /// <summary>Asks first if somebody else wears it.</summary>
    private void Choose(BadgeData? badge)
    {
        if (badge != null && badge.HeroId != _hero.Id
            && Service<HeroManager>().TryGet(badge.HeroId, out var wearer) && wearer.GetSetting(Settings) is { } other)
            AlertYesNo.Create(null, Settings.Strings.Format(WornString, other.Name, _hero.pName), okFunc: () => Use(badge));
        else
            Use(badge);
    }

    private void Use(BadgeData? badge)
    {
        if (badge == null)
            return;
        Ask<M2C_HeroUseBadge>(() => m_BadgeManager.SendHeroUseBadge(_hero.Id, badge.Id, TargetSlot), _ => Close());
    }
}
