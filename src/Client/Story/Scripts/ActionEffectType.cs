/*
 * Gives the values of DialogInfo.cActionEffectType, which scripts store, so existing numbers must
 * stay.
 */
namespace Assets.Modules.Dialog;

public enum ActionEffectType : byte
{
    None = 0,
    LeftSpeedLine = 1,
    RightSpeedLine = 2,
    UpSpeedLine = 3,
    DownSpeedLine = 4,
    InSpeedLine = 5,
    Blow = 6,
    Slash = 7,
    Casting = 8,
    WaveShake = 9,
    OutSpeedLine = 10,
}
