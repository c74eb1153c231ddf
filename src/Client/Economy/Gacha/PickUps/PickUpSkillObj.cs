/*
 * Fills one row with a skill's icon, name and comment, worded for the hero it is shown with.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace DrawCardSpace;

/// <summary>One skill of a presented hero.</summary>
public sealed class PickUpSkillObj : Component
{
    [Wired] private Image Icon = null!;
    [Wired] private Text Name = null!;
    [Wired] private Text Comment = null!;

    public void SetData(SkillSetting skill, HeroSetting hero, GameSettingContext settings)
    {
        Icon.Load(skill.IconPath());
        Name.Content = skill.Name;
        // The comment depends on the kind: a skill in the hero's AoyiGroupId group counts as
        // SPSKill, any other as HeroSKill.
        var kind = skill.GroupID == hero.AoyiGroupId ? BSKType.SPSKill : BSKType.HeroSKill;
        Comment.Content = skill.GetSkillComment(hero.DmgType, kind, settings).ReplaceLineEndings(" ");
    }
}
