using GameCore.HerosGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>A hero's head in the frame of their rarity, with their element.</summary>
public sealed class HeroHead : Component
{
    [Wired] private Atlas IconAtlas = null!;
    [Wired] private Image Head = null!;
    [Wired] private Image Rank = null!;
    [Wired] private Image Element = null!;

    public void Show(HeroSetting hero)
    {
        Head.Load(hero.IconPath());
        Rank.SetImage(IconAtlas[HeroOtherExtensions.GetIconRankName((int)hero.Rare)], isResize: false);
        Element.SetImage(IconAtlas[hero.ElementPicName()], isResize: false);
    }
}
