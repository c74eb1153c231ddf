/*
 * Fills one cell of a skill list with an icon and a caption. NameOf builds the caption and is
 * static, so InheritSkillObj uses it too and both spell a skill alike.
 */
using GameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A skill that goes into a fusion.</summary>
public sealed class FusionPreviewSkillObj : GameComponent
{
    private const uint LevelString = 20;

    [Wired] private Image IconVal = null!;
    [Wired] private Text SkillName = null!;

    public static string NameOf(SkillSetting skill) => $"{skill.Name} {Settings.Strings.Format(LevelString, skill.Level)}";

    public void SetData(SkillSetting skill)
    {
        IconVal.Load(skill.IconPath());
        SkillName.Content = NameOf(skill);
    }
}
