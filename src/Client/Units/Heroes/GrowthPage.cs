/*
 * Base of a hero's tabs: it keeps the hero, slides the page in and colours stocks and prices.
 * SetData stores Hero before it calls UpdatePage, so a page may read either the property or the
 * argument there. Open does the same, then starts the animation and calls OnOpened last. Hero is
 * null until the first SetData.
 */
using Assets.Modules.Battle;
using Assets.Modules.Coins;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>One of a hero's tabs: a way to grow.</summary>
public abstract class GrowthPage : Component
{
    private const float SlideTime = 0.2f;
    private const float SlideWay = 60;

    protected const string DetailIcons = "GUI_Common/HeroDetailIcon/";

    internal static readonly Color Enough = Color.Parse("#33263A");
    internal static readonly Color Short = Color.Parse("#CF4238");

    protected GameSettingContext Settings { get; } = GData.Instance.GetRequiredService<GameSettingContext>();

    protected CoinManager CoinManager { get; } = GData.Instance.GetRequiredService<CoinManager>();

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
        Object.GetOrAdd<CanvasGroup>().Alpha = 0;
        TweenAlpha.Begin(Object, SlideTime, 1);
        // Begin is given the end, the origin; the start is then set to 60 to the right, wherever
        // the page stood before.
        var slide = TweenPosition.Begin(Object, SlideTime, default);
        (slide.from, slide.method) = (new(SlideWay, 0, 0), UITweener.Method.EaseOut);
        OnOpened();
    }

    protected abstract void UpdatePage(BHero hero);

    protected virtual void OnOpened()
    {
    }

    /// <summary>Shows what is there of what is needed, in red when it does not suffice.</summary>
    protected static void ShowStock(Text text, long have, long need)
    {
        // Only the text is capped: 1200 of 1500 reads "999+" but is still red, as the colour
        // compares the real numbers.
        text.Content = have > 999 ? "999+" : have.ToString();
        text.Color = have < need ? Short : Enough;
    }

    protected void ShowPrice(Text text, long price)
    {
        text.Content = price.ToString("N0");
        text.Color = CoinManager.Money < price ? Short : Enough;
    }
}
