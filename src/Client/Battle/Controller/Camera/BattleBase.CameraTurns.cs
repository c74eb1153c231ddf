using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The view turns by quarters, and all that is flat turns with it.</remarks>
public partial class BattleBase
{
    private const int TurnCount = 4;

    /// <summary>The turn is nearly over then.</summary>
    private static readonly Wait TurnDelay = Wait.Seconds(Constants.BATTLE_CAMERAROTE_DUR * 0.8f);

    public CameraRote m_CameraRotationType { get; private set; }

    /// <summary>The turns that the map doesn't allow, by <see cref="CameraRote"/>.</summary>
    public List<bool> m_CameraLocks { get; } = [false, false, false, false];

    /// <summary>Scenery that is in the way from some sides.</summary>
    public List<SetObjAlpha> m_SetObjAlphaList { get; set; } = [];

    private IEnumerable<BattleUnit> ShownUnits => m_AllUnitList.Union(PlayerBirthUnits);

    /// <summary>Turns to the next side that the map allows.</summary>
    /// <param name="bEditor">Tools may look from all sides.</param>
    public void CamereRotation(bool bLeft, bool bEditor = false)
    {
        for (var step = 1; step <= TurnCount; step++)
        {
            var turn = ((int)m_CameraRotationType + (bLeft ? TurnCount - step : step)) % TurnCount;
            if (!bEditor && m_CameraLocks.ElementAtOrDefault(turn))
                continue;
            TurnTo((CameraRote)turn);
            return;
        }
    }

    public IEnumerator CamereRotationAnim(Vector3 start, Vector3 goal)
    {
        TweenRotation.Begin(m_BCameraObj, Constants.BATTLE_CAMERAROTE_DUR, goal).from = start;
        yield return TurnDelay;
        CheckMapObjAlpha();
    }

    public IEnumerator HeroRotationAnim(Vector3 goal)
    {
        foreach (var unit in ShownUnits)
            unit.ApplyCameraRotate(goal);
        foreach (var floorObj in m_AllBattleFloorObjList)
            floorObj.ApplyCameraRotate(goal);
        yield break;
    }

    public IEnumerator CellWArrowRotation(Vector3 goal)
    {
        var focused = AllCells.LastOrDefault(cell => cell.IsFocusedWhite);
        foreach (var cell in AllCells)
        {
            cell.ShowFocusCell(false);
            cell.TurnFocusArrow(goal);
        }
        yield return TurnDelay;
        // The player may have chosen another one meanwhile.
        if (!AllCells.Any(cell => cell.IsFocusedWhite))
            focused.OrNone()?.ShowFocusCell(true);
    }

    public void CheckMapObjAlpha() => CheckMapObjAlphaForCustomRote(m_CameraRotationType);

    public void CheckMapObjAlphaForCustomRote(CameraRote type)
    {
        foreach (var scenery in m_SetObjAlphaList)
            scenery.OrNone()?.CheckToActive(type);
    }

    /// <summary>For timelines, which turn the rig themselves: all that is flat follows at once.</summary>
    /// <param name="keepsTurn">Whether the turn becomes the controller's own.</param>
    public void FaceCamera(Vector3 rigAngles, CameraRote turn, bool keepsTurn)
    {
        if (keepsTurn)
            m_CameraRotationType = turn;
        CheckMapObjAlphaForCustomRote(turn);
        var angles = CameraRote._0.FigureAngles() + new Vector3(rigAngles.Y, rigAngles.X, rigAngles.Z);
        foreach (var unit in m_AllUnitList.Where(unit => unit.Alive()))
        {
            unit.Object.LocalAngles = angles;
            if (unit.aCameraRoteType != turn)
                unit.aCameraRoteType = turn;
        }
        foreach (var floorObj in m_AllBattleFloorObjList.Where(floorObj => floorObj.Alive()))
        {
            if (floorObj.TurnsWithCamera)
                floorObj.Object.LocalAngles = angles;
            if (floorObj.aCameraRoteType != turn)
                floorObj.aCameraRoteType = turn;
        }
    }

    private void TurnTo(CameraRote turn)
    {
        m_CameraRotationType = turn;
        foreach (var unit in ShownUnits)
            unit.aCameraRoteType = turn;
        foreach (var floorObj in m_AllBattleFloorObjList)
            floorObj.aCameraRoteType = turn;
        StartRoutine(CamereRotationAnim(m_BCameraObj.LocalAngles, turn.RigAngles()));
        StartRoutine(HeroRotationAnim(turn.FigureAngles()));
        StartRoutine(CellWArrowRotation(turn.ArrowAngles()));
        UpdateAllCellRotation(turn);
    }
}
