/*
 * Tells a zoom from a return; Zoom is the default.
 */
namespace Assets.Modules.Battle;

public enum ZoomType
{
    Zoom = 0,
    BackToOrigin = 1,
}
