/*
 * Shows a hero's card as a button; SetData replaces both card and click action, so a cell can be
 * refilled.
 */
using GameCore.HerosGameCore;
using Vyr.Engine;

namespace DrawCardSpace;

/// <summary>One hero to choose from.</summary>
public sealed class HeroIconObj : Component
{
    [Wired(".")] private Button Button = null!;
    [Wired] private SummonCard Card = null!;

    public void SetData(HeroSetting hero, Action clicked)
    {
        Card.Show(hero);
        Button.Clicked = clicked;
    }
}
