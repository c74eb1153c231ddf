/*
 * Moves a phase from 0 to 1 through each swing and reads the chosen wave at that place. Next must
 * be called once a sample on the same variable, since a copy of the struct would go on by itself.
 * The seed sets the first phase and the noise, so equal seeds sound equal.
 */
namespace Vyr.Engine;

/// <summary>Makes the bare tone of one voice.</summary>
internal struct Oscillator(Wave wave, uint seed)
{
    private double _phase = (seed % 1000) / 1000.0;
    private double _shake;
    private uint _noise = seed * 2654435761u + 1;

    public float Next(float step, float ratio, float depth)
    {
        _phase += step;
        _phase -= Math.Floor(_phase);
        var phase = (float)_phase;
        switch (wave)
        {
            case Wave.Triangle:
                return 1 - 4 * MathF.Abs(phase - 0.5f);
            case Wave.Saw:
                return 2 * phase - 1 - Corner(phase, step);
            case Wave.Square:
                // A square jumps up at 0 and down at 0.5. Shifted by half a swing, the second jump
                // lies at 0 too, where Corner expects it.
                var half = phase + 0.5f;
                return (phase < 0.5f ? 1 : -1) + Corner(phase, step) - Corner(half >= 1 ? half - 1 : half, step);
            case Wave.Noise:
                return NextNoise();
            case Wave.Bell:
                _shake += step * ratio;
                _shake -= Math.Floor(_shake);
                return MathF.Sin(MathF.Tau * phase + depth * MathF.Sin(MathF.Tau * (float)_shake));
            default:
                return MathF.Sin(MathF.Tau * phase);
        }
    }

    public float NextNoise()
    {
        _noise ^= _noise << 13;
        _noise ^= _noise >> 17;
        _noise ^= _noise << 5;
        return _noise / (float)uint.MaxValue * 2 - 1;
    }

    /// <summary>Rounds the jump of a wave, which would otherwise ring at frequencies that it does not have.</summary>
    private static float Corner(float phase, float step)
    {
        // With a step of 0.01 and a phase of 0.005, t is 0.5 and the result -0.25, which lifts a
        // saw from -0.99 to -0.74.
        if (phase < step)
        {
            var t = phase / step;
            return t + t - t * t - 1;
        }

        if (phase > 1 - step)
        {
            var t = (phase - 1) / step;
            return t * t + t + t + 1;
        }

        return 0;
    }
}
