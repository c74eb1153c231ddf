using GameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace HeroSpace;

/// <summary>Asks before something is paid for, and shows what is left afterwards. Only who can pay can agree.</summary>
public sealed class CostAlert : GameComponent
{
    private const string Layout = "GUI/Hero/CostAlert";

    [Wired] private Text Title = null!;
    [Wired] private Text Content = null!;
    [Wired] private CellGroup Costs = null!;
    [Wired] private Button OKBtn = null!;
    [Wired] private Button CancelBtn = null!;
    [Wired] private Button BlockBtn = null!;
    [Wired(".")] private PopupFade Fade = null!;

    public static void Create(uint title, uint content, IReadOnlyList<Cost> costs, bool isEnough, Action okAction)
    {
        var settings = Settings;
        var alert = Layouts.Open<CostAlert>(Layout, MainScreen.Instance?.StatusAreaWnd);
        alert.Title.Content = settings.GetString(title);
        alert.Content.Content = settings.GetString(content);
        alert.Costs.Show<CostRow, Cost>(costs, (row, cost) => row.SetData(cost));
        alert.OKBtn.Object.Active = isEnough;
        alert.OKBtn.Clicked = () => alert.Fade.Close(okAction);
    }

    protected override void OnCreated() => BlockBtn.Clicked = CancelBtn.Clicked = () => Fade.Close();
}
