using Assets.Modules.Battle;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A skill that a fused monster has, or may keep.</summary>
public sealed class InheritSkillObj : GameComponent
{
    [Wired(".")] private SkillInfoObj Info = null!;
    [Wired] private Text SkillName = null!;
    [Wired] private SceneObject UniqueTip = null!;
    [Wired] private SceneObject Slt = null!;
    [Wired] private Text Index = null!;
    [Wired] private Button MyButton = null!;

    public SkillSetting? SkillSetting { get; private set; }

    /// <param name="index">Its place among the chosen ones, from 1; 0 if it is not chosen.</param>
    /// <param name="clicked">None where there is nothing to choose.</param>
    public void SetData(SkillSetting skill, BHero monster, int index, Action? clicked)
    {
        SkillSetting = skill;
        Info.SetLearned(monster, skill);
        SkillName.Content = FusionPreviewSkillObj.NameOf(skill);
        UniqueTip.Active = skill.IsUnique && clicked != null;
        Slt.Active = index > 0;
        Index.Content = index.ToString();
        MyButton.Object.Active = clicked != null;
        MyButton.Clicked = clicked;
    }
}
