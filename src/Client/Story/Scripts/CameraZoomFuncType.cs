/*
 * Pairs a start and an end distance for DialogInfo.cCameraZoomFuncType.
 */
namespace Assets.Modules.Dialog;

public enum CameraZoomFuncType : byte
{
    None = 0,
    NormalToNear = 1,
    NormalToTooNear = 2,
    NearToNormal = 3,
    TooNearToNormal = 4,
    NormalStepTooNear = 5,
    TooNearStepNormal = 6,
}
