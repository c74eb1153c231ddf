using Assets.Modules.Battle;
using Vyr.Engine;
using Vyr.Ui.Tabs;

namespace Vyr.Tools;

/// <remarks>The two cameras of a step: the one on the portraits, and the one over the map.</remarks>
public sealed partial class DialogEditor
{
    private const int SmallestSize = 1, LargestSize = 5;

    [Wired] private TabBox SubCameraTabBox = null!;
    [Wired] private SceneObject Camera2DSet = null!, Camera3DSet = null!;
    [Wired] private ChoiceButtons CameraBetweenTypePics = null!, CameraMoveTypePics = null!, CameraZoomFuncTypePics = null!;
    [Wired] private Button CameraFocusBtn = null!, CameraFocusCancelBtn = null!, CameraMoveBtn = null!, CameraMoveCancelBtn = null!;
    [Wired] private InputField CameraSizeInputStart = null!, CameraSizeInputFinal = null!;

    private TabbedPages<CameraDetailType> _cameraPages = null!;
    private CellPick _cameraFocus = null!, _cameraMove = null!;

    public enum CameraDetailType { Camera2D, Camera3D, None = 99 }

    private static int ClampSize(int size) => Math.Clamp(size, SmallestSize, LargestSize);

    private void SetUpCamera()
    {
        _cameraPages = new(SubCameraTabBox, [("立繪鏡頭", Camera2DSet), ("戰鬥地圖鏡頭", Camera3DSet)]);
        _stepForm.OneOf(CameraBetweenTypePics, step => ref step.cCameraBetweenType, DialogWnd.SetZoom);
        _stepForm.OneOrNone(CameraMoveTypePics, step => ref step.cCameraMoveType);
        _stepForm.OneOrNone(CameraZoomFuncTypePics, step => ref step.cCameraZoomFuncType);
        _cameraFocus = new CellPick(CameraFocusBtn, CameraFocusCancelBtn, cell => Step?.aCameraFocusPos = cell);
        _cameraMove = new CellPick(CameraMoveBtn, CameraMoveCancelBtn, cell => Step?.aCameraMovePos = cell);
        CameraSizeInputStart.Changed = CameraSizeInputFinal.Changed = _ => SetCamereSize();
        CameraSizeInputStart.Ended = CameraSizeInputFinal.Ended = _ => DropEmptySize();
    }

    private void ShowBoardCamera()
    {
        _cameraFocus.Show(Step?.aCameraFocusPos ?? GridPos.None, CellPick.Spaced);
        _cameraMove.Show(Step?.aCameraMovePos ?? GridPos.None, CellPick.Spaced);
        ShowCameraSize();
    }

    private void ShowCameraSize()
    {
        var size = Step?.aCameraSizeChange ?? 0;
        CameraSizeInputStart.SetSilently(size == 0 ? "" : $"{(size < 10 ? size : ClampSize(size / 10))}");
        CameraSizeInputFinal.SetSilently(size < 10 ? "" : $"{ClampSize(size % 10)}");
    }

    private void SetCamereSize()
    {
        if (Step == null)
            return;
        var (start, final) = (CameraSizeInputStart.ToInt(), CameraSizeInputFinal.ToInt());
        EngineLog.Info(start != null && final != null ? "allget" : (start ?? final) != null ? "bOnlyOne" : "allout");
        if (start != null && final != null)
        {
            Step.aCameraSizeChange = ClampSize(start.Value) * 10 + ClampSize(final.Value);
            ShowCameraSize();
        }
        else if ((start ?? final) is >= SmallestSize and var size)
        {
            Step.aCameraSizeChange = size;
        }
    }

    /// <summary>Only when the designer leaves a box: until then the next size may be on its way.</summary>
    private void DropEmptySize()
    {
        if (Step == null || CameraSizeInputStart.Text + CameraSizeInputFinal.Text is not ("" or "0"))
            return;
        Step.aCameraSizeChange = 0;
        ShowCameraSize();
    }
}
