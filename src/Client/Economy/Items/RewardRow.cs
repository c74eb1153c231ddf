using Vyr.Engine;

namespace ItemSpace;

/// <summary>A row of things that were won; they spring up one after the other.</summary>
public sealed class RewardRow : Component
{
    private const float Pause = 0.07f;

    [Wired(".")] private CellGroup Cells = null!;

    /// <param name="before">How many spring up ahead of this row.</param>
    public void SetData<T>(IEnumerable<T> rewards, int before, Action<ItemObj, T> show) =>
        Cells.Show<ItemObj, (int Place, T Reward)>([.. rewards.Index()], (cell, entry) =>
        {
            cell.Empty();
            show(cell, entry.Reward);
            if (cell.Object.GetAbove<TweenScale>() is not { Enabled: true } spring)
                return;
            spring.delay = (before + entry.Place + 1) * Pause;
            spring.ResetToBeginning();
        });
}
