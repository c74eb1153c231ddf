/*
 * Sends one input through three filters side by side and mixes their bands, which gives a buzz the
 * colour of a vowel. Form sets where the resonances lie and Run takes a single sample. The filters
 * carry their state from sample to sample, so a Mouth serves one tone of one note.
 */
namespace Vyr.Engine;

/// <summary>Three resonances that make a buzz sound like a vowel.</summary>
internal struct Mouth
{
    private VoiceFilter _low;
    private VoiceFilter _middle;
    private VoiceFilter _high;

    /// <summary>Forms the vowels one after the other; <paramref name="share"/> runs from 0 to 1 over the note.</summary>
    public void Form(string vowels, float share, int rate)
    {
        // Staying just below 1 keeps the last pair of vowels in reach. "ao" at a share of 0.5
        // gives place 0.5, and the low resonance lies at 800 + (450 - 800) * 0.5 = 625.
        var place = Math.Clamp(share, 0, 0.9999f) * (vowels.Length - 1);
        var from = Shape(vowels[(int)place]);
        var to = Shape(vowels[Math.Min((int)place + 1, vowels.Length - 1)]);
        var part = place - (int)place;
        _low.Tune(from.Low + (to.Low - from.Low) * part, 8, rate);
        _middle.Tune(from.Middle + (to.Middle - from.Middle) * part, 10, rate);
        _high.Tune(from.High + (to.High - from.High) * part, 12, rate);
    }

    public float Run(float input)
    {
        _low.Run(input);
        _middle.Run(input);
        _high.Run(input);
        return 0.5f * _low.Band + 0.3f * _middle.Band + 0.15f * _high.Band;
    }

    private static (float Low, float Middle, float High) Shape(char vowel) => vowel switch
    {
        'a' => (800, 1200, 2800),
        'e' => (450, 1850, 2600),
        'i' => (300, 2250, 3000),
        'o' => (450, 850, 2700),
        'u' => (320, 700, 2500),
        _ => throw new FormatException($"'{vowel}' is no vowel."),
    };
}
