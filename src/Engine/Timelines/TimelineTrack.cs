namespace Vyr.Engine;

/// <summary>A row of a timeline: its clips are the components beside it. Tracks below it make it a group.</summary>
public sealed class TimelineTrack : Component
{
    /// <summary>Counts when a run begins, for the tracks below as well.</summary>
    public bool Muted { get; set; }

    /// <summary>The object that its clips act on, for clips that ask.</summary>
    public SceneObject? Binding { get; set; }

    public string Name => Object.Name;

    /// <summary>In the order of their starts.</summary>
    public IEnumerable<TimelineClip> Clips => Object.Components.OfType<TimelineClip>().OrderBy(clip => clip.Start);

    public IEnumerable<TimelineTrack> Children => Below(Object);

    internal IEnumerable<TimelineTrack> WithAllBelow => Children.SelectMany(child => child.WithAllBelow).Prepend(this);

    internal bool IsHeard => !Muted && Object.Parent?.Get<TimelineTrack>() is not { IsHeard: false };

    internal static IEnumerable<TimelineTrack> Below(SceneObject holder) =>
        holder.Children.Select(child => child.Get<TimelineTrack>()).OfType<TimelineTrack>();
}
