/*
 * Fills the grid of numbers and the skill list for one unit, then scrolls the skills to the top.
 * Both are filled anew at each SetData, and a null unit leaves them as they were.
 */
using Assets.Modules.Battle;
using GameCore;
using GameCore.BadgesGameCore;
using Vyr.Engine;
using Vyr.Units;
using AbleType = BattleSpace.UnitAbleObj.AbleType;

namespace BattleSpace;

/// <summary>A unit's numbers as they are now, and its skills.</summary>
public sealed class UnitInfoPage : GameComponent
{
    /// <summary>
    /// The order in which the types are handed to the grid; it is not the enum's own, as Luck comes
    /// after Jump here.
    /// </summary>
    private static readonly AbleType[] Ables =
    [
        AbleType.Lv, AbleType.Hp, AbleType.Atk, AbleType.EquipPower, AbleType.PhysicalDef, AbleType.MagicDef,
        AbleType.Move, AbleType.Jump, AbleType.Luck, AbleType.RapRecover,
    ];

    [Wired] private CellGroup AbleGrid = null!;
    [Wired] private ScrollView SkillView = null!;
    [Wired("Content")] private CellGroup Skills = null!;

    public void SetData(BHero? hero)
    {
        if (hero == null)
            return;
        AbleGrid.Show<UnitAbleObj, AbleType>(Ables, (row, type) => row.SetData(hero, type));
        Skills.Show<SkillInfoObj, (BSkill Skill, BadgeSetting? Badge)>([.. ListSkills(hero)], (card, entry) => card.SetData(hero, entry.Skill, entry.Badge));
        // The new cards are laid out first, so that the scroll applies to the new list.
        Arranging.Now();
        SetSkillViewVerticalNormalizedPosition(1);
    }

    /// <param name="value">1 is the top.</param>
    public void SetSkillViewVerticalNormalizedPosition(float value) => SkillView.VerticalPosition = value;

    /// <summary>A badge's active skill is listed with its badge, and not without it.</summary>
    private static IEnumerable<(BSkill, BadgeSetting?)> ListSkills(BHero hero)
    {
        var badges = BadgeSkillComparison.Of(hero.badgeS, Settings);
        foreach (var skill in SkillInfoObj.Kinds.SelectMany(hero.GetSkillS))
        {
            // Ordinary skills pass with no badge. A badge skill is matched by its id against the
            // unit's badges and dropped if none conforms.
            if (skill.cBSKType is not (BSKType.BadgeSkill1 or BSKType.BadgeSkill2))
                yield return (skill, null);
            else if (badges.Find(badge => badge.ConformSkillId(skill.uXID)) is { } source)
                yield return (skill, source.Badge);
        }
    }
}
