using System.Collections;
using Assets.Modules.Battle;
using Assets.Modules.Characters;

namespace BattleSpace;

/// <remarks>
/// The range of the unit in focus spreads over the board ring by ring: where it can go and whom it can strike, or, for an
/// enemy, what it threatens. The caller clears the cells before. A range stops spreading when another unit is chosen.
/// </remarks>
public partial class BattleBase
{
    /// <summary>Where the chosen unit can go.</summary>
    public List<FindMoveData> m_FocusUnitFMD { get; set; } = [];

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

        foreach (var ring in FindRings(unit, attack, other => unit.UnitType != UnitType.Other && IsTarget(unit.UnitType, other.UnitType, false), false))
        {
            if (m_NowFocusUnit != unit)
                yield break;
            if (unit.UnitType == UnitType.Enemy)
                ShowDanger(ring, ctrlState == CtrlState.ViewSkill ? default : unit.m_Pos);
            else if (unit.UnitType == UnitType.Player)
            {
                if (hero.CannotAction)
                    continue;
                if (IsLedByPlayer(unit) || IsMonsterPvp)
                    ShowReach(ring, hero);
            }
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
            if (unit.UnitType == UnitType.Enemy)
                ShowDanger(ring, unit.m_Pos);
            else if (unit.UnitType == UnitType.Player)
            {
                if (IsMonsterPvp)
                    SetCellsStatus(ring.Walks(unit.m_Pos), SetCellType.MoveNear, true);
                SetCellsStatus(ring.Once, SetCellType.Atk, true);
            }
            yield return BattleCellShowDelay;
        }
        yield return BattleCellShowDelay;
    }

    private void KeepWays(List<FindMoveData> ways) => m_FocusUnitFMD = ways;

    private static bool IsOwnedHere(BattleUnit unit) => unit.m_PlayerID == GData.Instance.GetService<Character>()?.Id;

    private void ShowReach(Ring ring, BHero hero)
    {
        if (!hero.CannotMove)
        {
            SetCellsStatus(ring.Near, SetCellType.MoveNear, true);
            SetCellsStatus(ring.Far, SetCellType.MoveFar, true);
        }
        SetCellsStatus(ring.Once, SetCellType.Atk, true);
    }

    private void ShowDanger(Ring ring, GridPos spared)
    {
        ring.Once.RemoveAll(ring.Twice.Contains);
        SetCellsStatus(ring.Walks(spared).Concat(ring.Once), SetCellType.Danger, true);
        SetCellsStatus(ring.Twice, SetCellType.Dangerest, true);
    }

    /// <summary>Sorts the ways in <see cref="m_FocusUnitFMD"/> and what can be struck from them into rings, the nearest first.</summary>
    private IEnumerable<Ring> FindRings(BattleUnit unit, BSkill attack, Func<BattleUnit, bool> isOpponent, bool isArena)
    {
        var row = attack.xmlData!;
        var isFoe = isArena ? !IsOwnedHere(unit) : unit.UnitType == UnitType.Enemy;
        var (ringOf, ends, aimsNow) = (RingsAround(unit.m_Pos), EndsOf(m_FocusUnitFMD), AimsOf(unit, row, unit.m_Pos, false));
        var rings = new SortedDictionary<int, Ring>();
        m_canATKV2s.Clear();
        foreach (var path in m_FocusUnitFMD)
        {
            var cost = GetMoveBeforeUseRAP(unit, path);
            if (HoldsOpponent(path.vTo, out var occupant))
            {
                cost = aimsNow.ContainsKey(path.vTo) ? 0 : cost;
                // A way up to an opponent may end on a friend's cell or on a ledge. The player is offered only blows that can be dealt.
                if (isFoe && (isArena || unit.HasATKRAP(cost)))
                    AddTarget(path.vTo, cost);
                continue;
            }
            GetBattleCell(path.vTo)?.m_NowCostRAP = cost;
            if (occupant != null && occupant != unit)
                continue;
            (cost >= -ActionCost.RapOfAMove ? RingAt(path.vTo).Near : RingAt(path.vTo).Far).Add(path.vTo);
            foreach (var pos in unit.HasATKRAP(cost) ? ReachOf(unit, row, path.vTo) : [])
            {
                if (HoldsOpponent(pos, out _))
                    AddTarget(pos, cost);
                else if (isArena && isFoe && m_BattleMap.CheckCellCanStayUnit(pos.x, pos.y) && ends.Add(pos))
                    RingAt(pos).Far.Add(pos);
            }
        }
        return rings.Values;

        bool HoldsOpponent(GridPos pos, out BattleUnit? occupant) => HasUnitInPos(pos, out occupant) != UnitType.None && isOpponent(occupant!);

        Ring RingAt(GridPos pos) => rings.TryGetValue(ringOf(pos), out var ring) ? ring : rings[ringOf(pos)] = new Ring();

        void AddTarget(GridPos pos, int cost)
        {
            var ring = RingAt(pos);
            var targets = cost == 0 && isFoe && CanAttackTwice(unit, row) ? ring.Twice : m_canATKV2s[ringOf(pos)] = ring.Once;
            if (!targets.Contains(pos))
                targets.Add(pos);
        }
    }

    /// <summary>The cells of a range that are equally far from the unit.</summary>
    private sealed class Ring
    {
        /// <summary>Where one go leads.</summary>
        public List<GridPos> Near { get; } = [];

        public List<GridPos> Far { get; } = [];

        /// <summary>Opponents within reach.</summary>
        public List<GridPos> Once { get; } = [];

        /// <summary>Those that can be struck twice without a step.</summary>
        public List<GridPos> Twice { get; } = [];

        public IEnumerable<GridPos> Walks(GridPos spared) => Near.Concat(Far).Where(pos => pos != spared);
    }
}
