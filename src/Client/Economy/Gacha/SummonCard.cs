/*
 * Fills a hero's card and grades its light by rarity: every light takes the rarity's colour, and
 * the rarer heroes get extra parts switched on.
 */
using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>A hero's card in the light of their rarity, with their name and element.</summary>
public sealed class SummonCard : Component
{
    [Wired] private Atlas IconAtlas = null!;
    [Wired] private Image Picture = null!;
    [Wired] private Image Rarity = null!;
    [Wired] private Image Element = null!;
    [Wired] private Text HeroName = null!;
    [Wired] private Image[] Shine = null!;
    [Wired] private SceneObject Sparks = null!;

    public void Show(HeroSetting hero)
    {
        Picture.Load(hero.CardPath());
        Rarity.SetImage(IconAtlas[hero.RarePicName()], isResize: false);
        Element.SetImage(IconAtlas[hero.ElementPicName()], isResize: false);
        HeroName.Content = hero.Name;
        foreach (var light in Shine)
            light.Color = SummonStage.ColorOf(hero.Rare);
        // Set both ways on each call, so a reused card keeps nothing of the last hero. R shows
        // neither extra, SR the first light, SSR the sparks too.
        Shine[0].Object.Active = hero.Rare >= HeroRare.SR;
        Sparks.Active = hero.Rare >= HeroRare.SSR;
    }
}
