using Assets.Modules.Battle;
using Assets.Modules.Coins;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>One of a hero's or monster's tabs: a way to grow.</summary>
public abstract class GrowthPage : GameComponent
{
    protected CoinManager CoinManager { get; } = Service<CoinManager>();

    protected BHero? Hero { get; private set; }

    public void SetData(BHero hero)
    {
        Hero = hero;
        UpdatePage(hero);
    }

    /// <summary>Shows the page, which slides in from the right.</summary>
    public void Open(BHero hero)
    {
        Object.Active = true;
        SetData(hero);
        PanelSlide.Of(Object).In();
        OnOpened();
    }

    protected void Refresh()
    {
        if (Hero != null)
            UpdatePage(Hero);
    }

    protected abstract void UpdatePage(BHero hero);

    protected virtual void OnOpened()
    {
    }
}
