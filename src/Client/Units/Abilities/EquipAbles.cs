/*
 * Turns an equipment setting into ability entries, each number being its start plus growth times
 * the step. Numbers that aren't above zero are left out. Attack with start 0 and growth 1.5 shows
 * 6 at step 4, whereas defence with start 0 stays hidden whatever its growth.
 */
using GameCore.HeroEquipsGameCore;

namespace Vyr.Units;

/// <summary>
/// The entries keep the order of the table, and Move and Jump have no growth, so the step doesn't
/// change them.
/// </summary>
public static class EquipAbles
{
    /// <summary>What a piece gives at a step of its strengthening.</summary>
    public static List<AbleEntry> GetAbles(this HeroEquipSetting equip, int step)
    {
        (AbleType Type, float Start, float Growth)[] numbers =
        [
            (AbleType.Hp, equip.AddHp, equip.HpGrowth),
            (AbleType.Atk, equip.AddAtk, equip.AtkGrowth),
            (AbleType.Power, equip.AddPower, equip.PowerGrowth),
            (AbleType.PhysicalDef, equip.AddPhysicalDef, equip.PhysicalDefGrowth),
            (AbleType.MagicDef, equip.AddMagicDef, equip.MagicDefGrowth),
            (AbleType.Luck, equip.AddLuck, equip.LuckGrowth),
            (AbleType.Move, equip.AddMove, 0),
            (AbleType.Jump, equip.AddJump, 0),
        ];
        // Health and attack may come from growth alone.
        return
        [
            .. numbers.Where(number => number.Type is AbleType.Hp or AbleType.Atk ? number.Start + (number.Growth * step) > 0 : number.Start > 0)
                .Select(number => AbleEntry.Of(number.Type, number.Start + (number.Growth * step))),
        ];
    }
}
