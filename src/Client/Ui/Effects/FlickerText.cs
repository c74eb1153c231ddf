/*
 * Crossfades two texts in an endless chain of alpha tweens. SetData writes both and shows the
 * first; if the second is not empty, it starts Change, which fades one out, then the other in, and
 * calls itself with the roles swapped.
 */
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Two lines that take turns.</summary>
public sealed class FlickerText : Component
{
    private const float ShowTime = 1;
    private const float FadeTime = 2;

    [Wired] private Text m_MissionText1 = null!;
    [Wired] private Text m_MissionText2 = null!;
    [Wired] private TweenAlpha m_MissionAlpha1 = null!;
    [Wired] private TweenAlpha m_MissionAlpha2 = null!;

    /// <summary>Without a second line the first one just stands.</summary>
    public void SetData(string text1, string text2)
    {
        m_MissionText1.Content = text1;
        m_MissionText2.Content = text2;
        (m_MissionAlpha1.value, m_MissionAlpha2.value) = (1, 0);
        if (text2.Length > 0)
            Change(m_MissionAlpha1, m_MissionAlpha2);
    }

    /// <summary>
    /// One turn is a delay of 1, a fade out of 2 and a fade in of 2, so 5 in all.
    /// </summary>
    private void Change(TweenAlpha shown, TweenAlpha next) =>
        Fade(shown, ShowTime, 1, 0, () => Fade(next, 0, 0, 1, () => Change(next, shown)));

    private static void Fade(TweenAlpha tween, float delay, float from, float to, Action then)
    {
        tween.style = UITweener.Style.Count;
        (tween.delay, tween.duration, tween.from, tween.to) = (delay, FadeTime, from, to);
        // For one run only, since the same tween gets another follow-up on its next fade.
        tween.AddOnFinishedRunOnce(_ => then());
        tween.ResetToPlay();
    }
}
