/*
 * Opens a popup with a title, a text and one row per cost, and passes the caller's action to Close
 * when the player agrees. The caller decides through isEnough whether the button to agree is there
 * at all; the costs are not checked against it here. CancelBtn closes without the action.
 */
using GameCore;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>Asks before something is paid for, and shows what is left afterwards. Only who can pay can agree.</summary>
[Window("GUI/Hero/CostAlert")]
public sealed class CostAlert : Popup
{
    [Wired] private Text Title = null!;
    [Wired] private Text Content = null!;
    [Wired] private CellGroup Costs = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;

    public static void Create(uint title, uint content, IReadOnlyList<Cost> costs, bool isEnough, Action okAction)
    {
        if (WindowHost.Open<CostAlert>() is not { } alert)
            return;
        alert.Title.Content = Settings.GetString(title);
        alert.Content.Content = Settings.GetString(content);
        alert.Costs.Show<CostRow, Cost>(costs, (row, cost) => row.SetData(cost));
        alert.OKBtn.Object.Active = isEnough;
        alert.OKBtn.Clicked = () => alert.Close(okAction);
    }

    protected override void OnCreated() => CancelBtn.Clicked = Close;
}
