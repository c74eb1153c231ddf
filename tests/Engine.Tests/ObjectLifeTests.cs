/*
 * Checks the order in which objects and components live through their steps, on their own, in
 * copies and across scene changes. Probes write each step to a shared log, and TakeLog returns
 * what has gathered there and empties it, so a comparison covers just what happened since the last
 * call. Created, enabled, disabled and destroyed come at once; start and update wait for Step.
 */
using Vyr.Engine;

namespace Engine.Tests;

public class ObjectLifeTests : EngineTest
{
    private sealed class Pair : Template
    {
        public override string Name => "Pair";

        protected override void Build(ObjectBuilder builder)
        {
            builder.Root.Add<Probe>();
            var hidden = builder.AddChild(builder.Root, "Hidden");
            hidden.Add<Probe>();
            // Switched off while being built, so this probe is created with the copy but not
            // enabled.
            hidden.Active = false;
        }
    }

    [Fact]
    public void A_copy_is_created_whole_then_filled_then_started()
    {
        var copy = new Pair().Copy();

        Assert.Equal("Pair(Clone)", copy.Name);
        Assert.Equal("Pair(Clone) created, Hidden created, Pair(Clone) enabled", TakeLog());
        Step();
        Assert.Equal("Pair(Clone) start, Pair(Clone) update", TakeLog());
        copy.Children[0].Active = true;
        Assert.Equal("Hidden enabled", TakeLog());
        copy.Active = false;
        copy.Active = true;
        // Switching the parent reaches the active child as well, parent first.
        Assert.Equal("Pair(Clone) disabled, Hidden disabled, Pair(Clone) enabled, Hidden enabled", TakeLog());
        Step();
        // Hidden has been enabled twice but starts once, and starts come before the frame's
        // updates. The root has started already and only updates.
        Assert.Equal("Hidden start, Pair(Clone) update, Hidden update", TakeLog());
    }

    [Fact]
    public void A_destroyed_object_is_gone_at_once_but_stays_readable()
    {
        var parent = new SceneObject("Parent");
        var child = new SceneObject("Child", parent);
        var probe = child.Add<Probe>();
        TakeLog();

        child.Destroy();

        Assert.Equal("Child disabled, Child destroyed", TakeLog());
        Assert.Empty(parent.Children);
        Assert.False(child.Alive());
        // A destroyed object counts as gone while its data can still be read; switching it on
        // again has no effect and brings no further steps.
        Assert.False(probe.Alive());
        Assert.Null(probe.OrNone());
        Assert.Equal("Child", probe.Object.Name);
        child.Active = true;
        Assert.False(child.Active);
        Step();
        Assert.Equal("", TakeLog());
    }

    [Fact]
    public void A_scene_change_ends_the_old_before_the_new_begins()
    {
        Scenes.Load("One", () => new SceneObject("A").Add<Probe>(), SceneMode.First);
        // Kept has no probe, so it adds nothing to the log; it must still be found after scene One
        // has gone.
        new SceneObject("Kept").Survive();
        Step();
        TakeLog();
        Scenes.Unloaded += scene => Probe.Log.Add($"{scene} unloaded");
        Scenes.Loaded += (scene, mode) => Probe.Log.Add($"{scene} loaded {mode}");

        var two = Scenes.Load("Two", () => new SceneObject("B").Add<Probe>());
        Step();

        Assert.True(two.IsLoaded);
        // The old scene's objects are destroyed and its unloading told before the new scene's
        // builder runs. Loaded follows the building, and the first start comes after that, in the
        // same frame.
        Assert.Equal(
            "A disabled, A destroyed, One unloaded, B created, B enabled, Two loaded Single, B start, B update",
            TakeLog());
        Assert.NotNull(Scenes.FindRoot("Kept"));
    }

    [Fact]
    public void Scenes_asked_for_in_one_frame_stand_beside_each_other_unless_one_takes_the_place_of_all()
    {
        // Ground is loaded in the default mode, which replaces everything asked for before it, so
        // this builder must never run. Sky is additive and joins Ground.
        Scenes.Load("Lost", () => Assert.Fail("It was replaced before it came."));
        Scenes.Load("Ground", () => new SceneObject("A"));
        Scenes.Load("Sky", () => new SceneObject("B"), SceneMode.Additive);
        // This handler throws for both scenes, which makes the two errors below; the handler added
        // after it must be called all the same.
        Scenes.Loaded += (_, _) => throw new InvalidOperationException("broken");
        var loaded = new List<string>();
        Scenes.Loaded += (scene, _) => loaded.Add(scene.Name);

        Step();

        Assert.Equal(["Ground", "Sky"], loaded);
        Assert.Equal(["A", "B"], Scenes.AllRoots().Select(root => root.Name));
        Assert.Equal(2, Errors.Count);
        Errors.Clear();
    }

    [Fact]
    public void An_object_that_is_switched_while_it_comes_alive_still_gets_one_update_a_frame()
    {
        var probe = new SceneObject("Blinking") { Active = false }.Add<Probe>();
        probe.Then = step =>
        {
            if (step != "enabled")
                return;
            // Cleared before switching, or the second enabled step would come back here and switch
            // again without end.
            probe.Then = null;
            probe.Object.Active = false;
            probe.Object.Active = true;
        };
        probe.Object.Active = true;
        TakeLog();

        Step();

        // The probe was enabled twice within one switch, yet it must be listed for updates once.
        // Switching it off afterwards must leave no second entry behind.
        Assert.Equal("Blinking start, Blinking update", TakeLog());
        probe.Object.Active = false;
        TakeLog();
        Step();
        Assert.Equal("", TakeLog());
    }

    [Fact]
    public void An_error_in_a_step_ends_only_that_call()
    {
        new SceneObject("Bad").Add<Probe>().Then = step =>
        {
            if (step is "start" or "update")
                throw new InvalidOperationException(step);
        };
        new SceneObject("Good").Add<Probe>();
        TakeLog();

        Step();

        // The error in start does not keep Bad from its update in the same frame, nor Good from
        // its own steps. Each throw is one logged error.
        Assert.Equal("Bad start, Good start, Bad update, Good update", TakeLog());
        Assert.Equal(2, Errors.Count);
        Errors.Clear();
    }
}
