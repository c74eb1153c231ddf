using Assets.Modules.Battle;
using GameCore.BattleGameCore;

namespace BattleSpace;

/// <remarks>What the window and the AI ask about a whole side.</remarks>
public partial class BattleBase
{
    /// <summary>A unit of the side that can act.</summary>
    /// <param name="bRandom">Any of them instead of the first. This only chooses what is selected, so no seeded stream is asked.</param>
    /// <param name="bIgnoreRAP">Those count too who have ended their turn.</param>
    public BattleUnit? GetOneUnit(BattleType battleType, TurnType turnType, UnitType aUnitType, bool bRandom, bool bIgnoreRAP)
    {
        var able = GetAble(battleType, turnType, aUnitType, bIgnoreRAP);
        return able.ElementAtOrDefault(bRandom ? Context.LooksRandom.Next(able.Count) : 0);
    }

    /// <summary>Of the player's units that can act, the one that an opponent is nearest to. Whom the player has left with a rest of action points comes last.</summary>
    public BattleUnit? GetForemostUnit(BattleType battleType, TurnType turnType) =>
        GetAble(battleType, turnType, UnitType.Player, ignoresRap: false).MinBy(unit =>
            (unit.m_BHero!.m_RAP < unit.m_BHero.TotalRAP, NearestOpponentOf(unit) is { } other ? SkillAreas.VerticalDistance(unit.m_Pos, other.m_Pos) : 0));

    private BattleUnit? NearestOpponentOf(BattleUnit unit) => OpponentsOf(unit.UnitType).MinBy(other => SkillAreas.VerticalDistance(unit.m_Pos, other.m_Pos));

    private List<BattleUnit> GetAble(BattleType battleType, TurnType turnType, UnitType aUnitType, bool ignoresRap)
    {
        var side = aUnitType switch
        {
            UnitType.Player when battleType == BattleType.MonsterPvp && turnType == TurnType.PLAYERPET =>
                m_AllPlayerList.Where(unit => unit.m_BHero?.dataType == BHero.DataType.Monster && !unit.CannotAction),
            UnitType.Player => m_AllPlayerList.Where(unit => IsLedByPlayer(unit) && !unit.CannotAction),
            UnitType.Enemy => m_AllEnemyList,
            _ => [],
        };
        return [.. side.Where(unit => unit.IsAlive && (ignoresRap || !unit.IsEnd))];
    }

    /// <summary>How many of the player's or the enemy's side are alive.</summary>
    /// <param name="bIscontrol">Only those whom the player leads, or only bosses.</param>
    public int GetForceUnitCount(UnitType type, bool bIscontrol) => type switch
    {
        UnitType.Player => m_AllPlayerList.Count(unit => unit.IsAlive && (!bIscontrol || IsLedByPlayer(unit))),
        UnitType.Enemy => m_AllEnemyList.Count(unit => unit.IsAlive && (!bIscontrol || unit.m_BHero is { IsBoss: true })),
        _ => 0,
    };
}
