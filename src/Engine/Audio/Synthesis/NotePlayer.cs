/*
 * Renders a note and adds it onto what its track's buffers already hold, so that notes may
 * overlap. Play finds the note's span in samples; for each of its one or two tones, Pluck or Sing
 * makes the raw sound, Shape filters it and gives it its rise and fall, and Play mixes it in. The
 * index varies strength and seed from stroke to stroke, yet the same index gives the same sound
 * again.
 */
namespace Vyr.Engine;

/// <summary>Plays one note into the two channels of its track.</summary>
internal static class NotePlayer
{
    // Filters and pitch follow their envelopes in pieces this long; shorter ones can't be heard.
    private const int Piece = 16;

    public static void Play(Instrument instrument, Note note, float secondsPerBeat, int index, float[] left, float[] right, int rate)
    {
        var start = (int)(note.Start * secondsPerBeat * rate);
        var held = note.Length * secondsPerBeat;
        // The release sounds after the held time, and the buffer's end cuts off what is left. A
        // note that starts behind that end gets a negative count, which becomes an empty array
        // below, so nothing is written.
        var count = Math.Min((int)((held + instrument.Release) * rate), left.Length - start);
        // No two strokes of a player are quite alike.
        var strength = note.Strength * instrument.Gain * (0.94f + 0.06f * MathF.Sin(index * 2.4f));
        // A detune of 0.1 gives one tone 0.1 semitones below the note, mostly on the left, and one
        // 0.1 above it, mostly on the right.
        var tones = instrument.Detune > 0 ? 2 : 1;
        for (var tone = 0; tone < tones; tone++)
        {
            var detune = tones == 1 ? 0 : instrument.Detune * (tone == 0 ? -1 : 1);
            var samples = new float[Math.Max(0, count)];
            // A plucked string takes only the note's first pitch; glide, bend and vibrato work in
            // Sing alone.
            if (instrument.Wave == Wave.Pluck)
                Pluck(samples, Frequency(note.Pitch + detune), index, rate);
            else
                Sing(samples, instrument, note, held, detune, (uint)(index * 2 + tone + 1), rate);
            Shape(samples, instrument, held, rate);
            var (toLeft, toRight) = tones == 1 ? (1f, 1f) : tone == 0 ? (0.9f, 0.35f) : (0.35f, 0.9f);
            for (var i = 0; i < samples.Length; i++)
            {
                left[start + i] += samples[i] * strength * toLeft;
                right[start + i] += samples[i] * strength * toRight;
            }
        }
    }

    /// <summary>
    /// Twelve semitones double the frequency: 69 gives 440, 81 gives 880.
    /// </summary>
    private static float Frequency(float pitch) => 440 * MathF.Pow(2, (pitch - 69) / 12);

    private static void Sing(float[] samples, Instrument instrument, Note note, float held, float detune, uint seed, int rate)
    {
        var tone = new Oscillator(instrument.Wave, seed);
        var step = 0f;
        var depth = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % Piece == 0)
            {
                var time = (float)i / rate;
                // Glides evenly over the held time and then stays: from 60 to 64 in 0.5 seconds,
                // the pitch is 62 after 0.25. The lower bound keeps a note without length from
                // dividing by zero.
                var pitch = note.Pitch + (note.EndPitch - note.Pitch) * Math.Min(1, time / Math.Max(0.001f, held)) + detune;
                // After BendTime about a twentieth of the bend is left, since exp(-3) is 0.05.
                if (instrument.BendTime > 0)
                    pitch += instrument.Bend * MathF.Exp(-time * 3 / instrument.BendTime);
                // Players let a note stand before they let it tremble.
                pitch += instrument.VibratoDepth * Math.Min(1, time * 3) * MathF.Sin(MathF.Tau * instrument.VibratoRate * time);
                // The share of one swing that a sample covers: 440 hertz at a rate of 44100 gives
                // about 0.01.
                step = Frequency(pitch) / rate;
                depth = instrument.Depth * MathF.Exp(-time * 3 / Math.Max(0.01f, instrument.Decay));
            }

