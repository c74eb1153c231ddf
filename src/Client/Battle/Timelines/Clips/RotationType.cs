/*
 * Two ways to read a rotation: as an offset or as fixed.
 */
namespace Assets.Modules.Battle;

public enum RotationType
{
    Offset = 0,
    Fixed = 1,
}
