using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>A skill's place on the <see cref="UnitSheet"/>; without a skill it is not there.</summary>
public sealed class UnitSheetSkill : Component
{
    [Wired(".")] public Button Button = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Image BadgeIcon = null!;
    [Wired] private SceneObject Select = null!;

    public BSkill? Skill { get; private set; }

    public bool IsChosen
    {
        get => Select.Active;
        set => Select.Active = value;
    }

    /// <param name="iconPath">If not the skill's own.</param>
    public void Show(BSkill? skill, string? iconPath = null, Sprite? badge = null)
    {
        Skill = skill;
        Object.Active = skill != null;
        Icon.Show(null);
        Icon.Load(iconPath ?? skill?.IconPath);
        BadgeIcon.Show(badge);
    }
}
