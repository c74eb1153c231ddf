/*
 * Filters one sample per Run with two integrators, whose state is _first and _second. Tune must
 * come before the first Run and may be called again between samples, as it leaves that state
 * alone. High needs the same input as the latest Run.
 */
namespace Vyr.Engine;

/// <summary>A filter whose pitch can move while it runs; gives what lies below, around and above it.</summary>
internal struct VoiceFilter
{
    private float _a1;
    private float _a2;
    private float _a3;
    private float _damping;
    private float _first;
    private float _second;

    public float Low { get; private set; }

    public float Band { get; private set; }

    public readonly float High(float input) => input - _damping * Band - Low;

    public void Tune(float frequency, float sharpness, int rate)
    {
        // The clamp keeps the tangent away from its pole at half the rate.
        var g = MathF.Tan(MathF.PI * Math.Clamp(frequency, 20, rate * 0.45f) / rate);
        _damping = 1 / sharpness;
        _a1 = 1 / (1 + g * (g + _damping));
        _a2 = g * _a1;
        _a3 = g * _a2;
    }

    public void Run(float input)
    {
        var rest = input - _second;
        Band = _a1 * _first + _a2 * rest;
        Low = _second + _a2 * _first + _a3 * rest;
        _first = 2 * Band - _first;
        _second = 2 * Low - _second;
    }
}
