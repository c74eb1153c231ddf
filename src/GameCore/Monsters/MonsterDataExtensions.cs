/*
 * Totals a monster's experience by adding to its current Exp the MonsterExp of the rows from its
 * level down to 2; a missing row counts as 0 and is logged as a warning.
 */
using Norv.Loggers;

namespace GameCore.MonstersGameCore;

public static class MonsterDataExtensions
{
    /// <summary>All experience that the monster has gathered since level 1.</summary>
    public static uint CalcMonsterTotalExp(this MonsterData monster, GameSettingContext settings)
    {
        var total = monster.Exp;
        // At level 3 with Exp 10 the total is 10 plus rows 3 and 2; row 1 is not read.
        for (var level = monster.Level; level >= 2; level--)
        {
            if (settings.Exps.Find((uint)level) is { } row)
                total += row.MonsterExp;
            else
                Logger.Instance.Warning("{0}: exp#{1} not found. will use 0.", nameof(CalcMonsterTotalExp), level);
        }
        return total;
    }
}
