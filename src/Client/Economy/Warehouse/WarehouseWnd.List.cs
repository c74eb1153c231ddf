/*
 * Builds the grid for the open page, sorts it and keeps track of the chosen entry. UpdatePage is
 * the centre: it takes the sorted entries from GetEntries, finds the new _selected, lays out the
 * cells and refreshes the count, captions and details. Redraw runs it directly, ShowAgain goes
 * through a click on the page's tab so that the page slides, and SortAgain calls Redraw while the
 * list is swapped. The id to keep must be in m_TargetItemId before UpdatePage runs, which uses it
 * once and clears it.
 */
using System.Numerics;
using Assets.Modules.Badges;
using Assets.Modules.HeroFrags;
using Assets.Modules.Items;
using Assets.Modules.SkillFrags;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.ItemsGameCore;
using GameCore.SkillFragsGameCore;
using Vyr.Engine;
using static Vyr.Ui.SortExtensions;

namespace ItemSpace;

// The grid, its order and the choice in it.
public sealed partial class WarehouseWnd
{
    private const int CellsInRow = 5;
    private const int LeastCells = 15;
    private const uint FirstEmptyString = 2241;
    private const uint RarityString = 1801;
    private const uint LevelString = 317;
    private const uint FirstItemOrderString = 2211;
    private const uint AscendingString = 26;
    private const uint DescendingString = 27;

    private static readonly Color Full = Color.Parse("#F8D04A");
    private static readonly Color TooMany = Color.Parse("#F66262");

    [Wired] private ListView ItemList = null!;
    [Wired] private Text ListTitle = null!;
    [Wired] private Text CountValue = null!;
    [Wired] private SceneObject EmptyArea = null!;
    [Wired] private Text EmptyMessage = null!;
    [Wired] private Button FitterBtn = null!;
    [Wired] private Button SortBtn = null!;
    [Wired] private SceneObject SortArrow = null!;

    private readonly BadgeManager BadgeManager = Service<BadgeManager>();
    private readonly ItemManager ItemManager = Service<ItemManager>();

    /// <summary>Badges, items or fragments, as the page has them.</summary>
    private IReadOnlyList<object> _entries = [];

    /// <summary>What the next refresh selects again.</summary>
    private object? m_TargetItemId;

    /// <summary>
    /// After UpdatePage this is an object out of _entries, or null on an empty page. Fill and
    /// Select compare it by reference, so an equal copy would not be marked as chosen.
    /// </summary>
    private object? _selected;

    /// <summary>
    /// Badges have a direction of their own, stored as 1 or 0, while the other pages share one.
    /// </summary>
    private bool IsAscending
    {
        get => Page == PageType.Badge ? Options.BadgeSortUp == 1 : Options.ItemSortUp;
        set
        {
            if (Page == PageType.Badge)
                Options.BadgeSortUp = value ? 1 : 0;
            else
                Options.ItemSortUp = value;
        }
    }

    /// <summary>
    /// The ids are returned as objects, so compare them with Equals; == would compare references.
    /// </summary>
    private static object? IdOf(object? entry) => entry switch
    {
        BadgeData badge => badge.Id,
        ItemData item => item.Id,
        HeroFragData frag => frag.HeroId,
        SkillFragData frag => frag.SkillGroupId,
        _ => null,
    };

    /// <summary>Slides the page out, and in again as it is now.</summary>
    /// <param name="kept">What is chosen then. Until then nothing else is, so that a quick second click doesn't use up what comes next.</param>
    private void ShowAgain(object? kept)
    {
        if (!Equals(kept, IdOf(_selected)))
            _selected = null;
        m_TargetItemId = kept;
        // The click starts the slide, and ShowPage then calls UpdatePage, which picks up the id
        // stored above.
        TabBox.ClickTab((int)Page);
    }

    /// <summary>After a sale or a use, the rest of the stack is chosen, or what stood beside it.</summary>
    private void ShowRest() => ShowAgain(IdOf(GetEntries().FindNearest(_selected, _entries, IdOf)));

    private void Redraw(object? kept)
    {
        m_TargetItemId = kept;
        UpdatePage();
    }

    private void UpdatePage()
    {
        _entries = GetEntries();
        // Null if no id was asked for or its entry is gone; the choice then falls to the first
        // entry.
        var kept = m_TargetItemId == null ? null : _entries.FirstOrDefault(entry => Equals(IdOf(entry), m_TargetItemId));
        // Cleared so that a later refresh doesn't jump back to an old choice.
        m_TargetItemId = null;
        _selected = kept ?? _entries.FirstOrDefault();

        ItemList.Columns = CellsInRow;
        // The count is rounded up to whole rows and never falls below three of them: 17 entries
        // give (17 + 4) / 5 * 5 = 20 cells, and 3 entries give 15. Fill leaves the surplus cells
        // empty.
        ItemList.Refresh<ItemObj>(Math.Max(LeastCells, (_entries.Count + CellsInRow - 1) / CellsInRow * CellsInRow), Fill);
        if (kept == null)
            ItemList.Reload();

        ShowCount();
        ShowOrder();
        ListTitle.Content = Settings.GetString(FirstTabString + (uint)Page);
        EmptyArea.Active = _entries.Count == 0;
        // The empty messages follow each other without gaps, unlike the page values, so the page's
        // position counts here. CharacterFrag has the value 5 but position 2, which gives string
        // 2243, while its title above is 250 + 5 = 255.
        EmptyMessage.Content = Settings.GetString(FirstEmptyString + (uint)Array.IndexOf(Enum.GetValues<PageType>(), Page));
        ShowDetail();
    }

