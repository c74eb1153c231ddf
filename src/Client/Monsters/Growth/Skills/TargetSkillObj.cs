/*
 * Shows one known skill as a line with its number, icon and name; the owner sets the number
 * through SetIndex and the skill through SetData, independently of each other.
 */
using GameCore;
using GameCore.MonstersGameCore;
using Vyr.Engine;
using Vyr.Units;

namespace MonsterSpace;

/// <summary>A skill that a monster knows, as a numbered line.</summary>
public sealed class TargetSkillObj : GameComponent
{
    private const uint IndexString = 2306;

    [Wired] private Text Index = null!;
    [Wired] private Image Icon = null!;
    [Wired] private Text SkillName = null!;

    public void SetIndex(int index) => Index.Content = Settings.Strings.Format(IndexString, index);

    public void SetData(MonsterSkillData? learned)
    {
        var skill = learned == null ? null : Settings.Skills.Find(learned.SkillId);
        // Either gap leads to a warning and an empty name, so the line keeps its place in the
        // numbering.
        if (skill == null)
            EngineLog.Warning(learned == null ? "skill data is null" : "skill setting is null");
        Icon.Load(skill?.IconPath());
        SkillName.Content = skill?.Name ?? "";
    }
}
