/*
 * Plays a tiny generated film through VideoPlayer and checks the picture, the log and the ffmpeg
 * process behind it. Record runs ffmpeg to make the film, so the tests need it on the PATH, and
 * IsOurs reads /proc, so they need Linux. A test calls Play to put a player on _screen, then steps
 * frames until the state it waits for is reached. Note gathers the log for the tests that expect a
 * message.
 */
using System.Diagnostics;
using Vyr.Engine;

namespace Engine.Tests.Video;

public sealed class VideoPlayerTests : EngineTest
{
    /// <summary>
    /// Red for 0.2 seconds, then blue for as long. The array is shared by the tests, so one that
    /// changes bytes must work on a copy.
    /// </summary>
    private static readonly byte[] Film = Record("color=red:s=32x16:d=0.2[a];color=blue:s=32x16:d=0.2[b];[a][b]concat");

    private readonly SceneObject _screen;
    private readonly List<string> _log = [];

    public VideoPlayerTests()
    {
        _screen = new SceneObject("Screen");
        EngineLog.Written += Note;
    }

    private Image Image => _screen.Get<Image>()!;

    public override void Dispose()
    {
        // Without this the log would keep the finished test alive and go on writing to its list.
        EngineLog.Written -= Note;
        base.Dispose();
    }

    [Fact]
    public void AFilmIsShownOverAndOverAndItsDecoderEndsWithIt()
    {
        Play(Film);
        Assert.False(Image.Enabled);
        // Channel 0 is red and 2 is blue. Seeing red a second time proves that the film began
        // again. The bound is 200 and not 255 because encoding changes colours a little.
        foreach (var channel in new[] { 0, 2, 0 })
            StepUntil(() => Image.Enabled && Image.Sprite!.Picture.Pixels[channel] > 200);

        var decoder = Assert.Single(Process.GetProcessesByName("ffmpeg"), IsOurs);
        _screen.Destroy();
        Step();
        Assert.True(decoder.HasExited);
    }

    /// <summary>The pool may be full of loads, which must not hold up the frames.</summary>
    [Fact]
    public void AFilmEndsWithoutAThreadToSpare()
    {
        Play(Film);
        StepUntil(() => Image.Enabled);
        var release = new ManualResetEventSlim();
        ThreadPool.GetMaxThreads(out var most, out var mostPorts);
        // The pool refuses a maximum below the number of processors, so this is the smallest that
        // can be set. As many blocked items then fill it.
        Assert.True(ThreadPool.SetMaxThreads(Environment.ProcessorCount, mostPorts));
        try
        {
            for (var i = 0; i < Environment.ProcessorCount; i++)
                ThreadPool.UnsafeQueueUserWorkItem(_ => release.Wait(), null);
            // By then the film has taken another frame, and its next reading stands behind them.
            var watch = Stopwatch.StartNew();
            StepUntil(() => watch.ElapsedMilliseconds > 500);
            // Destroy runs on a thread of its own, so if it hangs the test fails after five
            // seconds instead of hanging too.
            var ending = new Thread(_screen.Destroy);
            ending.Start();
            Assert.True(ending.Join(TimeSpan.FromSeconds(5)));
        }
        finally
        {
            // The waiting items must be let go, or they would hold pool threads for the rest of
            // the test run.
            release.Set();
            ThreadPool.SetMaxThreads(most, mostPorts);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ABrokenFilmIsGivenUp(bool isCutOff)
    {
        var film = isCutOff ? Film[..40] : [.. Film];
        if (!isCutOff)
        {
            // Its index is whole, its pictures are not.
            var (pictures, index) = (film.AsSpan().IndexOf("mdat"u8) + 4, film.AsSpan().LastIndexOf("moov"u8) - 4);
            // The cleared range starts behind the letters "mdat" and stops before the four length
            // bytes in front of "moov", so both box headers stay whole.
            Array.Clear(film, pictures, index - pictures);
        }

        Play(film);
        StepUntil(() => _log.Contains("The film 'film' can't be decoded."));
        Assert.False(Image.Enabled);
        Assert.DoesNotContain(Process.GetProcessesByName("ffmpeg"), IsOurs);
    }

    [Fact]
    public void WithoutADecoderThePictureStaysOffAndTheLogSaysWhy()
    {
        // Film is read before PATH is emptied, since its first use may be what runs ffmpeg to
        // record it.
        var (film, path) = (Film, Environment.GetEnvironmentVariable("PATH"));
        Environment.SetEnvironmentVariable("PATH", "");
        try
        {
            Play(film);
            Step(3);
        }
        finally
        {
            Environment.SetEnvironmentVariable("PATH", path);
        }

        Assert.False(Image.Enabled);
        Assert.Contains("needs ffmpeg", Assert.Single(_log));
    }

    private static void StepUntil(Func<bool> condition)
    {
        // The decoder works in real time beside the frames, so the loop sleeps between steps and
        // gives up after 15 seconds.
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(4))
        {
            Assert.True(watch.Elapsed.TotalSeconds < 15, "It never happens.");
            Step();
        }
    }

    private static bool IsOurs(Process process)
    {
        try
        {
            return File.ReadLines($"/proc/{process.Id}/status").Contains($"PPid:\t{Environment.ProcessId}");
        }
        catch (IOException)
        {
            // The process may end between being listed and being read; then it is no longer one of
            // ours.
            return false;
        }
    }

    private static byte[] Record(string picture)
    {
        var file = Path.GetTempFileName();
        // The temporary file already exists, hence -y, and its name does not tell the format,
        // hence -f mp4.
        using var encoder = Process.Start("ffmpeg", ["-nostdin", "-v", "error", "-y", "-f", "lavfi", "-i", picture, "-f", "mp4", file]);
        encoder.WaitForExit();
        var bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return bytes;
    }

    private void Play(byte[] film)
    {
        var player = _screen.Add<VideoPlayer>();
        (player.Width, player.Height, player.Clip) = (8, 8, VideoClip.Of(new TextAsset("film", film)));
    }

    private void Note(Norv.Loggers.LogLevel level, string text) => _log.Add(text);
}
