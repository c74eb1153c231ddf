/*
 * Gives every hero five stars and opens the Exceed page for hero 10005. SoulCoinSample builds on
 * that, creates the soul coin alert and clicks the first item in it.
 */
using Assets.Modules.Heros;
using HeroSpace;
using Norv.Services;
using Vyr.Hub;

namespace Vyr.Tools.Preview;

/// <summary>The stars of a hero who has them all.</summary>
internal class HeroAllStarsSample : HeroWndSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        // The stars are set before the page opens, so that it is built with them.
        foreach (var hero in GData.Instance.GetRequiredService<HeroManager>().GetAll())
            hero.Star = 5;
        HeroWnd.Open(HeroFunctionPage.PageType.Exceed, 10005);
    }
}

internal sealed class SoulCoinSample : HeroAllStarsSample
{
    protected override void Go(MainScreen screen)
    {
        base.Go(screen);
        AlertGetSoulCoin.Create();
        AlertGetSoulCoin.Instance!.Object.GetBelow<ItemSpace.ItemObj>()!.Get<Vyr.Engine.Button>()!.Click();
    }
}
