/*
 * Turns the data of a skill into what a window can show: the path of its icon, the picture of its
 * area, its element, the word for its kind and its cost. The methods keep no state and don't call
 * one another. SkillInfoObj puts their results together on screen.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;

namespace Vyr.Units;

/// <summary>How windows show a skill.</summary>
public static partial class SkillExtensions
{
    public static string IconPath(this SkillSetting skill) => $"Assets/Bundles/IconSkill/{skill.Icon}.png";

    /// <summary>The little picture of the cells that the skill reaches.</summary>
    public static string AreaPicName(this SkillSetting skill)
    {
        // Whatever is not aimed at enemies gets the variant of the picture that ends in "h".
        var friendly = skill.aTarget != SkillEffectTarget.Enemy ? "h" : "";
        var (distance, range) = (skill.CastDistance, skill.SpreadRange);
        // The order of the arms matters, as the later ones catch what is left. A square of range 1
        // gives "34" around the user and "06" at a distance; a diamond gives "31" and "03". For
        // other shapes, distance 3 without a range gives "12". Null stands for a single cell, ""
        // for no picture.
        var picture = (skill.SpreadShape, distance, range) switch
        {
            (> SpreadShape.FillMap, _, _) => "",
            (SpreadShape.FillMap, _, _) => "07",
            (SpreadShape.Square, 0, > 0) => $"3{range + 3}",
            (SpreadShape.Square, _, > 0) => $"0{range + 5}",
            (SpreadShape.Diamond, 0, > 0) => $"3{range}",
            (SpreadShape.Diamond, _, > 0) => $"0{range + 2}",
            (SpreadShape.Square or SpreadShape.Diamond, _, _) => null,
            (_, 1, 0) => null,
            (_, _, 0) => $"1{distance - 1}",
            _ => $"2{distance}",
        };
        // A single cell becomes "01" for a cure, without the "h", and "02" otherwise.
        return picture switch
        {
            "" => "",
            null when skill.IsCure => "IconSkillMap01",
            _ => $"IconSkillMap{picture ?? "02"}{friendly}",
        };
    }

    /// <summary>
    /// The cast relies on both enums giving the elements from Earth to Dark the same numbers.
    /// </summary>
    public static HeroElement GetShowElement(this SkillSetting skill, HeroElement heroElement) => skill.Element switch
    {
        SkillElement.FollowAttacker => heroElement,
        >= SkillElement.Earth and <= SkillElement.Dark => (HeroElement)skill.Element,
        _ => HeroElement.None,
    };

    /// <summary>
    /// A kind without a word gives an empty string, which callers can write as it is.
    /// </summary>
    public static string GetBSKTypeWord(this BSKType kind, GameSettingContext settings) => kind switch
    {
        BSKType.AtkSkill => settings.GetString(1521),
        BSKType.HeroSKill => settings.GetString(1507),
        BSKType.SPSKill => settings.GetString(1617),
        BSKType.TalentSKill => settings.GetString(1558),
        BSKType.TacticsSkill => settings.GetString(1522),
        BSKType.BadgeSkill1 or BSKType.BadgeSkill2 or BSKType.BadgePassiveSkill => settings.GetString(1564),
        _ => "",
    };

    /// <summary>Tactics are paid from a gauge of thousands that players see in few steps.</summary>
    public static int ShowCost(this SkillSetting skill, BSKType kind) =>
        kind == BSKType.TacticsSkill ? (int)Math.Ceiling(skill.Cost * 7m / 10000) : skill.Cost;
}
