using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;
using GameCore.BattleGameCore;

namespace BattleSpace;

/// <remarks>
/// The range of the unit in focus spreads over the board ring by ring: where it can go and whom it can strike, or, if it plays
/// by itself, what it threatens. The caller clears the cells before. A range stops spreading when another unit is chosen.
/// </remarks>
public partial class BattleBase
{
    public IEnumerator ShowMoveCells()
    {
        if (m_NowFocusUnit is not { m_BHero: { } hero } unit)
            yield break;
        if (!hero.CannotAction)
            PlayReadyVoice(hero);
        m_FocusUnitFMD = FindMoves(unit, unit.m_Pos, 0, CanUnitCross);
#pragma warning disable RS0030 // The order that this very sort gives to ties decides the way, on every machine alike.
        m_FocusUnitFMD.Sort((a, b) => a.nCostStep.CompareTo(b.nCostStep));
#pragma warning restore RS0030
        if (hero.GetSkill(BSKType.AtkSkill) is not { xmlData: not null } attack)
            yield break;

        foreach (var ring in FindRings(unit, attack, other => IsTarget(unit.UnitType, other.UnitType, false), false))
        {
            if (m_NowFocusUnit != unit)
                yield break;
            if (hero.CannotAction)
                continue;
            if (!hero.CannotMove)
            {
                SetCellsStatus(ring.Near, SetCellType.MoveNear, true);
                SetCellsStatus(ring.Far, SetCellType.MoveFar, true);
            }
            SetCellsStatus(ring.Targets, SetCellType.Atk, true);
            yield return BattleCellShowDelay;
        }
        yield return BattleCellShowDelay;
    }

    /// <summary>In the arena, who owns a monster decides whose opponent it is.</summary>
    public IEnumerator ShowMoveCellsForMonsterPvp()
    {
        if (m_NowFocusUnit is not { m_BHero: { } hero } unit)
            yield break;
        m_FocusUnitFMD = FindMoves(unit, unit.m_Pos, 0, CanUnitCross);
        if (hero.GetSkill(BSKType.AtkSkill) is not { xmlData: not null } attack)
            yield break;

        foreach (var ring in FindRings(unit, attack, other => IsOwnedHere(other) != IsOwnedHere(unit), true))
        {
            if (m_NowFocusUnit != unit)
                yield break;
            if (IsMonsterPvp)
                SetCellsStatus(ring.Near.Concat(ring.Far).Where(pos => pos != unit.m_Pos), SetCellType.MoveNear, true);
            SetCellsStatus(ring.Targets, SetCellType.Atk, true);
            yield return BattleCellShowDelay;
        }
        yield return BattleCellShowDelay;
    }

    /// <summary>The cells on which the unit in focus, which plays by itself, can strike in its next turn. Whom it reaches there is marked.</summary>
    /// <inheritdoc cref="StrikeRange"/>
    public IEnumerator ShowStrikeCells(BattleUnit? mover)
    {
        if (m_NowFocusUnit is not { m_BHero: not null } unit)
            yield break;
        // The window moves its own markers in this frame, and would take those of the first ring along.
        yield return null;
        var aimsNow = unit.m_BHero.GetSkill(BSKType.AtkSkill)?.xmlData is { } attack && CanAttackTwice(unit, attack) ? AimsOf(unit, attack, unit.m_Pos, false) : [];
        foreach (var ring in new StrikeRange(this, unit, mover).Rings())
        {
            if (m_NowFocusUnit != unit)
                yield break;
            SetCellsStatus(ring, SetCellType.Danger, true);
            foreach (var pos in ring.Where(pos => IsTarget(unit.UnitType, HasUnitInPos(pos, out _), false)))
            {
                GetBattleCell(pos)?.ShowFocusCell(true, bIsW: false);
                SetCellsStatus([pos], SetCellType.Dangerest, aimsNow.ContainsKey(pos));
            }
            yield return BattleCellShowDelay;
        }
    }

    private static bool IsOwnedHere(BattleUnit unit) => unit.m_PlayerID == GData.Instance.GetService<Character>()?.Id;

    /// <summary>Sorts the ways in <see cref="m_FocusUnitFMD"/> and what can be struck from them into rings, the nearest first.</summary>
    private IEnumerable<Ring> FindRings(BattleUnit unit, BSkill attack, Func<BattleUnit, bool> isOpponent, bool isArena)
    {
        var row = attack.xmlData!;
        var ringOf = RingsAround(unit.m_Pos);
        var rings = new SortedDictionary<int, Ring>();
        m_canATKV2s.Clear();
        foreach (var path in m_FocusUnitFMD)
        {
            // A way up to an opponent may end on a friend's cell or on a ledge. Only blows that can be dealt are offered.
            if (HoldsOpponent(path.vTo, out var occupant))
                continue;
            var cost = GetMoveBeforeUseRAP(unit, path);
            GetBattleCell(path.vTo)?.m_NowCostRAP = cost;
            if (occupant != null && occupant != unit)
                continue;
            (cost >= -ActionCost.RapOfAMove ? RingAt(path.vTo).Near : RingAt(path.vTo).Far).Add(path.vTo);
            foreach (var pos in unit.HasATKRAP(cost) ? ReachOf(unit, row, path.vTo) : [])
            {
                if ((!isArena || m_BattleMap.CheckCellCanStayUnit(pos.x, pos.y)) && HoldsOpponent(pos, out _) && !RingAt(pos).Targets.Contains(pos))
                    (m_canATKV2s[ringOf(pos)] = RingAt(pos).Targets).Add(pos);
            }
        }
        return rings.Values;

        bool HoldsOpponent(GridPos pos, out BattleUnit? occupant) => HasUnitInPos(pos, out occupant) != UnitType.None && isOpponent(occupant!);

        Ring RingAt(GridPos pos) => rings.TryGetValue(ringOf(pos), out var ring) ? ring : rings[ringOf(pos)] = new Ring();
    }

    /// <summary>The cells of a range that are equally far from the unit.</summary>
    private sealed class Ring
    {
        /// <summary>Where one go leads.</summary>
        public List<GridPos> Near { get; } = [];

        public List<GridPos> Far { get; } = [];

        /// <summary>Opponents within reach.</summary>
        public List<GridPos> Targets { get; } = [];
    }
}
