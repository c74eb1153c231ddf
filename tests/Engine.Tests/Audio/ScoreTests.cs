/*
 * Feeds short scores to Synthesizer.Read and checks the pitch and length of the resulting wave,
 * and the messages for faulty scores. Scores that should sound start with Flute, which sets tempo,
 * room, instrument and track, so a test adds only the notes.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class ScoreTests
{
    /// <summary>
    /// At tempo 60 a beat lasts one second, so a4:3 .:1 makes 4 seconds. The closing line break
    /// puts the notes on their own line.
    /// </summary>
    private const string Flute = "tempo 60\nroom 0.1\ninstrument plain sine attack 0.01 release 0.05\ntrack plain step 1\n";

    [Theory]
    [InlineData("a4", 440)]
    [InlineData("[a4]", 440)]
    [InlineData("(a5:0.5)*2", 880)]
    [InlineData("a3>a:1", 220)]
    public void NotesSoundAtTheirPitch(string notes, float frequency)
    {
        var wave = Synthesizer.Read("test", Flute + notes).Wave;
        Assert.Equal(1, wave.Channels);
        var swings = 0;
        // Counts upward zero crossings in the first half second. A tone of 440 gives about 220,
        // doubled to 440, so the tolerance of 8 allows four crossings.
        for (var i = 1; i < wave.Rate / 2; i++)
            swings += wave.Samples[i - 1] < 0 && wave.Samples[i] >= 0 ? 1 : 0;
        Assert.InRange(swings * 2, frequency - 8, frequency + 8);
    }

    [Fact]
    public void MusicIsExactlyAsLongAsItsBars()
    {
        var clip = Synthesizer.Read("test", "loop\n" + Flute + "a4:3 .:1 |");
        Assert.Equal(4, clip.Length);
        Assert.Equal(4, clip.Wave.Length);
    }

    [Theory]
    [InlineData("tempo 60\ntrack nobody\n", "Line 2: There is no instrument 'nobody'.")]
    [InlineData("track flute\nc4 q", "Line 2: 'q' is neither note nor chord.")]
    [InlineData("track flute\n(c4)*2\n(c4\nd4\ntrack flute\nc4", "Line 3: A '(' is never closed.")]
    [InlineData("track flute\nc4:1 |\n", "Line 2: The bar before beat 1")]
    [InlineData("track flute\n$tune", "There is no part 'tune'")]
    [InlineData("track flute\n(((c4)*999)*999)*999", "The track is too long.")]
    [InlineData("tempo 60", "The piece lasts 0 seconds.")]
    public void MistakesAreNamedWithTheirLine(string score, string message) =>
        Assert.Contains(message, Assert.ThrowsAny<FormatException>(() => Synthesizer.Read("test", score)).Message);
}
