using Assets.Modules.Battle;
using HeroSpace;

namespace MonsterSpace;

// PENDING(growth): the page has a card of 656 × 516. It opens its own selections, and gets the monster anew after every answer.
public sealed class GenePage : GrowthPage
{
    protected override void UpdatePage(BHero hero)
    {
    }
}
