/*
 * Adds reverberation in two stages: RunPath feeds the input into parallel delay lines that repeat
 * and fade, then Spread passes their sum through further lines in a row, which smear the echoes.
 * The offset lengthens the delays, so different offsets give different echoes. The output must not
 * be longer than the input.
 */
namespace Vyr.Engine;

/// <summary>The answer of a room: many echoes, too close to be told apart.</summary>
internal static class Room
{
    private static readonly float[] Paths = [0.0297f, 0.0371f, 0.0411f, 0.0437f, 0.0333f, 0.0389f];
    private static readonly float[] Scatter = [0.0051f, 0.0126f, 0.0077f];

    /// <summary>Adds the answer to <paramref name="input"/> onto <paramref name="output"/>.</summary>
    public static void Answer(float[] input, float[] output, float seconds, float offset, int rate)
    {
        var sum = new float[input.Length];
        foreach (var path in Paths)
        {
            var delay = (path + offset) * rate;
            // Each path fades to a thousandth within the given seconds, however long one round is:
            // 0.03 of 1.5 seconds gives 0.87, and 50 rounds of that give 0.001.
            var strength = MathF.Pow(0.001f, (path + offset) / seconds);
            RunPath(input, sum, (int)delay, strength);
        }

        foreach (var path in Scatter)
            Spread(sum, (int)((path + offset / 4) * rate));
        for (var i = 0; i < output.Length; i++)
            output[i] += sum[i];
    }

    private static void RunPath(float[] input, float[] sum, int delay, float strength)
    {
        var line = new float[delay];
        var soft = 0f;
        for (int i = 0, at = 0; i < input.Length; i++)
        {
            // The cell holds what was written one delay ago, so it must be read before it is
            // overwritten.
            var heard = line[at];
            sum[i] += heard * 0.16f;
            // Walls swallow high tones first.
            soft += 0.65f * (heard - soft);
            line[at] = input[i] + soft * strength;
            at = at + 1 == delay ? 0 : at + 1;
        }
    }

    private static void Spread(float[] samples, int delay)
    {
        var line = new float[delay];
        for (int i = 0, at = 0; i < samples.Length; i++)
        {
            var heard = line[at];
            // A single 1 comes out as -0.6 at once and as 0.64 one delay later, then ever weaker.
            var next = samples[i] + 0.6f * heard;
            samples[i] = heard - 0.6f * next;
            line[at] = next;
            at = at + 1 == delay ? 0 : at + 1;
        }
    }
}
