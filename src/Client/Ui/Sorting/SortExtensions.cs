namespace Vyr.Ui;

/// <summary>
/// The one order of each kind of list, wherever it is shown. All work on the caller's list and leave equal entries as they stood.
/// </summary>
public static partial class SortExtensions
{
    public static IReadOnlyList<EditPartySort> EditPartySorts { get; } = Enum.GetValues<EditPartySort>();

    public static IReadOnlyList<BadgeSortType> BadgeSortTypes { get; } = Enum.GetValues<BadgeSortType>();

    public static IReadOnlyList<ItemSortType> ItemSortTypes { get; } = Enum.GetValues<ItemSortType>();

    private static IOrderedEnumerable<T> OrderBy<T, TKey>(this IEnumerable<T> items, Func<T, TKey> key, bool ascending) =>
        ascending ? items.OrderBy(key) : items.OrderByDescending(key);

    private static IOrderedEnumerable<T> ThenBy<T, TKey>(this IOrderedEnumerable<T> items, Func<T, TKey> key, bool ascending) =>
        ascending ? items.ThenBy(key) : items.ThenByDescending(key);

    /// <summary>Takes the entries before it lets the list go, since they mostly come from the list itself.</summary>
    private static void ReplaceBy<T>(this List<T> list, IEnumerable<T> entries)
    {
        T[] taken = [.. entries];
        list.Clear();
        list.AddRange(taken);
    }

    public enum EditPartySort : byte
    {
        ID = 0,
        Power = 1,
        Attr = 2,
        PvpBonus = 3,
    }

    public enum PowerUpDown : byte
    {
        PowerUp = 0,
        PowerDown = 1,
    }

    public enum HeroSortType : byte
    {
        Rare = 0,
        Level = 1,
        Exceed = 2,
        Element = 3,
    }

    public enum BadgeSortType : byte
    {
        Rare = 0,
        Level = 1,
    }

    public enum ItemSortType : byte
    {
        Rare = 0,
        HaveNum = 1,
    }

    public enum MonsterFusionSortType : byte
    {
        Name = 0,
        Rarity = 1,
    }
}
