/*
 * Fills one row of an ability list from an entry, either as icon, name and value or as a skill
 * with its kind and coloured name. SetData can be called again on the same row, so it sets or
 * clears what the previous entry may have left before it turns to the skill.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>Shows one ability. Those that are skills can be clicked to read more.</summary>
public sealed class AbleListObj : GameComponent
{
    private const uint ActiveSkillString = 1602;
    private const uint PassiveSkillString = 1603;
    private const string SkillSign = "GUI/Signs/book";

    [Wired(".")] private Button Btn = null!;
    [Wired] private Image AbleIcon = null!;
    [Wired] private Text AbleName = null!;
    [Wired] private Text AbleValue = null!;
    [Wired] private Text SkillTitle = null!;
    [Wired] private Text SkillName = null!;
    [Wired] private SceneObject Attached = null!;
    [Wired] private SceneObject Detail = null!;

    /// <param name="showSkill">For a window that describes the skill itself; otherwise a tip does.</param>
    public void SetData(AbleEntry entry, BHero hero, Action<SkillSetting>? showSkill = null)
    {
        AbleIcon.Load(entry.Skill == null ? entry.GetIcon(hero.DmgType) : SkillSign);
        AbleName.Content = entry.GetName(hero.DmgType, Settings);
        // A skill's Value is its name, which goes to SkillName below, so it is kept out of the
        // value column.
        AbleValue.Content = entry.Skill == null ? entry.Value : "";
        Attached.Active = entry.IsAttached;
        Detail.Active = Btn.Enabled = entry.Skill != null;
        // Cleared before the early return, or a row that showed a skill would keep its title under
        // a plain number.
        SkillTitle.Content = SkillName.Content = "";
        if (entry.Skill is not { } skill)
            return;
        SkillTitle.Content = Settings.GetString(skill.Skilltype == SkillType.ACTIVE ? ActiveSkillString : PassiveSkillString);
        SkillName.SetElementColor(skill.Name, skill.GetShowElement(hero.Element));
        // Assigned rather than added, so filling the row again replaces the old handler. The tip's
        // text is only put together on the click.
        Btn.Clicked = showSkill != null
            ? () => showSkill(skill)
            : () => NoteTip.Show(Object, skill.SkillDesc(hero.DmgType, Settings, isSpSkill: false, isEquipSkill: true));
    }
}
