using GameCore;
using GameCore.BadgesGameCore;

namespace Vyr.Units;

/// <summary>A worn badge with the skills that it can bring.</summary>
public sealed record BadgeSkillComparison(BadgeSetting Badge, IReadOnlyList<uint> SkillIds)
{
    /// <summary>Badges that the game data don't know are left out.</summary>
    public static List<BadgeSkillComparison> Of(IEnumerable<BadgeData> badges, GameSettingContext settings) =>
    [
        .. badges.Select(badge => badge.GetSetting(settings) is { } row && badge.GetGroupSetting(settings) is { } group
            ? new BadgeSkillComparison(row, group.AllSkill)
            : null).OfType<BadgeSkillComparison>(),
    ];

    public bool ConformSkillId(uint skillId) => SkillIds.Contains(skillId);
}
