using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace Vyr.Units;

/// <summary>Shows one ability. Those that are skills can be touched to read more.</summary>
public sealed class AbleListObj : GameComponent
{
    private const string SkillSign = "GUI/Signs/book";

    [Wired(".")] private Button Btn = null!;
    [Wired] private Image AbleIcon = null!;
    [Wired] private Text AbleName = null!;
    [Wired] private Text AbleValue = null!;
    [Wired] private SceneObject Attached = null!;
    [Wired] private SceneObject Detail = null!;

    /// <param name="showSkill">Gets the skill that the player wants to read about.</param>
    public void SetData(AbleEntry entry, BHero hero, Action<SkillSetting>? showSkill = null)
    {
        AbleValue.Content = entry.Skill == null ? entry.Value : "";
        AbleIcon.Load(entry.Skill == null ? entry.GetIcon(hero.DmgType) : SkillSign);
        AbleName.Content = entry.GetName(hero.DmgType, Settings);
        if (entry.Skill is { } skill)
            AbleName.SetElementColor(skill.Name, skill.GetShowElement(hero.Element));
        Attached.Active = entry.IsAttached;
        Detail.Active = Btn.Enabled = entry.Skill != null && showSkill != null;
        Btn.Clicked = () => showSkill?.Invoke(entry.Skill!);
    }
}
