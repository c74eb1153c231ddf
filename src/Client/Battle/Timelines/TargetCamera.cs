/*
 * Names the cameras that TimeLineEditor keeps backgrounds for.
 */
namespace Assets.Modules.Battle;

public enum TargetCamera
{
    BattleCamera = 0,
    SpecialCamera = 1,
    CutInCamera = 2,
}
