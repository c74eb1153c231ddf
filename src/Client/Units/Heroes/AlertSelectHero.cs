using Assets.Modules.Battle;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>Lets the player pick one of the own heroes. It goes with the choice, or by the status bar's way back.</summary>
[Window("GUI/Hero/AlertSelectHero")]
public sealed class AlertSelectHero : MapWindow
{
    [Wired] private SelectHeroPage SelectHeroPage = null!;
    [Wired] private Template BackendAnimPrefab = null!;

    private BackendAnim? _backdrop;

    /// <summary>Lists only the heroes who can be picked, with their keepsakes.</summary>
    public bool IsGuildRequestMode { get; set; }

    public Action? OnClickReturn { get; set; }

    public Action<BHero>? OnClickHeroListObj { get; set; }

    /// <summary>What the bar says beside the way back.</summary>
    public string ReturnBtnText
    {
        get;
        set
        {
            field = value;
            TakeBar();
        }
    } = "";

    protected override string BarTitle => ReturnBtnText;

    public void UpdatePage(IReadOnlyCollection<Guid>? excludeHeroIds = null) => SelectHeroPage.Offer(excludeHeroIds ?? [], IsGuildRequestMode);

    /// <summary>Opens a magic circle behind the list, which dims whatever the picker stands before.</summary>
    public void SetBackendAnim()
    {
        _backdrop ??= BackendAnimPrefab.Copy<BackendAnim>(Object);
        _backdrop.Object.SetFirstSibling();
        _backdrop.PlayAnim(true);
    }

    public override void Close()
    {
        _backdrop?.PlayAnim(false);
        SelectHeroPage.Leave(() =>
        {
            OnClickReturn?.Invoke();
            base.Close();
        });
    }

    protected override void OnCreated() => SelectHeroPage.OnClickHeroListObj = hero =>
    {
        OnClickHeroListObj?.Invoke(hero);
        Object.Destroy();
    };
}
