using System.Numerics;
using Vyr.Engine;
using Vyr.Hub;

namespace MapSpace;

// The player pulls the sea along; the interface steps aside meanwhile.
public sealed partial class MapScreen
{
    private const float LeastDragStep = 8;
    private const float DragPerUnit = 50;
    private const float DragTime = 0.15f;
    private const float FadeTime = 0.25f;

    /// <summary>About as many frames as one step's movement lasts.</summary>
    private const int FramesOfStep = 5;

    private Vector2 _step;
    private int _stepFrames;

    public bool IsDrag { get; private set; }

    private bool MayDrag => !m_bHistroyMode && !m_MapLock && MapWnd is { Lock: false, IsShowStagePage: false }
        && MainScreen.Instance is { MainScreenAnim: false } screen && !screen.HaveAnotherWnd();

    public void Drag(PointerEvent e)
    {
        if (!MayDrag || IsTouch)
            return;
        _step += e.Movement;
        _stepFrames++;
        if (Math.Abs(_step.X) + Math.Abs(_step.Y) < LeastDragStep)
            return;
        // A quick hand cuts each movement short with the next. A slow one doesn't, and would fling the map.
        var way = _step / (DragPerUnit * Math.Min(_stepFrames, FramesOfStep));
        (_step, _stepFrames) = (default, 0);
        if (!IsDrag)
        {
            IsDrag = true;
            TopStatusBar.Instance?.WndTweenA(1, 0, FadeTime, 1);
            MainScreen.Instance!.MoveStripsAside(FadeTime);
        }

        FollowHero(false);
        CameraTweenPos(WorldMapAxisPosition with { X = WorldMapAxisPosition.X - way.X, Z = 0 }, DragTime, checksBorder: true);
        BuoyTweenPos(BuoyY.Position with { X = WorldMapAxisPosition.X, Y = BuoyY.Position.Y - way.Y }, DragTime);
    }

    /// <summary>A drag that has begun ends whatever has happened since, or the status bar would stay away.</summary>
    public void DragEnd()
    {
        (_step, _stepFrames) = (default, 0);
        if (!IsDrag && !MayDrag)
            return;
        IsDrag = false;
        MapWnd?.WndTweenA(0, 1, FadeTime, 1);
        TopStatusBar.Instance?.WndTweenA(0, 1, FadeTime, 1);
        MainScreen.Instance?.PutStripsBack();
    }
}
