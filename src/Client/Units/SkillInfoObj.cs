/*
 * Fills a panel with the name, icon, text, cost and range of a skill. The overload for a hero
 * unpacks its data and passes it to the one for settings, which writes the general parts and
 * leaves cooldown, cost and range to ShowUse. SetLearned runs the same path and then overwrites
 * what differs for a skill that monsters learn. The words and picture names come from
 * SkillExtensions.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using ItemSpace;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>Describes a skill, wherever the game does. Layouts leave out what they have no room for.</summary>
public sealed class SkillInfoObj : GameComponent
{
    private const string DetailIcons = "GUI_Common/HeroDetailIcon/";
    private const string Ranges = "GUI_Common/IconSkillMap/";

    /// <summary>The order in which a unit's skills are listed.</summary>
    public static readonly BSKType[] Kinds =
    [
        BSKType.AtkSkill, BSKType.TacticsSkill, BSKType.SPSKill, BSKType.HeroSKill, BSKType.TalentSKill,
        BSKType.BadgeSkill1, BSKType.BadgeSkill2, BSKType.BadgePassiveSkill,
    ];

    /// <summary>
    /// These parts are nullable because a layout may lack them, so each use has to allow for null,
    /// by "?." or through Write and Show.
    /// </summary>
    [Wired] private Image? Attribute;
    [Wired] private Text? SkillName;
    [Wired] private Text? SkillTypeVal;
    [Wired] private SceneObject? CDArea;
    [Wired] private Text? CD;
    [Wired] private SceneObject? CostArea;
    [Wired] private Image? CostPic;
    [Wired] private Text? Cost;
    [Wired] private Image? SkillIcon;
    [Wired] private Image? BadgeIcon;
    [Wired] private Text? Comment;
    [Wired] private Image? SkillRange;
    [Wired] private Text? Range;

    /// <summary>
    /// Without a hero only a warning is logged. A missing skill is passed on as null, and the other
    /// overload deals with it.
    /// </summary>
    public void SetData(BHero? hero, BSkill? skill, BadgeSetting? badge = null)
    {
        if (hero == null)
            EngineLog.Warning("hero is null");
        else
            SetData(skill?.xmlData, skill?.cBSKType ?? BSKType.None, hero.Element, hero.DmgType, badge);
    }

    public void SetData(SkillSetting? skill, BSKType kind, HeroElement heroElement, DamageType damageType, BadgeSetting? badge)
    {
        // Returns before anything is touched, so the panel keeps its content and stays shown or
        // hidden as it was.
        if (skill == null)
        {
            EngineLog.Warning("skill is null");
            return;
        }

        Object.Active = true;
        var element = skill.GetShowElement(heroElement);
        Attribute?.Load(ItemExtensions.FrameFolder + GUIExtensions.ElementPicName(element));
        // Normal attacks, talents and tactics are named without a level; the other kinds read like
        // "Name Lv.3".
        var hasLevels = kind is not (BSKType.AtkSkill or BSKType.TalentSKill or BSKType.TacticsSkill);
        SkillName?.SetElementColor(hasLevels ? $"{skill.Name} Lv.{skill.Level}" : skill.Name, element);
        SkillIcon?.Load(skill.IconPath());
        BadgeIcon?.Load(badge == null ? null : $"IconBadge/{badge.PicName}");
        Write(SkillTypeVal, kind.GetBSKTypeWord(Settings));
        Write(Comment, skill.GetSkillComment(damageType, kind, Settings));
        ShowUse(skill, kind, Settings);
    }

    /// <summary>A skill that monsters learn: a unique one is told as a special skill.</summary>
    public void SetLearned(BHero monster, SkillSetting skill)
    {
        // Has to come first, because it writes all parts, and the lines below replace some of
        // them.
        SetData(skill, BSKType.HeroSKill, monster.Element, monster.DmgType, null);
        // SetData described it as a hero skill, so the text is built again with the label that
        // suits a unique one.
        Write(Comment, skill.SkillDesc(monster.DmgType, Settings, skill.IsUnique, isEquipSkill: false));
        if (skill.IsUnique)
            Write(SkillTypeVal, BSKType.SPSKill.GetBSKTypeWord(Settings));
        if (skill.Skilltype == SkillType.ACTIVE)
            return;
        // ShowUse fills in the range for passive skills as well; here it is taken away again.
        SkillRange?.Load(null);
        Write(Range, "");
    }

    /// <summary>What only skills have that are used, not those that always work.</summary>
    private void ShowUse(SkillSetting skill, BSKType kind, GameSettingContext settings)
    {
        var isActive = skill.Skilltype == SkillType.ACTIVE;
        // The area for the cooldown needs an active skill and a cooldown above 0, the one for the
        // cost only an active skill. The texts in them are written even when the area is hidden.
        Show(CDArea, isActive && skill.CDTime > 0);
        Write(CD, settings.Strings.Format(1608, skill.CDTime));
        Show(CostArea, isActive);
        // Only tactics are converted, and they are rounded up: 1500 * 7 / 10000 is 1.05 and shows
        // as 2.
        Write(Cost, skill.ShowCost(kind).ToString());
        CostPic?.Load(DetailIcons + kind switch
        {
            BSKType.TacticsSkill => "HeroDetailIconTeamSkillRes",
            BSKType.SPSKill => "HeroDetailIcon00a",
            _ => "HeroDetailIcon00",
        });
        var area = skill.AreaPicName();
        SkillRange?.Load(area.Length == 0 ? null : Ranges + area);
        // A skill without a picture of its area gets no words for the range either, and neither
        // does one with a distance of 0.
        Write(Range, area.Length == 0 || skill.CastDistance == 0 ? "" : settings.Strings.Format(1622, skill.CastDistance));
    }

    /// <summary>
    /// Lets callers write to a part without asking whether the layout has it.
    /// </summary>
    private static void Write(Text? text, string content)
    {
        if (text != null)
            text.Content = content;
    }

    private static void Show(SceneObject? part, bool isShown)
    {
        if (part != null)
            part.Active = isShown;
    }
}