    private IReadOnlyList<object> GetEntries()
    {
        switch (Page)
        {
            case PageType.Badge:
                // ToList makes a new list, so sorting doesn't reorder what the manager holds.
                var badges = BadgeManager.GetAll().ToList();
                SortBadge(badges, Settings, (BadgeSortType)Options.BadgeSortType, IsAscending);
                return badges;
            case PageType.NormalItem:
                // Items without a setting row are left out as well, since null doesn't equal
                // NormalItem.
                var items = ItemManager.GetAll(item => item.GetSetting(Settings)?.ItemType == ItemType.NormalItem).ToList();
                SortItem(items, Settings, (ItemSortType)Options.ItemSortType, IsAscending);
                return items;
            case PageType.CharacterFrag:
                // Fragments may be listed with a count of zero, and those are not shown.
                var keepsakes = Service<HeroFragManager>().GetAll(frag => frag.Count != 0).ToList();
                SortHeroFrag(keepsakes, Settings, (ItemSortType)Options.ItemSortType, IsAscending);
                return keepsakes;
            default:
                var echoes = Service<SkillFragManager>().GetAll(frag => frag.Count != 0).ToList();
                SortMonsterSkillFrag(echoes, Settings, (ItemSortType)Options.ItemSortType, IsAscending);
                return echoes;
        }
    }

    private void Fill(ItemObj cell, int index)
    {
        var entry = _entries.ElementAtOrDefault(index);
        Show(cell, entry);
        // The null test keeps empty cells unmarked when nothing is chosen, as null would equal
        // null.
        cell.ResetChoice(entry != null && entry == _selected);
        // The action is set at each fill, so a cell that is filled again acts on its new entry.
        // Select ignores the null of an empty cell.
        cell.m_ClickAction = _ => Select(entry);
    }

    private static void Show(ItemObj cell, object? entry)
    {
        cell.Empty();
        switch (entry)
        {
            case BadgeData badge:
                cell.SetData(badge);
                break;
            case ItemData item:
                cell.SetData(item);
                break;
            case HeroFragData frag:
                cell.SetData(frag);
                break;
            case SkillFragData frag:
                cell.SetData(frag);
                break;
            default:
                cell.SetUnload();
                break;
        }
    }

    private void Select(object? entry)
    {
        if (entry == null || entry == _selected)
            return;
        _selected = entry;
        // The mark in the grid moves at once, while the details change only when their pane has
        // slid out of sight.
        ItemList.Refresh();
        StartRoutine(SetUpDateData(null, ShowDetail));
    }

    private void ShowCount()
    {
        var most = BadgeManager.MaxBadgeCount;
        CountValue.Content = Page == PageType.Badge ? $"{_entries.Count}/{most}" : $"{_entries.Count}";
        // With room for 100 badges, 99 are shown in white, 100 in Full and 101 in TooMany. Other
        // pages stay white.
        CountValue.Color = Page != PageType.Badge || _entries.Count < most ? Color.White : _entries.Count == most ? Full : TooMany;
    }

    private void ShowOrder()
    {
        // Any badge order but Rare is captioned as level. The item orders have consecutive
        // strings, so order 1 gives 2212.
        FitterBtn.Caption = Settings.GetString(Page == PageType.Badge
            ? (BadgeSortType)Options.BadgeSortType == BadgeSortType.Rare ? RarityString : LevelString
            : FirstItemOrderString + (uint)Options.ItemSortType);
        SortBtn.Caption = Settings.GetString(IsAscending ? AscendingString : DescendingString);
        SortArrow.LocalScale = new Vector3(1, IsAscending ? -1 : 1, 1);
    }

    private void OnClickFitter()
    {
        // Steps to the next order and from the last back to 0, which relies on the enum values
        // running from 0 without gaps.
        if (Page == PageType.Badge)
            Options.BadgeSortType = (Options.BadgeSortType + 1) % Enum.GetValues<BadgeSortType>().Length;
        else
            Options.ItemSortType = (Options.ItemSortType + 1) % Enum.GetValues<ItemSortType>().Length;
        SortAgain();
    }

    private void OnClickSort()
    {
        IsAscending = !IsAscending;
        SortAgain();
    }

    /// <summary>A badge stays chosen wherever it goes; the other pages begin anew.</summary>
    private void SortAgain()
    {
        // The captions change at once, but the entries are sorted only inside the swap, after
        // which the details slide back in.
        ShowOrder();
        DetailTwnP.ResetToPlay(false);
        PanelSlide.Of(ItemList.Object).Swap(() =>
        {
            Redraw(Page == PageType.Badge ? IdOf(_selected) : null);
            DetailTwnP.Play();
        });
    }
}
