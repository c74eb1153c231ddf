namespace Vyr.Engine;

/// <summary>Brings sounds to one loudness, so that none of the game's sounds jumps out, and keeps peaks from clipping.</summary>
internal static class Level
{
    private const float Loudness = 0.16f;
    private const float Highest = 0.9f;

    public static void Set(float[] left, float[] right, float volume, int rate)
    {
        var loudest = LoudestMoment(left, right, rate);
        if (loudest <= 0)
            return;
        var factor = Loudness / loudest * volume;
        Scale(left, factor);
        Scale(right, factor);
    }

    private static void Scale(float[] samples, float factor)
    {
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = samples[i] * factor;
            var size = MathF.Abs(sample);
            // Peaks bend towards the limit instead of being cut off.
            if (size > 0.5f)
                sample = MathF.CopySign(0.5f + (Highest - 0.5f) * MathF.Tanh((size - 0.5f) / (Highest - 0.5f)), sample);
            samples[i] = sample;
        }
    }

    private static float LoudestMoment(float[] left, float[] right, int rate)
    {
        // The ear adds up about this long; a shorter sound must be louder to seem as loud.
        var window = rate / 5;
        double loudest = 0, sum = 0;
        for (var i = 0; i < left.Length; i++)
        {
            sum += Power(i);
            if (i >= window)
                sum -= Power(i - window);
            loudest = Math.Max(loudest, sum);
        }

        return (float)Math.Sqrt(loudest / window);

        double Power(int i) => (left[i] * (double)left[i] + right[i] * (double)right[i]) / 2;
    }
}
