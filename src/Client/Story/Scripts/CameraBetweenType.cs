/*
 * Gives the values of DialogInfo.cCameraBetweenType; an unset byte means Normal.
 */
namespace Assets.Modules.Dialog;

public enum CameraBetweenType : byte
{
    Normal = 0,
    Near = 1,
    TooNear = 2,
}
