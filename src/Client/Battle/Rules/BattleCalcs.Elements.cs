/*
 * Tells how an attack's element fares against the defender's. The table only decides whether a
 * pairing is strong, weak or neutral; the factor itself comes from the settings, so a 2 or 0.5
 * here never reaches the result. Rows are attackers, columns defenders.
 */
using GameCore;
using GameCore.HerosGameCore;

namespace Assets.Modules.Battle;

public partial class BattleCalcs
{
    /// <summary>How an attack's element does against the defender's: 2 is strong, 0.5 weak. The game data say by how much.</summary>
    private static readonly float[][] ElementScale =
    [
        [1, 1, 1, 1, 1, 1, 1],
        [1, 1, 2, 1, 0.5f, 1, 1],
        [1, 0.5f, 1, 2, 1, 1, 1],
        [1, 1, 0.5f, 1, 2, 1, 1],
        [1, 2, 1, 0.5f, 1, 1, 1],
        [1, 1, 1, 1, 1, 1, 2],
        [1, 1, 1, 1, 1, 2, 1],
    ];

    /// <summary>
    /// An element outside the table gives null, and null &gt; 1 is false, so this answers where
    /// GetElementScale throws.
    /// </summary>
    public static bool IsStrongAgainst(int attack, int defend) => ElementScale.ElementAtOrDefault(attack)?.ElementAtOrDefault(defend) > 1;

    public static float GetElementScale(GameSettingContext settings, int attack, int defend)
    {
        if (attack < 0 || attack >= ElementScale.Length)
            throw new ArgumentException($"Attack element out of range: {attack}");
        if (defend < 0 || defend >= ElementScale.Length)
            throw new ArgumentException($"Defend element out of range: {defend}");
        // Attack 1 on defend 2 reads 2 and returns NormalAttrWeak. A setting that cannot be read
        // yields 0 through GetFloat, not 1.
        return ElementScale[attack][defend] switch
        {
            > 1 when (HeroElement)attack is HeroElement.Light or HeroElement.Dark => GetFloat(settings, SysValSetting.ID.LightDarkAttrWeak),
            > 1 => GetFloat(settings, SysValSetting.ID.NormalAttrWeak),
            < 1 => GetFloat(settings, SysValSetting.ID.NormalAttrResist),
            _ => 1,
        };
    }
}
