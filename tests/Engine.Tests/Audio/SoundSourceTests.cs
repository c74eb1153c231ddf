/*
 * Checks when a SoundSource counts as playing, using a silent clip of one second and stepped
 * frames in place of a sound device.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class SoundSourceTests : EngineTest
{
    private readonly SoundSource _source;

    public SoundSourceTests()
    {
        _source = new SceneObject("Music").Add<SoundSource>();
        // 1000 samples at a rate of 1000 in one channel last exactly one second.
        _source.Clip = new SoundClip("One second", new SoundWave(1000, 1, new short[1000]));
    }

    [Fact]
    public void PlaysToTheEndOfItsClipWithoutADevice()
    {
        _source.Play();
        // The clip ends between steps 29 and 31, so a step is about a thirtieth of a second.
        Step(29);
        Assert.True(_source.IsPlaying);
        Step(2);
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void GoesOnWhenItLoopsOrIsPausedAndEndsWhenSwitchedOff()
    {
        _source.Loop = true;
        _source.Play();
        Step(100);
        Assert.True(_source.IsPlaying);
        _source.Loop = false;
        _source.Pause();
        Step(100);
        Assert.True(_source.IsPlaying);
        _source.Object.Active = false;
        Assert.False(_source.IsPlaying);
    }

    [Fact]
    public void TimeScaleDoesNotTouchSoundButPitchDoes()
    {
        Clock.Scale = 0;
        // Double pitch halves the clip to about 15 steps, so 16 are enough.
        _source.Pitch = 2;
        _source.Play();
        Assert.True(_source.IsPlaying);
        Step(16);
        Assert.False(_source.IsPlaying);
    }
}
