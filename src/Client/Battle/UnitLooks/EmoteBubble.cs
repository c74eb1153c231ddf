/*
 * Opens and closes the bubble by scaling it, with a short tween or at once. Both ways end in
 * Settle, which puts the scale exactly at the target and switches the object off if that is
 * Closed.
 */
using System.Numerics;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>The bubble in which a figure of a story shows how it feels.</summary>
public sealed class EmoteBubble : Component
{
    private const float PopTime = 0.1f;

    private static readonly Vector3 Closed = new(0, 0, 1);

    [Wired] private Image m_MoodPic = null!;
    [Wired(".")] private TweenScale m_MoodTweenScale = null!;

    public void Open(Sprite? picture, bool isAnimated)
    {
        m_MoodPic.Show(picture);
        Object.Active = true;
        Scale(Closed, Vector3.One, isAnimated);
    }

    /// <summary>
    /// Only a bubble that is fully open and active in the scene shrinks over time; one still
    /// growing, at 0.6 say, is closed at once.
    /// </summary>
    public void Close(bool isAnimated) => Scale(Vector3.One, Closed, isAnimated && Object.LocalScale.X == 1 && Object.IsActiveInScene);

    protected override void OnCreated() => m_MoodTweenScale.onFinished += _ => Settle();

    private void Scale(Vector3 from, Vector3 to, bool isAnimated)
    {
        (m_MoodTweenScale.from, m_MoodTweenScale.to, m_MoodTweenScale.duration) = (from, to, PopTime);
        if (isAnimated)
            m_MoodTweenScale.ResetToPlay();
        else
            Settle();
    }

    private void Settle()
    {
        m_MoodTweenScale.Enabled = false;
        // The exact end value matters, as Close compares the width with 1.
        Object.LocalScale = m_MoodTweenScale.to;
        Object.Active = m_MoodTweenScale.to != Closed;
    }
}
