namespace Vyr.Engine;

/// <summary>One player of a score.</summary>
internal sealed class Track(Instrument instrument)
{
    public Instrument Instrument { get; } = instrument;

    public float Volume { get; set; } = 1;

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; set; }

    public float Reverb { get; set; }

    public float Echo { get; set; }

    public float Beats { get; set; }

    public List<Note> Notes { get; } = [];
}
