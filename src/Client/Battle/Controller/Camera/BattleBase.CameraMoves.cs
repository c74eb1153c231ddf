using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>The view glides over the board. Of several moves, the last one wins.</remarks>
public partial class BattleBase
{
    /// <summary>A drag needs so many cells in view to stay where it ends.</summary>
    private const int CellsToStay = 7;

    private static readonly Vector3 FocusOffset = new(0, -2, 0);

    private Routine? _pan;

    /// <summary>The view springs back from a drag that went too far.</summary>
    public bool bLocking { get; private set; }

    /// <inheritdoc cref="CameraToFocusCellAni"/>
    public void CameraToFocusCell(GridPos pos, float goalOrthographicSize = 0, Action? callBack = null) =>
        StartRoutine(CameraToFocusCellAni(pos, goalOrthographicSize, callBack));

    /// <summary>Brings a cell into the middle. Off the board nothing happens, and nobody is called back.</summary>
    /// <param name="goalOrthographicSize">0 keeps the zoom.</param>
    public IEnumerator CameraToFocusCellAni(GridPos pos, float goalOrthographicSize = 0, Action? callBack = null)
    {
        if (GetBattleCell(pos) is { } cell)
            yield return CameraMovingAni(m_BCameraObj, cell.Object.Position + FocusOffset, goalOrthographicSize, callBack);
    }

    public void MoveCameraObj(Vector3 goal, float goalOrthographicSize = 0, Action? callBack = null) =>
        CameraMoving(m_BCameraObj, goal, goalOrthographicSize, callBack);

    public void CameraMoving(SceneObject targetObj, Vector3 goal, float goalOrthographicSize = 0, Action? callBack = null) =>
        StartRoutine(CameraMovingAni(targetObj, goal, goalOrthographicSize, callBack));

    /// <summary>Always runs, however little of the board is seen: it is the way back to it.</summary>
    public IEnumerator CameraMovingAni(SceneObject targetObj, Vector3 goal, float goalOrthographicSize = 0, Action? callBack = null)
    {
        if (HasScene)
        {
            if (targetObj == m_BCameraObj)
                _pan?.Stop();
            var move = TweenPosition.Begin(targetObj, Constants.BATTLE_CAMERAFOCUS_DUR, goal);
            foreach (var camera in goalOrthographicSize > 0 ? targetObj.GetAllBelow<Camera>() : [])
                TweenOrthoSize.Begin(camera.Object, Constants.BATTLE_CAMERAFOCUS_DUR, goalOrthographicSize);
            while (move.IsRunning)
                yield return null;
        }
        callBack?.Invoke();
    }

    public IEnumerator CameraReset()
    {
        if (!HasScene)
            yield break;
        CameraMoving(m_BCamera.Object, m_DefauleCameraV3);
        MoveCameraObj(Vector3.Zero);
    }

    public void MoveWorldCamera(Vector2 delta) => MoveWorldCamera(new Vector3(delta, 0));

    /// <summary>Follows a drag.</summary>
    public void MoveWorldCamera(Vector3 delta)
    {
        if (!HasScene || bLocking)
            return;
        var start = m_BCameraObj.LocalPosition;
        var move = TweenPosition.Begin(m_BCameraObj, Constants.BATTLE_CAMERAFOCUS_DUR, start + StopAtEdge(AlongGround(delta.AsVector2())));
        if (_pan is not { IsRunning: true })
            _pan = StartRoutine(KeepBoardInView(move, start));
    }

    private IEnumerator KeepBoardInView(TweenPosition move, Vector3 start)
    {
        while (move.IsRunning)
        {
            if (CountCellsInView() >= CellsToStay)
                start = m_BCameraObj.LocalPosition;
            yield return null;
        }
        if (CountCellsInView() >= CellsToStay)
            yield break;
        try
        {
            bLocking = true;
            TweenPosition.Begin(m_BCameraObj, Constants.BATTLE_CAMERAFOCUS_DUR / 3, start);
            while (move.IsRunning)
                yield return null;
        }
        finally
        {
            bLocking = false;
        }
    }

    /// <summary>Along the line of sight nothing is seen to move. The rig keeps its height, so that the view turns about its middle.</summary>
    private Vector3 AlongGround(Vector2 seen)
    {
        var camera = m_BCamera.Object;
        var way = camera.Right * seen.X + camera.Up * seen.Y;
        return way - camera.Forward * (way.Y / camera.Forward.Y);
    }

    /// <summary>The middle of the picture never leaves the board: whoever zooms or turns there still sees it.</summary>
    private Vector3 StopAtEdge(Vector3 way)
    {
        if (GetBattleCell(1, 1)?.Object.Position is not { } one || GetBattleCell(MapSize)?.Object.Position is not { } other)
            return way;
        var camera = m_BCamera.Object;
        var middle = camera.Position - camera.Forward * ((camera.Position.Y - one.Y) / camera.Forward.Y);
        return Vector3.Clamp(middle + way, Vector3.Min(one, other) with { Y = middle.Y }, Vector3.Max(one, other) with { Y = middle.Y }) - middle;
    }

    private int CountCellsInView()
    {
        var count = 0;
        foreach (var (_, cell) in m_BattleCells)
            count += cell.IsInView(cell.Object.Position) ? 1 : 0;
        return count;
    }
}
