using System.Numerics;
using Vyr.Engine;

namespace Vyr.Hub;

// What fades and slides on the main screen besides its pages.
public sealed partial class MainScreen
{
    private const float SecretColorTime = 0.5f;
    private const float QuickFade = 0.1f;
    private const float SlowFade = 0.2f;

    /// <summary>The secret area's picture; it darkens while a window that was opened from there lies over the map.</summary>
    [Wired] private Image SecretBlock = null!;

    [Wired("SecretBlock")] private TweenAlpha SecretBlockTwnA = null!;
    [Wired] private Image RoomBlock = null!;
    [Wired] private TweenAlpha DrawCardBg = null!;
    [Wired] private TweenAlpha RightSecretAreaEyes = null!;

    private TweenAlpha? m_MainCanvasTwnA;
    private TweenPosition m_MapMoveAreaLeftTwnP = null!;
    private TweenPosition m_MapMoveAreaRightTwnP = null!;

    /// <summary>Fades everything that stands on the main canvas; faded out, it takes no input.</summary>
    public void MainCanvasTweenA(float from, float to, float duration, int playCount)
    {
        if (m_MainCanvasTwnA != null)
            Replay(m_MainCanvasTwnA, from, to, duration, playCount);
    }

    /// <summary>Takes the strips by which pages are pulled out of the way of a drag on the map.</summary>
    public void MoveStripsAside(float duration)
    {
        var (left, right, way) = (MapMoveAreaLeft.LocalPosition, MapMoveAreaRight.LocalPosition, new Vector3(UIScreenSideWidth, 0, 0));
        MapMoveAreaLeftTweenP(left, left - way, duration);
        MapMoveAreaRightTweenP(right, right + way, duration);
    }

    public void MapMoveAreaLeftTweenP(Vector3 from, Vector3 to, float duration, int playCount = 1, bool worldSpace = false) =>
        Slide(m_MapMoveAreaLeftTwnP, from, to, duration, playCount, worldSpace);

    public void MapMoveAreaRightTweenP(Vector3 from, Vector3 to, float duration, int playCount = 1, bool worldSpace = false) =>
        Slide(m_MapMoveAreaRightTwnP, from, to, duration, playCount, worldSpace);

    public void PutStripsBack()
    {
        foreach (var strip in new[] { m_MapMoveAreaLeftTwnP, m_MapMoveAreaRightTwnP }.Where(strip => strip.from != strip.to))
            (strip.Enabled, strip.value, strip.to) = (false, strip.from, strip.from);
    }

    public void SetSecretColor(Color color) => TweenColor.Begin(SecretBlock.Object, SecretColorTime, color);

    public void SetSecretAlpha(bool display) => SecretBlockTwnA.ResetToPlay(display);

    /// <summary>Shows the place of the summoning instead of the secret area's own.</summary>
    public void ChangeDrawCardBG(bool display)
    {
        DrawCardBg.duration = display ? QuickFade : SlowFade;
        RightSecretAreaEyes.duration = display ? SlowFade : QuickFade;
        DrawCardBg.ResetToPlay(display);
        RightSecretAreaEyes.ResetToPlay(!display);
    }

    /// <summary>The main canvas begins unseen; it fades in when there is something to see.</summary>
    private void PrepareFades()
    {
        var group = Object.GetOrAdd<CanvasGroup>();
        m_MainCanvasTwnA = Object.GetOrAdd<TweenAlpha>();
        m_MainCanvasTwnA.Enabled = false;
        m_MainCanvasTwnA.value = 0;
        m_MainCanvasTwnA.onFinished += _ => group.BlocksPointer = group.Alpha != 0;
        m_MapMoveAreaLeftTwnP = GetStripTween(MapMoveAreaLeft);
        m_MapMoveAreaRightTwnP = GetStripTween(MapMoveAreaRight);
    }

    private static TweenPosition GetStripTween(SceneObject strip)
    {
        var tween = strip.GetOrAdd<TweenPosition>();
        tween.Enabled = false;
        return tween;
    }

    private static void Replay(TweenAlpha tween, float from, float to, float duration, int playCount)
    {
        (tween.from, tween.to) = (from, to);
        Replay(tween, duration, playCount);
    }

    private static void Slide(TweenPosition tween, Vector3 from, Vector3 to, float duration, int playCount, bool worldSpace)
    {
        (tween.from, tween.to, tween.worldSpace) = (from, to, worldSpace);
        Replay(tween, duration, playCount);
    }

    private static void Replay(UITweener tween, float duration, int playCount)
    {
        (tween.duration, tween.playCount, tween.style) = (duration, playCount, UITweener.Style.Count);
        tween.ResetToPlay();
    }
}
