/*
 * Writes a count and its limit into two pairs of texts and, when the count has changed, replays
 * the pop and then shows the shine if the limit is reached.
 */
using System.Collections;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>How many of a kind are placed, and how many may be. It pops when it changes and shines when it is full.</summary>
public sealed class PartyCount : Component
{
    private static readonly Wait BattleLaunchDelay = Wait.Seconds(0.33f);

    [Wired] private Text CountText = null!;
    [Wired] private Text MaxCountText = null!;
    [Wired("CountText")] private TweenAlpha _fade = null!;
    [Wired("CountText")] private TweenScale _shrink = null!;
    [Wired] private TweenAlpha MaxAni = null!;
    [Wired] private Text FullCountText = null!;
    [Wired] private Text FullMaxCountText = null!;

    private int _shown;
    private Routine? _pop;

    public void Show(int count, int limit)
    {
        // A limit of 0 hides the whole counter.
        Object.Active = limit > 0;
        CountText.Content = FullCountText.Content = $"{count}";
        MaxCountText.Content = FullMaxCountText.Content = $"/{limit}";
        // The texts are already up to date here. While hidden, _shown keeps its old value, so the
        // change can still pop at the next call made when visible.
        if (count == _shown || !Object.IsActiveInScene)
            return;
        _shown = count;
        MaxAni.Object.Active = false;
        // An older pop still waiting would otherwise switch the shine by its outdated isFull.
        _pop?.Stop();
        _pop = StartRoutine(Pop(count == limit));
    }

    private IEnumerator Pop(bool isFull)
    {
        _fade.ResetToPlay();
        _shrink.ResetToPlay();
        yield return BattleLaunchDelay;
        MaxAni.Object.Active = isFull;
        MaxAni.ResetToPlay();
    }
}
