namespace Vyr.Engine;

/// <summary>Start and length in beats; pitches in semitones, 60 the middle C. The pitch glides to <paramref name="EndPitch"/>.</summary>
internal readonly record struct Note(float Start, float Length, float Pitch, float EndPitch, float Strength);
