namespace Vyr.Engine;

/// <summary>A piece of music or an effect, read and ready to be played.</summary>
internal sealed class Score
{
    public float Tempo { get; set; } = 100;

    /// <summary>The piece leads back into its beginning: what still sounds at the end sounds there.</summary>
    public bool Loops { get; set; }

    public float Volume { get; set; } = 1;

    /// <summary>Seconds that the room answers.</summary>
    public float ReverbTime { get; set; } = 1.8f;

    /// <summary>Beats between echoes.</summary>
    public float EchoBeats { get; set; } = 0.75f;

    public List<Track> Tracks { get; } = [];

    public float Beats => Tracks.Count == 0 ? 0 : Tracks.Max(track => track.Beats);

    public float SecondsPerBeat => 60 / Tempo;
}
