using System.Collections;
using Vyr.Engine;
using Vyr.Units;

namespace Vyr.Story;

// A figure is what an animation track is bound to at "UnitArea / its id / the figure". It brings no pictures: its id names them.
public sealed partial class DialogUI
{
    [Wired] private SceneObject UnitArea = null!;

    private readonly List<UnitInfo> unitInfos = [];

    private IEnumerator LoadFigures()
    {
        foreach (var track in director.Tracks.Where(track => track.Get<AnimationCue>() != null))
        {
            if (track.Binding is { Parent: { } holder } figure && holder.Parent?.Name == UnitArea.Name && figure.Get<Animator>() is { } animator
                && uint.TryParse(holder.Name, out var id))
                unitInfos.Add(new UnitInfo(id, track, animator));
        }

        foreach (var load in unitInfos.ToArray().Select(unit => StartRoutine(LoadController(unit))).ToArray())
            yield return load;
        EngineLog.Info("loadControllerEnd = True");
    }

    private IEnumerator LoadController(UnitInfo unit)
    {
        var load = AssetLoader.LoadAsync<AnimatorController>(SDFigures.ControllerPathOf(unit.UnitId));
        yield return load;
        if (load.GetAsset() is { } controller)
            unit.animator.Controller = controller;
        else
            unitInfos.Remove(unit);
    }

    /// <summary>Nobody freezes while the player reads. The timeline takes the figures back with its next frame.</summary>
    private void LetFiguresLoop()
    {
        var time = director.Time;
        foreach (var cues in unitInfos.Select(unit => unit.track.Clips.OfType<AnimationCue>().ToList()))
        {
            var cue = cues.Find(cue => cue.Start < time && time < cue.EndTime) ?? cues.Where(cue => cue.EndTime <= time).MaxBy(cue => cue.EndTime);
            if (cue is { LoopsAfterEnd: true })
                cue.Release();
        }
    }

    private sealed record UnitInfo(uint UnitId, TimelineTrack track, Animator animator);
}
