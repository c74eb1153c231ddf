using Vyr.Engine;

namespace HeroSpace;

/// <summary>One thing that is paid with: how much there is, and how much is left.</summary>
/// <param name="Icon">The name of its picture.</param>
public readonly record struct Cost(string Icon, long Before, long Price)
{
    public const string MoneyIcon = "IconItem/coin";
    public const string SoulIcon = "IconItem/soul";

    public long After => Math.Max(Before - Price, 0);
}

public sealed class CostRow : Component
{
    [Wired] private Image Icon = null!;
    [Wired] private Text Before = null!;
    [Wired] private Text After = null!;

    public void SetData(Cost cost)
    {
        Icon.Load(cost.Icon);
        Before.Content = cost.Before.ToString("N0");
        After.Content = cost.After.ToString("N0");
        After.Color = cost.Before < cost.Price ? CostArea.Short : CostArea.Enough;
    }
}
