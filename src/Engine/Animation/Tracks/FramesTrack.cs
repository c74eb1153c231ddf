/*
 * Picks the sprite from the time alone, without remembering the last one shown.
 */
namespace Vyr.Engine;

/// <summary>Shows one sprite after the other.</summary>
internal sealed class FramesTrack(string target, float rate, IReadOnlyList<Sprite> sprites) : AnimationTrack(target)
{
    /// <summary>Sprites a second.</summary>
    public float Rate { get; } = rate;

    public override float Length => sprites.Count / Rate;

    public override void Apply(SceneObject target, float time, RestPose rest)
    {
        // At a rate of 10, 0.3 seconds give about 3.001, so rounding can't fall back to index 2;
        // past the end the last sprite stays.
        if (target.GetBelow<IShowsSprite>(includeInactive: true) is { } view)
            view.Sprite = sprites[Math.Min((int)(time * Rate + 0.001f), sprites.Count - 1)];
    }
}
