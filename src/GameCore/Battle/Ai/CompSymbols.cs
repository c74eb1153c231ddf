/*
 * Turns comparison texts into CompSymbol values and applies them to comparable values. Is and
 * WhereReorder both go through GetTest, which looks at the sign of CompareTo, so they accept the
 * same symbols and throw for None.
 */
namespace GameCore.BattleGameCore;

public static class CompSymbols
{
    public static bool TryParse(string? text, out CompSymbol symbol)
    {
        symbol = text switch
        {
            ">" => CompSymbol.G,
            ">=" => CompSymbol.GE,
            "=" => CompSymbol.E,
            "<=" => CompSymbol.LE,
            "<" => CompSymbol.L,
            _ => CompSymbol.None,
        };
        return symbol != CompSymbol.None;
    }

    public static bool Is<T>(T a, CompSymbol symbol, T b)
        where T : IComparable<T> => GetTest(symbol)(a.CompareTo(b));

    /// <summary>The items whose values compare as the symbol says. Where equal values pass too, they come last.</summary>
    public static IEnumerable<T> WhereReorder<T, TValue>(
        this IEnumerable<T> items, Func<T, TValue> getValue, CompSymbol symbol, Func<T, TValue> getThreshold)
        where TValue : IComparable<TValue>
    {
        // Fetched outside the lazy query, so an unknown symbol throws at the call itself, while
        // the items are read only on enumeration.
        var test = GetTest(symbol);
        var kept = items.Select(item => (Item: item, Order: getValue(item).CompareTo(getThreshold(item)))).Where(pair => test(pair.Order));
        // Equal values have order 0, so for GE the orders 0, 1, 1 become 1, 1, 0, and for LE 0, -1
        // become -1, 0. The sort is stable, so ties keep their sequence. Types whose CompareTo
        // returns more than -1, 0 and 1 are also sorted by that size.
        return (symbol switch
        {
            CompSymbol.GE => kept.OrderByDescending(pair => pair.Order),
            CompSymbol.LE => kept.OrderBy(pair => pair.Order),
            _ => kept,
        }).Select(pair => pair.Item);
    }

    private static Func<int, bool> GetTest(CompSymbol symbol) => symbol switch
    {
        CompSymbol.G => order => order > 0,
        CompSymbol.GE => order => order >= 0,
        CompSymbol.E => order => order == 0,
        CompSymbol.LE => order => order <= 0,
        CompSymbol.L => order => order < 0,
        _ => throw new InvalidCastException($"Unknow CompSymbol: {symbol}"),
    };
}
