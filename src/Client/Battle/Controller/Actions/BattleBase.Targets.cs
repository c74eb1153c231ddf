using System.Collections;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.HerosGameCore;
using GameCore.SkillGameCore;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Aiming a skill: where it can be cast, and who stands out meanwhile.</remarks>
public partial class BattleBase
{
    private const float DimAlpha = 0.39f;

    private static readonly Color DimTint = new(0.5f, 0.5f, 0.5f, 0.69803923f);

    /// <summary>The ways to cells that a skill could be cast from.</summary>
    public List<FindMoveData> m_SkillFocusUnitFMD { get; set; } = [];

    /// <summary>Skills for allies reach the own side, all others both other sides.</summary>
    public static bool IsTarget(UnitType atkUnitType, UnitType targetUnitType, bool bIsForAlly) =>
        atkUnitType != UnitType.None && targetUnitType != UnitType.None && (atkUnitType == targetUnitType) == bIsForAlly;

    public static bool IsOverlap(IEnumerable<GridPos> v1PosS, IEnumerable<GridPos> v2PosS) => v1PosS.Intersect(v2PosS).Any();

    /// <summary>Nothing is aimed at a closed cell, unless somebody who flies is there.</summary>
    public bool CanBeAimedAt(GridPos pos) => m_BattleMap.CheckCellCanStayUnit(pos.x, pos.y) || GetAliveBattleUnitByPos(pos) != null;

    /// <summary>The first cell of the board, short of its last row and column.</summary>
    public BattleCell? GetCanUseBattleCell() => AllCells.FirstOrDefault(cell => cell.m_Pos.x < MapSize.x && cell.m_Pos.y < MapSize.y);

    /// <summary>Spreads the cells on which the unit in focus can cast a skill, from where it has walked to or after a further move.</summary>
    public IEnumerator ShowSkillCells(BSkill aBSkill)
    {
        if (m_NowFocusUnit is not { m_BHero: { } hero } unit)
            yield break;
        PlayReadyVoice(hero);
        var start = m_MoveTmpPos == default ? unit.m_Pos : m_MoveTmpPos;
        var walked = GetMoveBeforeUseRAP(hero, GetFMDFromMoveTmpToTargetPos(unit.m_Pos, start, false));
        m_SkillFocusUnitFMD = FindMoves(unit, start, walked, CanUnitCross);
        if (aBSkill.xmlData is not { } row)
            yield break;

        HashSet<GridPos> near = new(Vector2IntComparer.Instance), far = new(Vector2IntComparer.Instance);
        foreach (var path in m_SkillFocusUnitFMD)
        {
            var cost = GetMoveBeforeUseRAP(hero, path);
            var isTaken = HasUnitInPos(path.vTo, out var occupant) != UnitType.None && (occupant != unit || path.vTo != start);
            if (!isTaken && unit.HasSkillRAP(aBSkill, cost + walked, m_TeamTactics))
                (cost < 0 ? far : near).UnionWith(AimsOf(unit, row, path.vTo, true).Keys);
        }

        var (nearMark, farMark) = row.aTarget == SkillEffectTarget.Player
            ? (SetCellType.Cure, SetCellType.CureFar)
            : (SetCellType.SkillNear, SetCellType.SkillFar);
        foreach (var ring in near.Union(far).Where(CanBeAimedAt).GroupBy(RingsAround(start)).OrderBy(ring => ring.Key))
        {
            if (m_NowFocusUnit != unit)
                yield break;
            if (unit.UnitType == UnitType.Player)
            {
                SetCellsStatus(ring.Where(near.Contains), nearMark, true);
                SetCellsStatus(ring.Where(pos => !near.Contains(pos)), farMark, true);
            }
            yield return BattleCellShowDelay;
        }
        yield return BattleCellShowDelay;
    }

    /// <summary>Dims or restores all but the unit in focus.</summary>
    public void ShowAnotherUnits(bool bShow) => ShowAnotherUnits(bShow, HeroElement.None, [m_NowFocusUnit]);

    /// <summary>Dims the living units and lets the pointer through them, or restores them.</summary>
    /// <param name="battleUnits">Those that stay as they are. The enemies show what the first of them has over them.</param>
    public void ShowAnotherUnits(bool bShow, HeroElement RestElement, IReadOnlyList<BattleUnit?>? battleUnits)
    {
        foreach (var unit in (IsDeploying ? PlayerBirthUnits : []).Where(IsMeant))
        {
            Dim(unit, Color.White);
            unit.m_CanvasGroup.BlocksPointer = bShow;
        }
        foreach (var unit in m_AllUnitList.Where(IsMeant))
        {
            Dim(unit, m_NowTurn == TurnType.ENEMY ? Color.White : unit.GetNowStateColor());
            unit.RestMark?.Active = false;
            if (unit.UnitType == UnitType.Enemy && battleUnits is [{ } first, ..])
                UpdateInfoText(first.m_Pos, first, unit);
        }

        bool IsMeant(BattleUnit unit) => unit.Alive() && unit.IsAlive && battleUnits?.Contains(unit) != true;

        void Dim(BattleUnit unit, Color shown)
        {
            unit.SetColor(bShow ? shown : DimTint);
            unit.UnitAlpha = bShow ? 1 : DimAlpha;
            unit.BlockArea?.IsPointerTarget = bShow;
        }
    }

    public void ClearTargetMark()
    {
        foreach (var unit in m_AllUnitList.Where(unit => unit.IsSkillTarget))
            unit.IsSkillTarget = false;
    }

    /// <summary>The objects on the board that can be struck.</summary>
    public List<BattleFloorObj> GetAllCanHitObjs() =>
        m_AllBattleFloorObjList.FindAll(thing =>
            thing.m_ObjData is { ObjType: BattleObjSetting.BattleObjType.FloorObj } row && int.TryParse(row.Param, out var hp) && hp > 0);

    public BattleFloorObj? GetBattleFloorObj(BattleEventPos eventpos) => m_AllBattleFloorObjList.Find(thing => thing.m_nIndex == eventpos.nIndex);
}
