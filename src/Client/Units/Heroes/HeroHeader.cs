using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>Who a hero is, at a glance: its portrait, stars, level, way of fighting and power.</summary>
public sealed class HeroHeader : UnitHeader
{
    private const float FadeTime = 0.25f;

    [Wired] public CommonHeroPicSet HeroPicSet = null!;

    private uint _portrait;

    public void SetData(BHero hero)
    {
        if (hero.xmlHero is not { } row)
            return;
        // The face keeps its mood while only numbers change.
        if (_portrait != row.Id)
            HeroPicSet.SetPic(row, ready: FadeIn, from: CommonHeroPicSet.FromType.HeroInfoPage);
        _portrait = row.Id;
        ShowFacts(hero, row.Name, row.RarePicName(hero.nStar), row.ElementPicName());
    }

    private void FadeIn()
    {
        HeroPicSet.Object.GetOrAdd<CanvasGroup>().Alpha = 0;
        TweenAlpha.Begin(HeroPicSet.Object, FadeTime, 1);
    }
}
