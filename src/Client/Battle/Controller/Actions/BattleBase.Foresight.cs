using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>Questions about an action that is only planned.</remarks>
public partial class BattleBase
{
    /// <summary>
    /// Asks the rules as they will stand when a walk is confirmed: heights, reach, talents, territories and the action points
    /// left all count for a blow. Afterwards all is as before.
    /// </summary>
    public T AsIfWalked<T>(BattleUnit unit, FindMoveData? walk, Func<T> ask)
    {
        var hero = unit.m_BHero!;
        var (pos, rap) = (unit.m_Pos, hero.m_RAP);
        try
        {
            Suppose(walk?.vTo ?? pos, Math.Max(0, rap + GetMoveBeforeUseRAP(unit, walk)));
            return ask();
        }
        finally
        {
            Suppose(pos, rap);
        }

        void Suppose(GridPos place, int points)
        {
            (unit.m_Pos, hero.m_RAP) = (place, points);
            CheckPassiveSkill();
        }
    }

    public int HeightOf(GridPos pos) => m_BattleMap.GetBattlePoint(pos)?.GetPointLayer() ?? 0;
}
