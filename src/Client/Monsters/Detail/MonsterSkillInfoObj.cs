/*
 * Adds to a SkillInfoObj the marks that tell where its skill comes from. The overloads for
 * equipment and badges meet in ShowWorn, which sets icon, ground, label and comment; the one for
 * the monster's own skills picks ground and label by kind.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HeroEquipsGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A <see cref="SkillInfoObj"/> whose picture, label and ground say where the skill comes from.</summary>
public sealed class MonsterSkillInfoObj : GameComponent
{
    private const uint SkillString = 1507;
    private const uint TalentString = 1598;
    private const uint EquipString = 1615;
    private const uint BadgePassiveString = 1616;
    private const uint SpecialString = 1617;
    private const uint BadgeActiveString = 1621;

    [Wired(".")] private SkillInfoObj Info = null!;
    [Wired] private Image Ground = null!;
    [Wired] private Image SkillIcon = null!;
    [Wired] private Text SkillTypeVal = null!;
    [Wired] private Text Comment = null!;

    public void SetData(BHero hero, BSkill skill, HeroEquipSetting equip) => ShowWorn(hero, skill, equip.IconPath(), EquipString);

    /// <summary>
    /// A skill without xmlData gets the passive label, since null does not equal ACTIVE.
    /// </summary>
    public void SetData(BHero hero, BSkill skill, BadgeSetting badge) =>
        ShowWorn(hero, skill, $"IconBadge/{badge.PicName}", skill.xmlData?.Skilltype == SkillType.ACTIVE ? BadgeActiveString : BadgePassiveString);

    /// <param name="index">The number of an ordinary skill.</param>
    public void SetData(BHero hero, BSKType kind, BSkill skill, int index)
    {
        Info.SetData(skill.xmlData, kind, hero.Element, hero.DmgType, null);
        // White is written out for the other kinds, so a reused cell loses an earlier colour.
        Ground.Color = kind == BSKType.SPSKill ? StyleSheet.Current.ColorOf("cream") : Color.White;
        // The index counts only for HeroSKill, where 2 gives the skill text followed directly by
        // "2". AtkSkill falls to the default and has no label.
        SkillTypeVal.Content = kind switch
        {
            BSKType.SPSKill => Settings.GetString(SpecialString),
            BSKType.TalentSKill => Settings.GetString(TalentString),
            BSKType.HeroSKill => $"{Settings.GetString(SkillString)}{index}",
            _ => "",
        };
    }

    private void ShowWorn(BHero hero, BSkill skill, string icon, uint label)
    {
        // Filled first, so that whatever it writes, the icon, ground, label and comment set below
        // are the ones that stand.
        Info.SetData(hero, skill, null);
        Ground.Color = new Color(0.85f, 0.95f, 1);
        SkillIcon.Load(icon);
        SkillTypeVal.Content = Settings.GetString(label);
        // A skill without xmlData gets an empty comment, which also clears the text of an earlier
        // skill.
        Comment.Content = skill.xmlData?.SkillDesc(hero.DmgType, Settings, isSpSkill: false, isEquipSkill: true) ?? "";
    }
}
