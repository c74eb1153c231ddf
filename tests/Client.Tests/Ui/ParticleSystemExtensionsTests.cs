/*
 * Checks that alpha and sorting order set on a particle effect reach its direct children and stop
 * there.
 */
using Vyr.Engine;
using Vyr.Ui;

namespace Client.Tests.Ui;

public sealed class ParticleSystemExtensionsTests : Engine.Tests.EngineTest
{
    [Fact]
    public void An_effect_fades_and_sorts_with_the_parts_right_below_it()
    {
        var whole = new SceneObject("whole").Add<Particles>();
        var part = new SceneObject("part", whole.Object).Add<Particles>();
        var deeper = new SceneObject("deeper", part.Object).Add<Particles>();

        whole.SetSortingOrder(7, SortingLayer.Ui);
        whole.StartRoutine(whole.TweenAlpha(1, 0, 1));
        Step(15);
        Assert.InRange(part.Color.A, 0.4f, 0.6f);
        Step(20);

        // Ceiling turns any alpha left above 0 into 1, so a 0 proves a complete fade; the
        // grandchild keeps alpha 1 and order 0.
        Assert.Equal([(0, 7), (0, 7), (1, 0)], new[] { whole, part, deeper }.Select(one => ((int)MathF.Ceiling(one.Color.A), one.Order)));
    }
}
