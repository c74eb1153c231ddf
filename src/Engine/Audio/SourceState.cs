namespace Vyr.Engine;

/// <summary>How a source wants its clip to be heard, shared with the voice that plays it.</summary>
internal sealed class SourceState
{
    public bool Loop { get; set; }

    public float Pitch { get; set; } = 1;

    public float Volume { get; set; } = 1;

    public bool Muted { get; set; }

    public bool Paused { get; set; }
}