            samples[i] = tone.Next(step, instrument.Ratio, depth);
        }
    }

    /// <summary>A burst of noise runs round a string as long as one swing of the tone, and loses its edges.</summary>
    private static void Pluck(float[] samples, float frequency, int seed, int rate)
    {
        var length = rate / frequency;
        var noise = new Oscillator(Wave.Noise, (uint)seed + 1);
        // The noise must reach past one swing, because the loop below mixes two earlier samples.
        // At 44100 and 440 hertz, length is 100.23 and size 102; the first mixture, at i = 102,
        // lies at 1.77, between samples 1 and 2.
        var size = (int)length + 2;
        var burst = 0f;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i < size)
            {
                burst += 0.55f * (noise.NextNoise() - burst);
                samples[i] = 1.6f * burst;
                continue;
            }

            // The string's length is no whole number of samples: what lies between two is their mixture.
            var place = i - length;
            var whole = (int)place;
            var part = place - whole;
            var here = samples[whole] + part * (samples[whole + 1] - samples[whole]);
            var before = whole > 0 ? samples[whole - 1] + part * (samples[whole] - samples[whole - 1]) : here;
            // Mixing neighbours dims high tones more with each round, and the factor below 1 lets
            // the whole string die away.
            samples[i] = 0.996f * (0.7f * here + 0.3f * before);
        }
    }

    private static void Shape(float[] samples, Instrument instrument, float held, int rate)
    {
        var low = new VoiceFilter();
        var high = new VoiceFilter();
        var mouth = new Mouth();
        float level = 0, goal = 0;
        // At 44100 the level covers about 2 percent of the remaining way with each sample. The
        // limit of 1 keeps it from overshooting at very low rates.
        var speed = Math.Min(1, 900f / rate);
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % Piece == 0)
            {
                var time = (float)i / rate;
                goal = Level(instrument, time, held);
                // With a lowpass of 1000 and a sweep of 2 the filter starts at 4000 hertz and
                // sinks back towards 1000.
                if (instrument.Lowpass > 0)
                    low.Tune(instrument.Lowpass * MathF.Pow(2, instrument.Sweep * MathF.Exp(-time * 4 / Math.Max(0.01f, instrument.Decay))), 0.8f, rate);
                if (instrument.Highpass > 0)
                    high.Tune(instrument.Highpass, 0.8f, rate);
                if (instrument.Vowels.Length > 0)
                    mouth.Form(instrument.Vowels, time / Math.Max(0.01f, held), rate);
            }

            var sample = samples[i];
            if (instrument.Vowels.Length > 0)
                sample = 3 * mouth.Run(sample);
            if (instrument.Lowpass > 0)
            {
                low.Run(sample);
                sample = low.Low;
            }

            if (instrument.Highpass > 0)
            {
                high.Run(sample);
                sample = high.High(sample);
            }

            if (instrument.Drive > 0)
                sample = MathF.Tanh(sample * (1 + 3 * instrument.Drive)) / (1 + instrument.Drive);
            // The level runs after its goal, so that no change clicks.
            level += (goal - level) * speed;
            // The last 4 milliseconds fall evenly to almost nothing, so a note that the buffer's
            // end cuts short doesn't click either.
            var end = Math.Min(1, (samples.Length - i) / (0.004f * rate));
            samples[i] = sample * level * end;
        }
    }

    private static float Level(Instrument instrument, float time, float held)
    {
        // An attack of 0 skips the division, as no time is below it. With a sustain of 0.7 and a
        // decay of 0.2, the level 0.05 seconds after the attack is 0.7 + 0.3 * exp(-1), about
        // 0.81.
        var level = time < instrument.Attack
            ? time / instrument.Attack
            : instrument.Sustain + (1 - instrument.Sustain) * MathF.Exp(-(time - instrument.Attack) * 4 / Math.Max(0.005f, instrument.Decay));
        // At the end of the release exp(-5) leaves less than 1 percent, so little is lost where
        // the samples stop.
        return time <= held ? level : level * MathF.Exp(-(time - held) * 5 / Math.Max(0.005f, instrument.Release));
    }
}
