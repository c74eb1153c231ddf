/*
 * Sorts the warehouse lists in place and tells whether a badge suits a damage type. Each sort
 * pairs its entries with their settings row, so that the row is looked up once, then orders the
 * pairs and writes the bare entries back. Entries without a row go last first of all, then KeyOf
 * supplies the chosen key, and ids or sort numbers settle ties. A null list is left alone.
 */
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroFragsGameCore;
using GameCore.ItemsGameCore;
using GameCore.SkillFragsGameCore;

namespace Vyr.Ui;

/// <remarks>The lists of the warehouse. What the game data do not know comes last, whatever the direction.</remarks>
public static partial class SortExtensions
{
    /// <summary>
    /// The test for a missing row takes no direction: false sorts before true both ways. Badges of
    /// equal rarity or level go by SettingId, then by their own Id.
    /// </summary>
    public static void SortBadge(List<BadgeData>? badges, GameSettingContext settings, BadgeSortType key, bool ascending) => badges?.ReplaceBy(badges
        .Select(badge => (Badge: badge, Row: badge.GetSetting(settings)))
        .OrderBy(entry => entry.Row == null)
        .ThenBy(entry => KeyOf(key, entry.Row?.Rare, entry.Badge.Level), ascending)
        .ThenBy(entry => entry.Badge.SettingId, ascending)
        .ThenBy(entry => entry.Badge.Id, ascending)
        .Select(entry => entry.Badge));

    /// <summary>
    /// SortNum and the row's Id are null just for items without a row. Those already stand together
    /// at the end, where the count, if it is the key, and the item's Id order them.
    /// </summary>
    public static void SortItem(List<ItemData>? items, GameSettingContext settings, ItemSortType key, bool ascending) => items?.ReplaceBy(items
        .Select(item => (Item: item, Row: item.GetSetting(settings)))
        .OrderBy(entry => entry.Row == null)
        .ThenBy(entry => KeyOf(key, (byte?)entry.Row?.Rarity, entry.Item.Count), ascending)
        .ThenBy(entry => entry.Row?.SortNum, ascending)
        .ThenBy(entry => entry.Row?.Id, ascending)
        .ThenBy(entry => entry.Item.Id, ascending)
        .Select(entry => entry.Item));

    public static void SortHeroFrag(List<HeroFragData>? frags, GameSettingContext settings, ItemSortType key, bool ascending) => frags?.ReplaceBy(frags
        .Select(frag => (Frag: frag, Row: frag.GetSetting(settings)))
        .OrderBy(entry => entry.Row == null)
        .ThenBy(entry => KeyOf(key, (byte?)entry.Row?.Rare, entry.Frag.Count), ascending)
        .ThenBy(entry => entry.Frag.HeroId, ascending)
        .Select(entry => entry.Frag));

    /// <summary>
    /// Rarity, SortNum and Id come from the item row of the fragment, while the count comes from
    /// the fragment itself.
    /// </summary>
    public static void SortMonsterSkillFrag(List<SkillFragData>? frags, GameSettingContext settings, ItemSortType key, bool ascending) => frags?.ReplaceBy(frags
        .Select(frag => (Frag: frag, Row: frag.GetItemSetting(settings)))
        .OrderBy(entry => entry.Row == null)
        .ThenBy(entry => KeyOf(key, (byte?)entry.Row?.Rarity, entry.Frag.Count), ascending)
        .ThenBy(entry => entry.Row?.SortNum, ascending)
        .ThenBy(entry => entry.Row?.Id, ascending)
        .Select(entry => entry.Frag));

    /// <summary>Whether the badge suits a unit that hurts in this way.</summary>
    public static bool CanEquip(BadgeData badge, GameSettingContext? settings, DamageType damageType) =>
        settings != null && badge.GetGroupSetting(settings) is { } group && CanEquip(group, damageType);

    /// <summary>
    /// A group with None suits every damage type; another must match exactly.
    /// </summary>
    public static bool CanEquip(BadgeGroupSetting group, DamageType damageType) =>
        group.DmgType == DamageType.None || group.DmgType == damageType;

    /// <summary>
    /// A key without a case gives 0 throughout, so the tie-breakers alone decide.
    /// </summary>
    private static long KeyOf(BadgeSortType key, BadgeRare? rare, int level) => key switch
    {
        BadgeSortType.Rare => (long)(rare ?? 0),
        BadgeSortType.Level => level,
        _ => 0,
    };

    /// <summary>
    /// The rarity is null where the row is missing; 0 then merely ties entries that are already in
    /// the last group.
    /// </summary>
    private static long KeyOf(ItemSortType key, byte? rare, uint count) => key switch
    {
        ItemSortType.Rare => rare ?? 0,
        ItemSortType.HaveNum => count,
        _ => 0,
    };
}
