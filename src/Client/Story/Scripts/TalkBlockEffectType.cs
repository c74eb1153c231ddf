/*
 * Gives the values of DialogInfo.cTalkBlockEffectType, with 0 for none.
 */
namespace Assets.Modules.Dialog;

public enum TalkBlockEffectType : byte
{
    None = 0,
    VerticalShake = 1,
    HorizontalShake = 2,
    Combine = 3,
}
