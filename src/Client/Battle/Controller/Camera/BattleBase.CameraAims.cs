using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;

namespace BattleSpace;

/// <remarks>Views in which more than one unit matters.</remarks>
public partial class BattleBase
{
    /// <summary>How far the view leaves a unit for another's sake, so that both are clear of the panels.</summary>
    private const float MostAside = 4;

    /// <summary>Those who cheer within so many cells are seen together.</summary>
    private const int GroupReach = 3;

    /// <summary>How much of the screen's height the announcement leaves to them.</summary>
    private const float CheerRoom = 0.66f;

    /// <summary>From a cell's middle down to the rim of a unit's ring, and up to its raised weapon.</summary>
    private const float BelowUnit = 0.6f, AboveUnit = 1.6f;

    /// <summary>Looks at a unit and towards the opponent who is nearest to it.</summary>
    /// <inheritdoc cref="CameraToFocusCellAni"/>
    public void CameraToFight(BattleUnit unit, float goalOrthographicSize) =>
        StartRoutine(CameraTowards(unit, NearestOpponentOf(unit) is { } opponent ? GetBattleCell(opponent.m_Pos) : null, goalOrthographicSize));

    /// <summary>Looks at a unit and towards a cell, so that both are seen unless they are far apart.</summary>
    /// <inheritdoc cref="CameraToFocusCellAni"/>
    public IEnumerator CameraTowards(BattleUnit unit, BattleCell? aim, float goalOrthographicSize)
    {
        if (GetBattleCell(unit.m_Pos) is not { } cell)
            yield break;
        var (place, way) = (cell.Object.Position, ((aim ?? cell).Object.Position - cell.Object.Position) / 2);
        yield return CameraMovingAni(m_BCameraObj, place + way * MathF.Min(1, MostAside / way.Length()) + FocusOffset, goalOrthographicSize);
    }

    /// <summary>Looks at who cheers where the last blow fell. The announcement has the upper part of the screen.</summary>
    /// <param name="goalOrthographicSize">Larger if they need it.</param>
    public IEnumerator CameraToWinners(IEnumerable<BattleUnit> winners, float goalOrthographicSize)
    {
        var living = winners.Where(unit => unit.IsAlive).ToList();
        if (m_NowFocusUnit is not { } last || living.MinBy(unit => SkillAreas.VerticalDistance(unit.m_Pos, last.m_Pos)) is not { } first)
            yield break;
        var group = living.FindAll(unit => SkillAreas.VerticalDistance(unit.m_Pos, first.m_Pos) <= GroupReach);
        var (camera, start) = (m_BCamera.Object, GetBattleCell(first.m_Pos)!.Object.Position);
        var ways = PosToCells(group.Select(unit => unit.m_Pos)).Select(cell => cell.Object.Position - start).ToList();
        var (across, up) = (ways.ConvertAll(way => Vector3.Dot(way, camera.Right)), ways.ConvertAll(way => Vector3.Dot(way, camera.Up)));
        var (low, high) = (up.Min() - BelowUnit, up.Max() + AboveUnit);
        var middle = start + AlongGround(new Vector2((across.Min() + across.Max()) / 2, (low + high) / 2));
        yield return CameraMovingAni(m_BCameraObj, middle, MathF.Max(goalOrthographicSize, (high - low) / 2 / CheerRoom), null);
    }
}
