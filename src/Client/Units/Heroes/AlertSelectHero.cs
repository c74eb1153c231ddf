using Assets.Modules.Battle;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>Lets the player pick one of the own heroes. It goes with the choice, or by the status bar's way back.</summary>
[Window("GUI/Hero/AlertSelectHero")]
public sealed class AlertSelectHero : MapWindow
{
    [Wired] private SelectHeroPage SelectHeroPage = null!;

    private string _returnText = "";

    public Action? OnClickReturn { get; set; }

    public Action<BHero>? OnClickHeroListObj { get; set; }

    protected override string BarTitle => _returnText;

    /// <param name="text">What the bar says beside the way back.</param>
    public void SetReturn(string text)
    {
        _returnText = text;
        TakeBar();
    }

    public void UpdatePage(IReadOnlyCollection<Guid>? excludeHeroIds = null) => SelectHeroPage.OfferOwned(excludeHeroIds ?? []);

    public override void Close()
    {
        OnClickReturn?.Invoke();
        base.Close();
    }

    protected override void OnCreated() => SelectHeroPage.OnClickHeroListObj = hero =>
    {
        OnClickHeroListObj?.Invoke(hero);
        Object.Destroy();
    };
}
