namespace Vyr.Engine;

/// <summary>How notes of a track sound. Times in seconds, pitches in semitones, frequencies in hertz.</summary>
internal sealed record Instrument
{
    public Wave Wave { get; set; }

    public float Attack { get; set; } = 0.005f;

    public float Decay { get; set; } = 0.2f;

    /// <summary>The level held after the decay; 0 for what is struck.</summary>
    public float Sustain { get; set; } = 0.7f;

    public float Release { get; set; } = 0.1f;

    /// <summary>How far two more voices stand off in pitch, one to the left and one to the right.</summary>
    public float Detune { get; set; }

    /// <summary>Everything above is softened; 0 for open.</summary>
    public float Lowpass { get; set; }

    /// <summary>Octaves by which the softening opens at the stroke and closes again with the decay.</summary>
    public float Sweep { get; set; }

    public float Highpass { get; set; }

    public float VibratoRate { get; set; }

    public float VibratoDepth { get; set; }

    /// <summary>The pitch at the stroke, against the note.</summary>
    public float Bend { get; set; }

    /// <summary>How long the pitch takes from there to the note.</summary>
    public float BendTime { get; set; }

    /// <summary>For bells: pitch of the shaking sine as a factor.</summary>
    public float Ratio { get; set; } = 3.5f;

    /// <summary>For bells: strength of the shaking.</summary>
    public float Depth { get; set; } = 2;

    /// <summary>Vowels that the mouth forms one after the other during a note, such as "ao".</summary>
    public string Vowels { get; set; } = "";

    public float Drive { get; set; }

    public float Gain { get; set; } = 1;

    /// <summary>The pitch of strokes that are written without a note.</summary>
    public float Pitch { get; set; } = 60;
}
