using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Units;

namespace HeroSpace;

/// <summary>A moment alone with a hero, who answers every click.</summary>
public sealed class HeroInteractivePage : GameComponent
{
    [Wired] private HeroSpineObj Figure = null!;

    public Action? OnClickReturn { get; set; }

    public void Show(BHero hero)
    {
        Object.Active = true;
        Figure.SetData(hero.uHeroID);
        TopStatusBar.Instance.OrNone()?.SetReturnAction(() => OnClickReturn?.Invoke());
    }
}
