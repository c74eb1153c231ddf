using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Units;

namespace ItemSpace;

// A hero as a prize: in the frame of its rarity, with its element, and with all its details for who holds the cell.
public sealed partial class ItemObj
{
    [Wired] private Image? Rank;
    [Wired] private Image? Element;

    /// <summary>The hero as it would join the player; none outside the hero mode.</summary>
    public BHero? BHero { get; private set; }

    public void SetHeroHeadData(uint id)
    {
        if (Settings.Heros.Find(id) is not { } hero)
            return;
        BHero = hero.GetAsJoining(Settings);
        Rank?.Load(ItemExtensions.FrameFolder + hero.RareBlockName());
        Element?.Load(ItemExtensions.FrameFolder + hero.ElementPicName());
    }

    private void LeaveHeroMode()
    {
        BHero = null;
        Rank?.Load(null);
        Element?.Load(null);
    }
}
