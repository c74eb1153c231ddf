using Assets.Modules.Battle;
using GameCore;
using ItemSpace;
using Vyr.Engine;
using Vyr.Units;

namespace HeroSpace;

/// <summary>Base of what says at a glance who a hero or monster is: its name, stars, level, way of fighting and power.</summary>
public abstract class UnitHeader : GameComponent
{
    private const uint PhysicalString = 2712;
    private const uint MagicString = 2711;
    private const uint AttackString = 328;

    [Wired] private Text Name = null!;
    [Wired] private Image Rarity = null!;
    [Wired] private Image Element = null!;
    [Wired] private Image Exceed = null!;
    [Wired] private Image AtkIcon = null!;
    [Wired] private Text AtkTittle = null!;
    [Wired] private Text Power = null!;
    [Wired] private DigitImages LevelNumbers = null!;

    /// <summary>Says how somebody fights, with a sign and a word.</summary>
    public static void ShowDamageType(DamageType type, Image icon, Text word)
    {
        icon.Load(ItemExtensions.FrameFolder + (type == DamageType.Physic ? "attribute_Type1" : "attribute_Type3"));
        word.Content = Settings.GetString(type switch { DamageType.Physic => PhysicalString, DamageType.Magic => MagicString, _ => AttackString });
    }

    protected void ShowFacts(BHero unit, string name, string rarityPic, string elementPic)
    {
        Name.Content = name;
        Rarity.Load(ItemExtensions.FrameFolder + rarityPic);
        Element.Load(ItemExtensions.FrameFolder + elementPic);
        Exceed.Load(ItemExtensions.FrameFolder + unit.ExceedName());
        ShowDamageType(unit.DmgType, AtkIcon, AtkTittle);
        LevelNumbers.Show(unit.Level);
        Power.Content = unit.HeroPower(Settings).ToString("N0");
    }
}
