/*
 * Sets the alpha or the sorting order of an effect and its direct children, and fades the alpha
 * over time. PartsOf gathers the graphics anew for each call, so a fade also reaches children
 * added while it runs. For an effect that is missing or gone it gives no parts, and the calls do
 * nothing.
 */
using System.Collections;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>An effect is a graphic with further ones on the objects right below it. These treat them as one.</summary>
public static class ParticleSystemExtensions
{
    public static void SetParticleAlpha(this Graphic? particles, float alpha) => particles.OrNone()?.Color = particles!.Color.WithAlpha(alpha);

    public static void SetParticleAlphaContainChild(this WorldGraphic? particles, float alpha)
    {
        foreach (var part in PartsOf(particles))
            part.SetParticleAlpha(alpha);
    }

    public static IEnumerator TweenAlpha(this WorldGraphic? particles, float from, float to, float duration)
    {
        // Ends early when the effect is gone. Fading from 1 to 0 over 2 seconds, it sets 0.75
        // after half a second.
        for (var start = Clock.Time; particles.Alive() && Clock.Time < start + duration;)
        {
            particles.SetParticleAlphaContainChild(float.Lerp(from, to, (float)(Clock.Time - start) / duration));
            yield return null;
        }
        // The loop stops before it reaches the end value, so that is set here; a duration of 0
        // comes straight to this.
        particles.SetParticleAlphaContainChild(to);
    }

    /// <param name="layer">None keeps theirs.</param>
    public static void SetSortingOrder(this WorldGraphic? particles, int order, SortingLayer? layer = null)
    {
        foreach (var part in PartsOf(particles))
            (part.Order, part.SortingLayer) = (order, layer ?? part.SortingLayer);
    }

    private static IEnumerable<WorldGraphic> PartsOf(WorldGraphic? particles) => particles.OrNone() is { } whole
        ? whole.Object.Children.Select(child => child.Get<Particles>()).OfType<WorldGraphic>().Prepend(whole)
        : [];
}
