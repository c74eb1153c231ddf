/*
 * Selects whose heights HeightReset changes: those of units or of the skill's centre.
 */
namespace Assets.Modules.Battle;

public enum ResetTarget
{
    All = 0,
    Attacker = 1,
    Defender = 2,
    SkillCenter = 3,
}
