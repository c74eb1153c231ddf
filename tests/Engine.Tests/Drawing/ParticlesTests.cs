/*
 * Follows one particle effect through its life by counting frames of 1/30 second: sending, dying
 * out, and playing again after its object was switched off and on.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Drawing;

public sealed class ParticlesTests : EngineTest
{
    [Fact]
    public void Particles_are_sent_out_fly_their_life_and_end()
    {
        var particles = new SceneObject("Sparks").Add<Particles>();
        particles.Rate = 30;
        particles.Burst = 5;
        particles.Duration = 1;
        particles.Life = new Vector2(0.5f);

        Step(15);
        // Five at once, and one a frame; none is older than half a second yet.
        Assert.InRange(particles.Count, 19, 20);
        // Frame 31 lies just past the duration of one second, so sending has ended while the last
        // particles still fly.
        Step(16);
        Assert.False(particles.IsSending);
        Assert.True(particles.IsAlive);
        // Another 16 frames are 0.53 seconds, more than the half second that the last particle
        // lives.
        Step(16);
        Assert.False(Particles.AnyAlive(particles.Object));

        particles.Object.Active = false;
        particles.Object.Active = true;
        Step();
        Assert.True(particles.IsAlive, "Switched on again, it plays again.");
    }
}
