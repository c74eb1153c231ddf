using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Vyr.Ui;

/// <remarks>Colours and pictures of elements and kinds of damage.</remarks>
public static partial class GUIExtensions
{
    public static string ElementPicName(HeroElement element) => element switch
    {
        HeroElement.Earth => "attribute_earth",
        HeroElement.Water => "attribute_water",
        HeroElement.Fire => "attribute_fire",
        HeroElement.Air => "attribute_wind",
        HeroElement.Light => "attribute_light",
        HeroElement.Dark => "attribute_dark",
        _ => "attribute_none",
    };

    public static string ElementPicName(MonsterElement element) => ElementPicName((HeroElement)element);

    public static string TypeAttrPicName(DamageType damageType) => damageType == DamageType.Magic ? "attribute_Type7" : "attribute_Type5";

    /// <summary>Writes a value in the colour of a skill's element, which may be that of the unit.</summary>
    public static void SetElementColor(this Text text, string value, SkillElement element, BHero hero) =>
        text.SetElementColor(value, element == SkillElement.FollowAttacker ? hero.Element : (HeroElement)element);

    public static void SetElementColor(this Text text, string value, HeroElement element) =>
        text.Content = ElementColorCode(element) is { } color ? $"<color={color}>{value}</color>" : value;

    private static string? ElementColorCode(HeroElement element) => element switch
    {
        HeroElement.Earth => BaseValue.EarthColorCode,
        HeroElement.Water => BaseValue.WaterColorCode,
        HeroElement.Fire => BaseValue.FireColorCode,
        HeroElement.Air => BaseValue.AirColorCode,
        HeroElement.Light => BaseValue.LightColorCode,
        HeroElement.Dark => BaseValue.DarkColorCode,
        _ => null,
    };
}
