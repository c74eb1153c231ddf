/*
 * Renders a score to 16-bit samples in a fixed order of stages. Read checks the length and hands
 * over to Play, which has Mix render the tracks and add echo and room. Play then folds the tail of
 * a looping piece onto its start, sets the level, and lets Join turn the floats into shorts. Left
 * and right keep the same length throughout, and nothing is kept between calls.
 */
namespace Vyr.Engine;

/// <summary>Turns scores into sound.</summary>
internal static class Synthesizer
{
    public const string Extension = ".score";
    private const int Rate = 44100;
    private const float LongestSeconds = 1200;

    public static SoundClip Read(AssetFile file) => Read(file.Name, file.ReadText());

    public static SoundClip Read(string name, string text)
    {
        var score = ScoreReader.Read(text);
        var length = score.Beats * score.SecondsPerBeat;
        if (length is <= 0 or > LongestSeconds)
            throw new FormatException($"The piece lasts {length} seconds.");
        // A looping piece is only played when the clip calls the function, so its duration must be
        // known beforehand: it is cut to whole samples just as Play cuts count, and the two must
        // stay alike. Other pieces are played right here.
        return score.Loops
            ? new SoundClip(name, (float)(int)(length * Rate) / Rate, () => Play(score, length))
            : new SoundClip(name, Play(score, length));
    }

    private static SoundWave Play(Score score, float length)
    {
        var tail = score.Tracks.Max(track => track.Instrument.Release) + Fade(score);
        var count = (int)(length * Rate);
        var (left, right) = Mix(score, count + (int)(tail * Rate));
        // Before the level is set, because folding the tail back makes the start louder.
        if (score.Loops)
            (left, right) = (Wrap(left, count), Wrap(right, count));
        Level.Set(left, right, score.Volume, Rate);
        return new SoundWave(Rate, IsMono(left, right) ? 1 : 2, Join(left, right, score.Loops));
    }

    /// <summary>How long room and echoes go on after the last note.</summary>
    private static float Fade(Score score) => Math.Max(
        score.Tracks.Any(track => track.Reverb > 0) ? score.ReverbTime : 0,
        score.Tracks.Any(track => track.Echo > 0) ? score.EchoBeats * score.SecondsPerBeat * 6 : 0);

    private static (float[] Left, float[] Right) Mix(Score score, int count)
    {
        float[] left = new float[count], right = new float[count], room = new float[count], echo = new float[count];
        // The players play side by side, but are always added up in the same order: sums of floats depend on it.
        foreach (var (track, trackLeft, trackRight) in SideBySide.Select(score.Tracks, track => Play(track, score, count)))
        {
            // The nearer side keeps full volume and only the other drops: Pan 0.5 gives 0.5 left
            // and 1 right, Pan 0 gives 1 and 1.
            var toLeft = track.Volume * MathF.Min(1, 1 - track.Pan);
            var toRight = track.Volume * MathF.Min(1, 1 + track.Pan);
            for (var i = 0; i < count; i++)
            {
                left[i] += trackLeft[i] * toLeft;
                right[i] += trackRight[i] * toRight;
                // What goes to room and echo ignores Pan, but follows Volume.
                var both = (trackLeft[i] + trackRight[i]) * 0.5f * track.Volume;
                room[i] += both * track.Reverb;
                echo[i] += both * track.Echo;
            }
        }

        // Echoes come before the room, since they add to its input.
        if (score.Tracks.Any(track => track.Echo > 0))
            AddEchoes(echo, left, right, room, (int)(score.EchoBeats * score.SecondsPerBeat * Rate));
        if (score.Tracks.Any(track => track.Reverb > 0))
        {
            Room.Answer(room, left, score.ReverbTime, 0, Rate);
            Room.Answer(room, right, score.ReverbTime, 0.0013f, Rate);
        }

        return (left, right);
    }

    private static (Track Track, float[] Left, float[] Right) Play(Track track, Score score, int count)
    {
        float[] left = new float[count], right = new float[count];
        for (var i = 0; i < track.Notes.Count; i++)
            NotePlayer.Play(track.Instrument, track.Notes[i], score.SecondsPerBeat, i, left, right, Rate);
        return (track, left, right);
    }

    /// <summary>Echoes go from side to side, each weaker, and sound in the room too.</summary>
    private static void AddEchoes(float[] source, float[] left, float[] right, float[] room, int delay)
    {
        var strength = 0.6f;
        // Odd rounds go right, even ones left, at 0.6, 0.3, 0.15 and so on. Fade counts on these
        // same six rounds for the length of the tail.
        for (var round = 1; round <= 6; round++, strength *= 0.5f)
        {
            var side = round % 2 == 0 ? left : right;
            for (var i = round * delay; i < source.Length; i++)
            {
                side[i] += source[i - round * delay] * strength;
                room[i] += source[i - round * delay] * strength * 0.2f;
            }
        }
    }

    private static float[] Wrap(float[] samples, int count)
    {
        var wrapped = samples[..count];
        // The remainder lets a tail longer than the piece go round several times: with a count of
        // 4, sample 9 lands on 1.
        for (var i = count; i < samples.Length; i++)
            wrapped[i % count] += samples[i];
        return wrapped;
    }

    private static bool IsMono(float[] left, float[] right) => left.AsSpan().SequenceEqual(right);

    private static short[] Join(float[] left, float[] right, bool loops)
    {
        var count = left.Length;
        // Cuts the silent end, but leaves at least one sample. Loops keep their exact length, or
        // they would come round too early.
        while (!loops && count > 1 && MathF.Abs(left[count - 1]) < 0.0005f && MathF.Abs(right[count - 1]) < 0.0005f)
            count--;
        // Compares the whole arrays, as Play does for the channel count, so that both decide
        // alike.
        var mono = IsMono(left, right);
        var samples = new short[mono ? count : count * 2];
        for (var i = 0; i < count; i++)
        {
            if (mono)
            {
                samples[i] = ToShort(left[i]);
                continue;
            }

            samples[i * 2] = ToShort(left[i]);
            samples[i * 2 + 1] = ToShort(right[i]);
        }

        return samples;
    }

    /// <summary>
    /// The clamp keeps the product within a short: 1 gives 32767, -1 gives -32767, and louder
    /// samples are cut off there.
    /// </summary>
    private static short ToShort(float sample) => (short)MathF.Round(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
