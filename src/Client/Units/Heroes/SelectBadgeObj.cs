/*
 * Wraps an item cell as one place of the badge list, either empty or holding a badge with its
 * click action and its mark for not suiting the hero.
 */
using Assets.Modules.Battle;
using GameCore.BadgesGameCore;
using ItemSpace;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>A badge to choose, marked if it doesn't suit the hero's way of fighting.</summary>
public sealed class SelectBadgeObj : GameComponent
{
    [Wired(".")] private ItemObj Cell = null!;
    [Wired] private SceneObject CantText = null!;

    public void Empty()
    {
        Cell.Empty();
        Cell.SetUnload();
        CantText.Active = false;
    }

    public void SetData(BadgeData badge, BHero hero, bool isSelected, Action clicked)
    {
        // Cleared first because the list reuses cells, and the previous badge's state shouldn't
        // show through.
        Cell.Empty();
        Cell.SetData(badge);
        Cell.ResetChoice(isSelected);
        Cell.m_ClickAction = _ => clicked();
        CantText.Active = !SortExtensions.CanEquip(badge, Settings, hero.DmgType);
    }
}
