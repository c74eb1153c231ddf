namespace Vyr.Engine;

/// <summary>Stands on a track and makes one result of its clips, once in every evaluation and after all clips.</summary>
public abstract class TimelineMixer : Component
{
    /// <param name="clips">All of the track; those that don't play have the weight 0.</param>
    /// <param name="binding">The object that the track is bound to.</param>
    protected abstract void Mix(IEnumerable<TimelineClip> clips, SceneObject? binding);

    internal void Evaluate()
    {
        if (Get<TimelineTrack>() is { } track)
            Mix(track.Clips, track.Binding.OrNone());
    }
}
