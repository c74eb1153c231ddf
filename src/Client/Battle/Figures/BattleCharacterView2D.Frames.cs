/*
 * Plays a chosen range of the loaded sprites by writing them to the renderer one after another.
 * SetFrameAnime starts BeginRun, which waits for the figure, picks the frames and shows the first;
 * OnUpdate then advances by the clock. The flag m_bUseAnimation decides who is in charge: BeginRun
 * clears it, and EndFrames sets it to halt the run.
 */
using System.Collections;
using Vyr.Engine;

namespace BattleSpace;

/// <remarks>Runs of single frames, during which the animator rests.</remarks>
public sealed partial class BattleCharacterView2D
{
    private static readonly Wait DialogShowDelay = Wait.Seconds(0.1f);

    private bool m_bUseAnimation = true;
    private Sprite[] m_ShowSprites = [];
    private int m_StartIndex;
    private int m_EndIndex;
    private bool m_Loop;
    private float m_FrameRate = 8;
    /// <summary>
    /// Index of the next frame to show, one past the visible one.
    /// </summary>
    private int SpriteIndex;
    private double UpdateTime;

    public void SetFrameAnime(int startIndex, int endIndex, string spriteName, bool loop, float frameRate, bool isDialog)
    {
        if (Object.IsActiveInScene)
            StartRoutine(BeginRun(startIndex, endIndex, spriteName, loop, frameRate, isDialog));
    }

    protected override void OnUpdate()
    {
        if (m_bUseAnimation || m_ShowSprites.Length < 2 || Clock.Time <= UpdateTime)
            return;
        // Adding to the due time, not to the present, keeps the average rate when an update comes
        // late.
        UpdateTime += 1 / m_FrameRate;
        // The end is exclusive. With range 0 to 4, frames 0 to 3 are shown; at 4 a loop returns to
        // the start, while a single run stays on its last frame.
        if (SpriteIndex >= m_EndIndex)
        {
            if (!m_Loop)
                return;
            SpriteIndex = m_StartIndex;
        }
        ShowNextFrame();
    }

    private IEnumerator BeginRun(int start, int end, string name, bool loop, float rate, bool isDialog)
    {
        yield return Wait.Until(() => IsSettled);
        // Ordinal order compares characters, so "w-10" comes before "w-2". Without a match, also
        // after a failed load, the present animation goes on untouched.
        if (string.IsNullOrEmpty(name) || FramesOf(name).OrderBy(sprite => sprite.Name, StringComparer.Ordinal).ToArray() is not [_, ..] frames)
            yield break;
        m_bUseAnimation = false;
        Animator?.Enabled = false;
        (m_ShowSprites, m_Loop, m_FrameRate) = (frames, loop, rate);
        m_StartIndex = Math.Max(start, 0);
        // A negative end means up to the last frame.
        m_EndIndex = end < 0 ? frames.Length : Math.Min(end, frames.Length);
        UpdateTime = Clock.Time + 1 / rate;
        // A lone frame is shown even if the requested start lies beyond it.
        SpriteIndex = frames.Length == 1 ? 0 : m_StartIndex;
        ShowNextFrame();
        yield return DialogShowDelay;
        if (isDialog)
            Color = Color.White;
    }

    /// <summary>The animator shows the figure again.</summary>
    private void EndFrames() => m_bUseAnimation = true;

    private void ShowNextFrame()
    {
        // The renderer exists here, since Load fills m_AllSprites only after finding it.
        if (SpriteIndex < m_ShowSprites.Length)
            m_SpriteRenderer!.Sprite = m_ShowSprites[SpriteIndex++];
    }
}
