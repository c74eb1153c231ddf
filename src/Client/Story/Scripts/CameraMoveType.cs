/*
 * Gives the directions for DialogInfo.cCameraMoveType, with 0 for none.
 */
namespace Assets.Modules.Dialog;

public enum CameraMoveType : byte
{
    None = 0,
    UpToDown = 1,
    DownToUp = 2,
    LeftToRight = 3,
    RightToLeft = 4,
}
