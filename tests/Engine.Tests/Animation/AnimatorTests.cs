/*
 * Checks the animator on a small scene: Make reads an animation text, hands it to an Animator on a
 * root with one Panel below it, and the first state starts at once. Tests then move the clock with
 * Step, where a plain step is a thirtieth of a second, and read the poses, sprites, event calls or
 * state changes that result. Waiting and Calls are components put beside the animator to receive
 * its events. The last test needs no scene and only reads faulty texts.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests;

public sealed class AnimatorTests : EngineTest
{
    /// <summary>
    /// The name wfx-1 is there to show that frames asked for as 'wf' don't take in names that
    /// merely begin alike.
    /// </summary>
    private static readonly Sprite[] Sprites =
        [.. new[] { "wf-1", "wf-2", "wf-10", "wfx-1", "jf-1" }.Select(name => new Sprite(name, Picture.White, default))];

    [Fact]
    public void PosesObjectsFromWhereTheyStand()
    {
        var animator = Make("""
            state Open
              Panel move linear 0:0,-40 1:0,0
              Panel scale 0:0.5 1:1
              Panel alpha linear 0:0 1:1
              Panel color linear 0:#000000 1:#FFFFFF
            """);
        var panel = animator.Object.Find("Panel")!;
        // A move is added to where the object rests: 20 - 40 = -20. This holds before any step, so
        // the first picture is posed already.
        Assert.Equal(new Vector2(100, -20), panel.Box!.AnchoredPosition);
        // A scale multiplies the object's own, so the mirrored -1 becomes -0.5 and keeps its sign.
        Assert.Equal(new Vector3(-0.5f, 0.5f, 0.5f), panel.LocalScale);
        // 15 steps are half a second, so the offset is -20 and cancels the resting height of 20.
        Step(15);
        Assert.Equal(0, panel.Box.AnchoredPosition.Y, 0.01f);
        // Make gives the Panel no CanvasGroup, so the alpha track has to bring one.
        Assert.Equal(0.5f, panel.Get<CanvasGroup>()!.Alpha, 0.01f);
        Assert.Equal(0.5f, panel.Get<Image>()!.Color.G, 0.01f);
        // Who places the object meanwhile sets its new rest.
        panel.Box.AnchoredPosition = new Vector2(7, 7);
        Step(30);
        Assert.Equal(new Vector2(7, 7), panel.Box.AnchoredPosition);
        Assert.Equal(new Vector3(-1, 1, 1), panel.LocalScale);
        animator.Play("Open");
        // Counts from the new rest: 7 - 40 = -33.
        Assert.Equal(new Vector2(7, -33), panel.Box.AnchoredPosition);
    }

    [Fact]
    public void FramesRunAtTheirRate()
    {
        var animator = Make("sprites Hero\nstate wf loop\n . frames 10 wf\nstate jf\n . frames 10 jf-1 wf-2");
        // Three frames at 10 a second.
        Assert.Equal(0.3f, animator.LengthOf("wf"), 0.001f);
        Assert.Equal("wf-1 wf-2 wf-10 wf-1 wf-2", Watch(5, 0.1f));
        animator.Play("jf");
        // Without a loop the last frame stays.
        Assert.Equal("jf-1 wf-2 wf-2", Watch(3, 0.1f));

        string Watch(int frames, float seconds) => string.Join(' ', Enumerable.Range(0, frames).Select(_ =>
        {
            // Read before the step, so the first name is the one shown at time 0.
            var shown = animator.Get<Image>()!.Sprite!.Name;
            Step(1, seconds);
            return shown;
        }));
    }

    [Fact]
    public void EventsAreCalledOnceAtTheirMoment()
    {
        var animator = Make("state A 1 loop\n at 0 First\n at 1 Last\nstate B 1\n at 0.5 PlayA\n at 0.6 Last");
        var calls = animator.Object.Add<Calls>();
        Step(1, 0.4f);
        // Calls was added after the state had begun and still hears First, so an event at 0 waits
        // for the first step.
        Assert.Equal("First", calls.Take());
        Step(1, 0.4f);
        Assert.Equal("", calls.Take());
        Step(1, 2.4f);
        // Goes from 0.8 to 3.2 and so passes the end of three rounds; each calls Last and then the
        // First of the next round.
        Assert.Equal("Last First Last First Last First", calls.Take());
        animator.Play("B");
        Step(1, 0.8f);
        // The step reaches 0.8, past Last at 0.6, but PlayA has left B by then, so the rest of B's
        // events are dropped.
        Assert.Equal("PlayA", calls.Take());
        Assert.Equal("A", animator.State);
    }

    /// <summary>
    /// Only the first text calls Ready by itself. The others have no such event, place it at 10 in
    /// a state of length 1, or lack the state A altogether; the component must still get its one
    /// call, or it would wait forever.
    /// </summary>
    [Theory]
    [InlineData("state A 1\n at 0.5 Ready")]
    [InlineData("state A 1")]
    [InlineData("state A 1\n at 10 Ready\n then B\nstate B 1")]
    [InlineData("state B 1")]
    public void WhatAComponentWaitsForIsCalledOnceWhateverTheAnimationSays(string text)
    {
        var animator = Make(text);
        var waiting = animator.Object.Add<Waiting>();
        animator.Play("A");
        Step(4, 0.6f);
        Assert.Equal(1, waiting.Calls);
    }

    [Fact]
    public void ChangesFollowSwitchesAndEnds()
    {
        var animator = Make("""
            state Wait loop 1
              when Go !Tired then Run
            state Run 0.5
              then Rest if Tired
              then Wait
            state Rest 1
            """);
        var log = new List<string>();
        // Listening starts after Make, so the log lacks the entry into Wait.
        animator.Left += name => log.Add("-" + name);
        animator.Entered += name => log.Add("+" + name);
        animator.Finished += name => log.Add("=" + name);
        animator.Trigger("Go");
        Step(1, 0.1f);
        Assert.Equal("Run", animator.State);
        Step(1, 0.6f);
        // Ways on are tried in their order: Tired is off, so Rest is passed over and Wait taken.
        Assert.Equal("Wait", animator.State);
        animator.SetSwitch("Tired", true);
        animator.Trigger("Go");
        Step(3, 0.6f);
        // Go asks for Tired to be off, so the trigger changes nothing now.
        Assert.Equal("Wait", animator.State);
        animator.Play("Run");
        Step(1, 0.6f);
        Step(5, 0.5f);
        // Progress counts on past the end. The 0.1 by which the step overshot Run isn't carried
        // over, or this would be 2.6.
        Assert.Equal(2.5f, animator.Progress, 0.001f);
        // Rest ends without a way on and is told finished once, though 2.5 lengths pass; Wait
        // loops and is never told finished.
        Assert.Equal("-Wait +Run =Run -Run +Wait -Wait +Run =Run -Run +Rest =Rest", string.Join(' ', log));
    }

    [Fact]
    public void SwitchedOffItKeepsItsPlaceButItsObjectBeginsAnew()
    {
        var animator = Make("state A 1\nstate B 10");
        animator.Play("B");
        Step(1, 1);
        animator.Enabled = false;
        Step(1, 1);
        animator.Enabled = true;
        Step(1, 1);
        // Two of the three seconds count, 2 / 10 = 0.2; the one spent switched off doesn't.
        Assert.Equal(("B", 0.2f), (animator.State, animator.Progress));
        animator.Object.Active = false;
        animator.Object.Active = true;
        Assert.Equal(("A", 0), (animator.State, animator.Progress));
    }

    [Fact]
    public void APartOfAClipPlaysInBetween()
    {
        var animator = Make("sprites Hero\nstate wf loop\n . frames 1 wf\nstate jf\n . frames 1 jf-1 wf-10 jf-1");
        // Plays from 1 to 2 at double speed, which takes 0.5 seconds: still on after 0.4, over
        // after 0.6, and then the state's own frame shows again.
        animator.PlayOnce(AnimationFile.Read("x", "sprites Hero\nstate jf\n . frames 1 jf-1 wf-10 jf-1", _ => Sprites).Clips[0], 1, 2, 2);
        Assert.Equal("wf-10", animator.Get<Image>()!.Sprite!.Name);
        Step(1, 0.4f);
        Assert.True(animator.IsPlayingOnce);
        Step(1, 0.2f);
        Assert.False(animator.IsPlayingOnce);
        Assert.Equal("wf-1", animator.Get<Image>()!.Sprite!.Name);
    }

    [Fact]
    public void ALayoutNamesItsController()
    {
        using var content = new TempFolder();
        content.Write("GUI/Open.anim", "state Open\n Panel alpha 0:0.5");
        content.Write("GUI/Wnd.xml", """<view><Animator Controller="GUI/Open"/><view name="Panel"/></view>""");
        var source = new ContentFolder(content.Root);
        Asset.AddSource(source);
        var wnd = Layouts.Open("GUI/Wnd");
        // Can go as soon as the layout is open, since the pose at time 0 is already set by then.
        Asset.RemoveSource(source);
        Assert.Equal(0.5f, wnd.Find("Panel")!.Get<CanvasGroup>()!.Alpha);
    }

    [Theory]
    [InlineData("Panel alpha 0:1", "Line 1: 'Panel' needs a state above it.")]
    [InlineData("state A\n Panel alpha", "Line 2: Something is missing after 'alpha'.")]
    [InlineData("state A\n Panel size 0:1", "Line 2: 'size' is none of move,")]
    [InlineData("state A\n Panel alpha 0:1 0:2", "Line 2: Each key must come later")]
    [InlineData("state A\n . frames 8 zz", "Line 2: There is no sprite 'zz'.")]
    [InlineData("state A\n then B", "There is no state 'B' to go on to.")]
    [InlineData("state A\nstate A", "There are two states 'A'.")]
    public void MistakesAreNamedWithTheirLine(string text, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<FormatException>(() => AnimationFile.Read("test", text, _ => Sprites)).Message);

    /// <summary>
    /// The Panel stands off centre and mirrored, so that a pose which replaced its place or scale
    /// instead of building on it would show.
    /// </summary>
    private static Animator Make(string text)
    {
        var root = new SceneObject("Root");
        root.Add<Image>().Object.Add<Box>();
        var panel = new SceneObject("Panel", root);
        panel.Add<Box>().AnchoredPosition = new Vector2(100, 20);
        panel.LocalScale = new Vector3(-1, 1, 1);
        panel.Add<Image>();
        var animator = root.Add<Animator>();
        animator.Controller = AnimationFile.Read("test", text, _ => Sprites);
        return animator;
    }

    public sealed class Waiting : Component
    {
        public int Calls { get; private set; }

        [Awaited("A")]
        public void Ready() => Calls++;
    }

    public sealed class Calls : Component
    {
        private readonly List<string> _calls = [];

        public void First() => _calls.Add("First");

        public void Last() => _calls.Add("Last");

        public void PlayA()
        {
            _calls.Add("PlayA");
            // Changes the state from inside an event, in the middle of the animator's step.
            Get<Animator>()!.Play("A");
        }

        public string Take()
        {
            var taken = string.Join(' ', _calls);
            // Emptied on each take, so a check sees only the calls since the one before.
            _calls.Clear();
            return taken;
        }
    }
}
