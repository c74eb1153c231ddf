/*
 * Two ways to read a scale: as an offset or as fixed.
 */
namespace Assets.Modules.Battle;

public enum ScaleType
{
    Offset = 0,
    Fixed = 1,
}
