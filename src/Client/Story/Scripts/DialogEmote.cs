/*
 * Numbers the moods in DialogSDHeroInfo.cMoodType; None makes ShowMood close the emote.
 */
namespace Assets.Modules.Dialog;

public enum DialogEmote : byte
{
    None = 0,
    Emotion01 = 1,
    Emotion02 = 2,
    Emotion03 = 3,
    Emotion04 = 4,
    Emotion05 = 5,
    Emotion06 = 6,
    Emotion07 = 7,
    Emotion08 = 8,
    Emotion09 = 9,
    Emotion10 = 10,
    Emotion11 = 11,
}
