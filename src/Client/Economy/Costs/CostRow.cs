/*
 * Fills one row of a cost list from a Cost; a price of 0 shows the name alone.
 */
using Vyr.Engine;

namespace Vyr.Economy;

/// <summary>Shows one thing that is paid with.</summary>
public sealed class CostRow : Component
{
    [Wired] private Image Icon = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Before = null!;
    [Wired] private Text After = null!;

    public void SetData(Cost cost)
    {
        Icon.Load(cost.Icon);
        Name.Content = cost.Price > 0 ? $"{cost.Price:N0} × {cost.Name}" : cost.Name;
        Before.Content = cost.Before.ToString("N0");
        After.Content = cost.After.ToString("N0");
        // Before is compared with Price because After stops at 0 and can't tell just enough from
        // too little.
        After.Color = CostView.ColorOf(cost.Before >= cost.Price);
    }
}
