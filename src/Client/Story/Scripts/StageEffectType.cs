/*
 * Numbers the transitions for DialogInfo.cStageEffectType; matching forms needn't be neighbours,
 * as WhiteScreenSpStepIn is 8 and WhiteScreenSpStepOut 11.
 */
namespace Assets.Modules.Dialog;

/// <summary>A screen transition.</summary>
public enum StageEffectType : byte
{
    None = 0,
    OpenEye = 1,
    CloseEye = 2,
    EnterDream = 3,
    ExitDream = 4,
    BlackScreenSpStepIn = 5,
    BlackScreenSpStepOut = 6,
    StepBlackToClockwise = 7,
    WhiteScreenSpStepIn = 8,
    BlackScreenStepInOut = 9,
    WhiteScreenStepInOut = 10,
    WhiteScreenSpStepOut = 11,
}
