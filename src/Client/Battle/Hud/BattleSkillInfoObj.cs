/*
 * Fills the skill card field by field. SetData is the way in: it hides the card when the unit or
 * skill is null, and otherwise hands both to the setters, each of which writes its own part. The
 * unit matters because its element, damage type and colour go into what is shown. ShowGauge writes
 * to the same text as SetCost, so it has to be called after SetData or its words are overwritten.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Ui;
using Vyr.Units;

namespace BattleSpace;

/// <summary>The card that describes a skill. It is as high as its words need.</summary>
public sealed class BattleSkillInfoObj : GameComponent
{
    private const uint Cooldown = 1608;
    private const uint Range = 1622;
    private const uint PercentFull = 5114;

    [Wired] private Image Attribute = null!;
    [Wired] private Text SkillName = null!;
    [Wired] private Text CD = null!;
    [Wired] private Text Cost = null!;
    [Wired] private Image CostPic = null!;
    [Wired] private Text Comment = null!;
    [Wired] private Image SkillRange = null!;
    [Wired] private Text RangeText = null!;

    public Atlas ElementAtlas { get; set; } = null!;

    public Atlas HeroDetailIconAtlas { get; set; } = null!;

    public Atlas IconSkillMapAtlas { get; set; } = null!;

    /// <summary>Without a unit or a skill the card goes.</summary>
    public void SetData(BHero? hero, BSkill? skill)
    {
        // Visibility is settled before the early return, so a call with null hides a card that was
        // open.
        Object.Active = hero != null && skill != null;
        if (hero == null || skill == null)
            return;
        SetAttribute(hero, skill);
        SetSkillName(hero, skill);
        SetCD(hero, skill);
        SetCost(skill);
        SetComment(hero, skill);
        SetRange(skill);
    }

    public void SetAttribute(BHero hero, BSkill skill) => Attribute.ShowAttrPic(skill.GetShowElement(hero.Element), ElementAtlas);

    public void SetSkillName(BHero hero, BSkill skill)
    {
        // Normal attacks, talents and tactics skills go by their bare name; another kind at level
        // 3 reads "Name Lv.3".
        var hasLevel = skill.cBSKType is not (BSKType.AtkSkill or BSKType.TalentSKill or BSKType.TacticsSkill);
        SkillName.SetElementColor(hasLevel ? $"{skill.pName} Lv.{skill.Level}" : skill.pName, skill.Element, hero);
    }

    public void SetCD(BHero hero, BSkill skill)
    {
        // A passive skill hides its cooldown even if it has one, and so does an active skill whose
        // cooldown is below 1.
        CD.Object.Active = skill is { SkillType: SkillType.ACTIVE, CDTime: >= 1 };
        CD.Content = Settings.Strings.Format(Cooldown, skill.CDTime);
    }

    public void SetCost(BSkill skill)
    {
        // One assignment both shows or hides the cost and decides below whether a picture is
        // looked up; a skill that is not active gets null.
        var isPaid = Cost.Object.Active = skill.SkillType == SkillType.ACTIVE;
        Cost.Content = $"{skill.ShowCost}";
        CostPic.SetImage(!isPaid ? null : HeroDetailIconAtlas[skill.cBSKType switch
        {
            BSKType.TacticsSkill => "HeroDetailIconTeamSkillRes",
            BSKType.SPSKill => "HeroDetailIcon00a",
            _ => "HeroDetailIcon00",
        }]);
    }

    /// <summary>Tells of the gauge that the skill waits for, in place of its cost.</summary>
    public void ShowGauge(int percent) => Cost.Content = Settings.Format(PercentFull, percent);

    public void SetComment(BHero hero, BSkill skill) => Comment.Content = skill.GetSkillComment(hero.DmgType);

    public void SetRange(BSkill skill)
    {
        // A skill without a settings row fails the comparison and falls through to its cast
        // distance.
        RangeText.Content = Settings.Format(Range, skill.xmlData?.SpreadShape == SpreadShape.FillMap ? "all" : skill.CastDistance);
        SkillRange.Object.Active = true;
        if (skill.AreaPicName != "")
            SkillRange.SetImage(IconSkillMapAtlas[skill.AreaPicName]);
    }
}
