/*
 * Sums a sound up in one line of text: peak, loudness as a whole and over eight parts, and the
 * balance of its frequency bands. Of mixes the channels into one, from which Loudness and Bands
 * work, while the peak comes from the samples as they are. Bands gets its frequencies from
 * Transform.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Tools.Sound;

/// <summary>Says in one line whether a sound is clipped, silent, dull or shrill, and how its loudness runs.</summary>
internal static class Measures
{
    private static readonly int[] BandEdges = [60, 150, 400, 1000, 2500, 6000, 16000];

    public static string Of(SoundClip clip)
    {
        var mono = new float[clip.Wave.Samples.Length / clip.Wave.Channels];
        // Averages the channels: a stereo pair of 16384 and 0 gives 0.25.
        for (var i = 0; i < clip.Wave.Samples.Length; i++)
            mono[i / clip.Wave.Channels] += clip.Wave.Samples[i] / 32768f / clip.Wave.Channels;
        // Widened to int first, because Math.Abs throws on the short -32768.
        var peak = clip.Wave.Samples.Max(sample => Math.Abs((int)sample)) / 32768f;
        var course = Enumerable.Range(0, 8).Select(part => Loudness(mono.AsSpan(part * mono.Length / 8, mono.Length / 8)));
        return $"{clip.Name,-18} {clip.Length,6:0.00} s  {clip.Wave.Channels} ch  peak {Decibel(peak),5:0.0}  loud {Decibel(Loudness(mono)),5:0.0} dB"
            + $"  course {string.Join(' ', course.Select(level => $"{Decibel(level):0}"))}  bands {string.Join(' ', Bands(mono, clip.Wave.Rate).Select(band => $"{band:0}"))}";
    }

    private static float Loudness(ReadOnlySpan<float> samples)
    {
        var sum = 0.0;
        foreach (var sample in samples)
            sum += sample * sample;
        return (float)Math.Sqrt(sum / Math.Max(1, samples.Length));
    }

    /// <summary>
    /// The floor keeps silence at -100 dB instead of minus infinity; a level of 0.5 gives about -6.
    /// </summary>
    private static double Decibel(double level) => 20 * Math.Log10(Math.Max(level, 1e-5));

    /// <summary>The level of each band against the strongest, in decibels.</summary>
    private static IEnumerable<double> Bands(float[] samples, int rate)
    {
        const int size = 4096;
        var bands = new double[BandEdges.Length - 1];
        // Measures one window in every four, to save time on long sounds. The first is taken even
        // if the sound is shorter, and zeros fill its rest.
        for (var start = 0; start == 0 || start + size <= samples.Length; start += size * 4)
        {
            var wave = new Complex[size];
            for (var i = 0; i < size && start + i < samples.Length; i++)
                wave[i] = samples[start + i] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / size));
            Transform(wave);
            for (var band = 0; band < bands.Length; band++)
            {
                // Entry i stands for i * rate / size hertz. At a rate of 44100, the band from 60
                // to 150 sums entries 5 to 12.
                for (var i = BandEdges[band] * size / rate; i < BandEdges[band + 1] * size / rate; i++)
                    bands[band] += wave[i].Magnitude * wave[i].Magnitude;
            }
        }

        return bands.Select(band => 10 * Math.Log10(Math.Max(band / bands.Max(), 1e-9)));
    }

    /// <summary>
    /// A fast Fourier transform in place: even and odd entries are transformed apart, then joined.
    /// The length must be a power of two, as each call halves it down to 1.
    /// </summary>
    private static void Transform(Span<Complex> wave)
    {
        if (wave.Length == 1)
            return;
        var half = wave.Length / 2;
        var parts = new Complex[wave.Length];
        for (var i = 0; i < half; i++)
            (parts[i], parts[half + i]) = (wave[2 * i], wave[2 * i + 1]);
        Transform(parts.AsSpan(0, half));
        Transform(parts.AsSpan(half));
        for (var i = 0; i < half; i++)
        {
            var turned = parts[half + i] * Complex.FromPolarCoordinates(1, -Math.Tau * i / wave.Length);
            (wave[i], wave[half + i]) = (parts[i] + turned, parts[i] - turned);
        }
    }
}
