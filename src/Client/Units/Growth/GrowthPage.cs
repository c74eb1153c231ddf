using Assets.Modules.Battle;
using Assets.Modules.Coins;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>One of a hero's or monster's tabs: a way to grow.</summary>
public abstract class GrowthPage : GameComponent
{
    private const float SlideTime = 0.2f;
    private const float SlideWay = 60;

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
        SlideIn(Object);
        OnOpened();
    }

    /// <param name="part">Fills its parent.</param>
    protected static void SlideIn(SceneObject part)
    {
        part.GetOrAdd<CanvasGroup>().Alpha = 0;
        TweenAlpha.Begin(part, SlideTime, 1);
        var slide = TweenPosition.Begin(part, SlideTime, default);
        (slide.from, slide.method) = (new(SlideWay, 0, 0), UITweener.Method.EaseOut);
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
