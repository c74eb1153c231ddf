/*
 * Fills the detail pane from _selected, which holds a badge, an item, one of two kinds of
 * fragment, or nothing. ShowDetail writes the texts and abilities, then ShowActions decides which
 * buttons appear and which are covered. SelectedRow, GetMaxLevel and IsLocked also serve the
 * button handlers, so a change to them affects both the covers and the refusals. Nothing here
 * watches _selected, so ShowDetail has to run after it changes.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.HerosGameCore;
using GameCore.ItemsGameCore;
using GameCore.SkillFragsGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace ItemSpace;

// What the chosen thing is.
public sealed partial class WarehouseWnd
{
    private const uint EchoString = 2200;
    private const uint AboutKeepsakeString = 2206;
    private const uint KeepsakeString = 2210;
    private const uint AboutEchoString = 2245;

    /// <summary>A badge in the warehouse has no bearer whose kind its abilities could follow.</summary>
    private static readonly BHero Nobody = new(0, HeroElement.None);

    [Wired] private SceneObject DetailArea = null!;
    [Wired] private ItemObj SelectedObj = null!;
    [Wired] private Text ItemName = null!;
    [Wired] private Text ItemCount = null!;
    [Wired] private Text ItemDesc = null!;
    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private Button UseBtn = null!;
    [Wired] private Button SellBtn = null!;
    [Wired] private Button LockBtn = null!;
    [Wired] private Button StrengthenBtn = null!;
    [Wired] private Button GetWayBtn = null!;

    // They cover the buttons that can't act, which still say why when they are pressed.
    [Wired] private SceneObject UseBlock = null!;
    [Wired] private SceneObject SellBlock = null!;
    [Wired] private SceneObject StrengthenBlock = null!;

    [Wired] private SceneObject BadgeLockPic = null!;
    [Wired] private SceneObject BadgeUnlockPic = null!;

    /// <summary>
    /// Hero fragments fall through to null. ShowDetail takes their name from the hero's setting
    /// instead, and ShowActions treats them as neither usable nor sellable.
    /// </summary>
    private ItemSetting? SelectedRow => _selected switch
    {
        BadgeData badge => badge.GetItemSetting(Settings),
        ItemData item => item.GetSetting(Settings),
        SkillFragData frag => frag.GetItemSetting(Settings),
        _ => null,
    };

    private void ShowDetail()
    {
        // With nothing chosen the pane is hidden, but the rest still runs and blanks the texts.
        DetailArea.Active = _selected != null;
        Show(SelectedObj, _selected);
        var row = SelectedRow;
        var badge = _selected as BadgeData;
        (ItemName.Content, ItemCount.Content, ItemDesc.Content) = _selected switch
        {
            BadgeData chosen => (chosen.GetGroupSetting(Settings)?.Name ?? "", $"+{chosen.Level}", ""),
            ItemData item => (row?.ItemName ?? "", $"× {item.Count}", row?.ItemDesc ?? ""),
            HeroFragData frag => Describe(KeepsakeString, AboutKeepsakeString, frag.GetSetting(Settings)?.Name, frag.Count),
            SkillFragData frag => Describe(EchoString, AboutEchoString, row?.ItemName, frag.Count),
            _ => ("", "", ""),
        };
        // Anything but a badge passes an empty list, so that no abilities are listed for it.
        AbleGrid.Show<AbleListObj, AbleEntry>(badge?.GetAbles(Settings, showsNext: false) ?? [], (cell, able) => cell.SetData(able, Nobody));
        ShowActions(row, badge);
    }

    /// <summary>
    /// The subject is put into both the name and the description, and a missing one leaves its
    /// place blank. A count of 7 reads "× 7".
    /// </summary>
    private (string Name, string Count, string Description) Describe(uint name, uint description, string? subject, uint count) =>
        (Settings.Strings.Format(name, subject ?? ""), $"× {count}", Settings.Strings.Format(description, subject ?? ""));

    private void ShowActions(ItemSetting? row, BadgeData? badge)
    {
        UseBtn.Object.Active = Page == PageType.NormalItem;
        // The pattern fails for a missing row, too, so an entry without one is covered.
        UseBlock.Active = row is not { IsUseable: true };
        SellBtn.Object.Active = Page is PageType.Badge or PageType.NormalItem;
        SellBlock.Active = row is not { IsSellable: true } || IsLocked(badge);
        LockBtn.Object.Active = StrengthenBtn.Object.Active = badge != null;
        // An unknown top level counts as 0, which covers even an unstrengthened badge. With a top
        // level of 10, a badge at 9 is open and one at 10 is covered.
        StrengthenBlock.Active = badge == null || badge.Level >= (GetMaxLevel(badge) ?? 0);
        (BadgeLockPic.Active, BadgeUnlockPic.Active) = (IsLocked(badge), !IsLocked(badge));
        // Only an item whose row names at least one stage gets this button; a null array fails the
        // pattern like an empty one.
        GetWayBtn.Object.Active = _selected is ItemData && row is { GetStages.Length: > 0 };
    }

    /// <summary>
    /// Gives null if the badge has no setting or its rarity has no top level. Callers must handle
    /// that: the strengthen button refuses with its own message, the cover takes it as 0.
    /// </summary>
    private int? GetMaxLevel(BadgeData badge) =>
        badge.GetSetting(Settings) is { } setting && Settings.GetBadgeMaxLv(setting.Rare, out var level) ? level : null;

    /// <summary>
    /// No badge counts as unlocked, so callers can pass the result of an "as" cast unchecked.
    /// </summary>
    private static bool IsLocked(BadgeData? badge) => badge?.State == (byte)BadgeData.BadgeState.Locked;
}
