/*
 * Gives the values of DialogInfo.cTalkTextEffectType, with 0 for none.
 */
namespace Assets.Modules.Dialog;

public enum TalkTextEffectType : byte
{
    None = 0,
    Big = 1,
    Small = 2,
}
