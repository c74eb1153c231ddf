using GameCore.SkillGameCore;

namespace GameCore;

/// <remarks>Skills, stages, and what happens in them.</remarks>
internal sealed partial class NeededValues
{
    private IEnumerable<string> FindLostOfBattles(GameSettingContext tables) =>
    [
        .. Lacking(tables.Skills, "skill_group_id", "name", "icon"),
        .. Lacking(tables.Skills.Where(skill => skill.Skilltype == SkillType.ACTIVE), "skpic_id"),
        .. Lacking(tables.Stages, "name", "battle_info", "stage_info"),
    ];
}
