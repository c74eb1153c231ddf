/*
 * Checks music, voices and effects with small score files that the constructor writes to a
 * temporary folder and registers as an asset source. Sounds start and end as Step moves the engine
 * on, so the tests count steps instead of waiting. The asset sources and the loading mode are
 * static and outlast a test, so Dispose removes the folder from the sources and resets the mode.
 */
using Engine.Tests;
using Vyr.Engine;
using Vyr.Sound;

namespace Client.Tests.Sound;

public sealed class SoundManagerTests : EngineTest
{
    private readonly SoundManager sounds;
    private readonly ContentFolder folder;

    public SoundManagerTests()
    {
        var root = Directory.CreateTempSubdirectory("sounds").FullName;
        foreach (var name in new[] { "Bundles/BGM/one", "Bundles/BGM/two", "Bundles/Sound/click", "Bundles/Voice/hello" })
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.Combine(root, name))!);
            // A single note keeps the clips short enough to end within the 60 steps of the effects
            // test.
            File.WriteAllText(Path.Combine(root, name + ".score"), "track flute\n  c4:1");
        }

        folder = new ContentFolder(root);
        Asset.AddSource(folder);
        Asset.LoadsAtOnce = true;
        sounds = new SceneObject("SoundManager").Add<SoundManager>();
    }

    [Fact]
    public void MusicGoesOnWhenItIsAskedForAgain()
    {
        sounds.PlayBgm("one");
        Step();
        var source = sounds.Object.GetBelow<SoundSource>();
        sounds.PlayBgm("one");
        Step();
        // The same source object shows that the music was not started anew.
        Assert.Same(source, sounds.Object.GetBelow<SoundSource>());
        sounds.PlayBgm("two");
        Step();
        Assert.Equal("two", sounds.GetPlayingBgmName());
        sounds.DestroyBGM();
        Assert.Equal("", sounds.GetPlayingBgmName());
    }

    [Fact]
    public void MusicGivesWayToAVoiceAndComesBack()
    {
        (SoundManager.BgmVolume, SoundManager.BgmUnderVoice) = (0.5f, 0.4f);
        sounds.PlayBgm("one");
        Step(2);
        var music = sounds.Object.GetBelow<SoundSource>()!;
        sounds.PlayVoice("hello");
        Step(8);
        // The music falls to 0.5 × 0.4 = 0.2, while the player's own setting stays at 0.5.
        Assert.Equal((0.2f, 0.5f), (music.Volume, SoundManager.BgmVolume));
        sounds.DestroyVoice();
        Step(8);
        Assert.Equal(0.5f, music.Volume);
    }

    [Fact]
    public void EffectsPlaySideBySideAndLeaveNothingBehind()
    {
        var first = sounds.PlaySound("click");
        var second = sounds.PlaySound("click");
        Step();
        Assert.True(first!.SoundSource!.IsPlaying && second!.SoundSource!.IsPlaying);
        Step(60);
        Assert.Empty(sounds.Object.Children);
        Assert.Null(sounds.PlaySound(""));
    }

    [Fact]
    public void ASoundStoppedWhileItLoadsNeverStartsAndLeavesNothingBehind()
    {
        // Loading has to take time here, or the sound could already play when Stop is called.
        Asset.LoadsAtOnce = false;
        var effect = sounds.PlaySound("click")!;
        effect.Stop();
        Assert.False(effect.IsLoading);
        Step(30);
        Assert.Null(effect.SoundSource);
        Assert.Empty(sounds.Object.Children);
    }

    [Fact]
    public void ALoopThatASceneBroughtAlongEndsWithIt()
    {
        // The manager outlives the change of scene, so the loop can't end merely because its
        // manager is destroyed.
        sounds.Object.Survive();
        var loop = sounds.PlaySound(Asset.Load<SoundClip>("Sound/click"), loop: true, pitch: 1)!;
        Step();
        Assert.True(loop.SoundSource!.IsPlaying);
        Scenes.Load("Next", () => new SceneObject("Ground"));
        Step(2);
        Assert.Null(loop.SoundSource);
    }

    [Fact]
    public void LevelsReachTheirOwnKindOnly()
    {
        sounds.PlayBgm("one");
        var effect = sounds.PlaySound("click");
        Step();
        // The value is cut from 1.7 to 1, which reaches both the playing music and the
        // preferences; the effect keeps its own level.
        SoundManager.BgmVolume = 1.7f;
        Assert.Equal(1, sounds.Object.GetBelow<SoundSource>()!.Volume);
        Assert.Equal(SoundManager.SoundVolume, effect!.SoundSource!.Volume);
        Assert.Equal(1, Preferences.GetFloat("VYR_BGM_Value"));
    }

    public override void Dispose()
    {
        Asset.RemoveSource(folder);
        Asset.LoadsAtOnce = false;
        base.Dispose();
    }
}
