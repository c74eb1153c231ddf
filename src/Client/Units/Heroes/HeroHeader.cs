using Assets.Modules.Battle;
using GameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>Who a hero is, at a glance: its portrait, stars, level, way of fighting and power.</summary>
public sealed class HeroHeader : GameComponent
{
    private const uint PhysicalString = 2712;
    private const uint MagicString = 2711;
    private const float FadeTime = 0.25f;

    [Wired] public CommonHeroPicSet HeroPicSet = null!;
    [Wired] private Text Name = null!;
    [Wired] private Image Rarity = null!;
    [Wired] private Image Element = null!;
    [Wired] private Image Exceed = null!;
    [Wired] private Image AtkIcon = null!;
    [Wired] private Text AtkTittle = null!;
    [Wired] private Text Power = null!;
    [Wired] private DigitImages LevelNumbers = null!;

    private uint _portrait;

    public void SetData(BHero hero)
    {
        if (hero.xmlHero is not { } row)
            return;
        // The face keeps its mood while only numbers change.
        if (_portrait != row.Id)
            HeroPicSet.SetPic(row, ready: FadeIn, from: CommonHeroPicSet.FromType.HeroInfoPage);
        _portrait = row.Id;
        Name.Content = row.Name;
        Rarity.Load(ItemExtensions.FrameFolder + row.RarePicName(hero.nStar));
        Element.Load(ItemExtensions.FrameFolder + row.ElementPicName());
        Exceed.Load(ItemExtensions.FrameFolder + hero.ExceedName());
        var isPhysical = hero.DmgType == DamageType.Physic;
        AtkIcon.Load(ItemExtensions.FrameFolder + (isPhysical ? "attribute_Type1" : "attribute_Type3"));
        AtkTittle.Content = Settings.GetString(isPhysical ? PhysicalString : MagicString);
        LevelNumbers.Show(hero.Level);
        Power.Content = hero.HeroPower(Settings).ToString("N0");
    }

    private void FadeIn()
    {
        HeroPicSet.Object.GetOrAdd<CanvasGroup>().Alpha = 0;
        TweenAlpha.Begin(HeroPicSet.Object, FadeTime, 1);
    }
}
