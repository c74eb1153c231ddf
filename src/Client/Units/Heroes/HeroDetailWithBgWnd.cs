using Assets.Modules.Battle;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>A hero's details before a background of their own, for places that have nothing to show behind them.</summary>
[Window("GUI/Hero/HeroDetailWithBgWnd")]
public sealed class HeroDetailWithBgWnd : Window
{
    [Wired] private HeroDetailWnd HeroDetailWnd = null!;

    public static void Create(BHero hero, bool drawCard = false) => WindowHost.Open<HeroDetailWithBgWnd>()?.SetData(hero, drawCard);

    public void SetData(BHero? hero, bool drawCard)
    {
        HeroDetailWnd.OnClickBackBtn += Object.Destroy;
        HeroDetailWnd.SetData(hero, drawCard);
        if (!HeroDetailWnd.Alive())
            Object.Destroy();
    }
}
