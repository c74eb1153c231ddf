/*
 * Binds a hero's head and a click action to one cell; the action is assigned, so a repeated
 * SetData replaces it.
 */
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>One hero to choose from.</summary>
public sealed class PickUpHeroObj : Component
{
    [Wired(".")] private Button Button = null!;
    [Wired] private HeroHead Head = null!;

    public void SetData(HeroSetting hero, Action clicked)
    {
        Head.Show(hero);
        Button.Clicked = clicked;
    }
}
