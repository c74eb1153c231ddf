using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>A bust that stands free, or a head in a frame.</summary>
public sealed class UnitPortrait : Component
{
    [Wired] private Image HeroPicBig = null!;
    [Wired] private SceneObject HeroSmallObj = null!;
    [Wired] private Image HeroPicSmall = null!;

    /// <param name="isFramed">Even a bust is shown small.</param>
    public void Show(BHero unit, bool isFramed = false)
    {
        HeroSmallObj.Active = isFramed || !unit.HasBust();
        HeroPicBig.Show(null);
        HeroPicSmall.Show(null);
        (HeroSmallObj.Active ? HeroPicSmall : HeroPicBig).Load(unit.PortraitPath());
    }
}
