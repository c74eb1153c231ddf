namespace Vyr.Economy;

/// <summary>One thing that is paid with: how much there is, and how much is left.</summary>
/// <param name="Icon">The name of its picture.</param>
public readonly record struct Cost(string Name, string Icon, long Before, long Price)
{
    public const string MoneyIcon = "IconItem/coin";
    public const string SoulIcon = "IconItem/soul";

    public long After => Math.Max(Before - Price, 0);
}
