/*
 * Decides whether PlaySound uses the voice call or the plain sound call.
 */
namespace Assets.Modules.Battle;

public enum TimeLineSound
{
    SoundEffect = 0,
    HeroVoice = 1,
}
