using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.MonstersGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Vyr.Ui;

// How elements and kinds of damage look in texts and pictures.
public static partial class GUIExtensions
{
    /// <summary>Writes a value in the colour of an element; without one, in the text's own.</summary>
    /// <remarks>The elements' bright colours need a dark ground. A text in dark ink stands on paper, and gets their inks.</remarks>
    public static void SetElementColor(this Text text, string value, HeroElement element) =>
        text.Content = (IsDark(text.Color) ? InkCodeOf(element) : ColorCodeOf(element)) is { } code ? $"<color={code}>{value}</color>" : value;

    /// <summary>The same for a skill, whose element may be that of its user.</summary>
    public static void SetElementColor(this Text text, string value, SkillElement element, BHero hero) =>
        text.SetElementColor(value, element == SkillElement.FollowAttacker ? hero.Element : (HeroElement)element);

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

    private static bool IsDark(Color color) => (color.R + color.G + color.B) / 3 < 0.5f;

    private static string? InkCodeOf(HeroElement element) => element switch
    {
        HeroElement.Earth => "#85501A",
        HeroElement.Water => "#1B5FA8",
        HeroElement.Fire => "#B52E14",
        HeroElement.Air => "#1C6E45",
        HeroElement.Light => "#8A6400",
        HeroElement.Dark => "#5E359E",
        _ => null,
    };

    private static string? ColorCodeOf(HeroElement element) => element switch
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
