using System.ComponentModel;
using System.Diagnostics;

namespace Vyr.Engine;

/// <summary>
/// Gives the frames of a film in an endless round. The machine's ffmpeg decodes them: it waits while nobody takes any, and
/// ends by itself when the game is gone.
/// </summary>
internal sealed class VideoDecoder : IDisposable
{
    public const int FramesInSecond = 30;

    private const int MostPixels = 4096 * 4096;

    /// <summary>ffmpeg would go round for ever, at full speed, in a film that has no picture.</summary>
    private static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(20);

    private readonly Process _process;
    private readonly Task _writing;
    private readonly byte[] _next;
    private readonly Stopwatch _waited = Stopwatch.StartNew();
    private Task<bool> _reading;

    private VideoDecoder(Process process, byte[] film, int frameLength)
    {
        (_process, _next) = (process, new byte[frameLength]);
        // It lasts as long as the film is shown: a thread of the pool would be missing to the loads.
        _writing = Task.Factory.StartNew(() => Write(film), CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        _reading = Task.Run(Read);
    }

    /// <summary>No more frames will come: the film is broken.</summary>
    public bool HasFailed => _reading.IsCompleted ? !_reading.Result : _waited.Elapsed > LongestWait;

    /// <summary>Frames cover the size; what stands over is cut off. Nothing on a machine without ffmpeg.</summary>
    public static VideoDecoder? Start(VideoClip clip, int width, int height)
    {
        string[] arguments =
        [
            "-v", "quiet", "-xerror",
            // Films are downloaded: one must not pass for a play list, nor lead to a file or an address.
            "-f", "mov", "-protocol_whitelist", "cache,pipe", "-max_pixels", $"{MostPixels}",
            // The cache lets it go back in the pipe: to begin anew, and from an index that stands at the end.
            "-read_ahead_limit", "-1", "-stream_loop", "-1", "-i", "cache:pipe:0", "-an",
            "-vf", $"fps={FramesInSecond},scale={width}:{height}:force_original_aspect_ratio=increase,crop={width}:{height}",
            "-f", "rawvideo", "-pix_fmt", "rgba", "pipe:1",
        ];
        var start = new ProcessStartInfo("ffmpeg", arguments) { RedirectStandardInput = true, RedirectStandardOutput = true, CreateNoWindow = true };
        try
        {
            return new VideoDecoder(Process.Start(start)!, clip.File.Bytes, width * height * 4);
        }
        catch (Win32Exception)
        {
            return null;
        }
    }

    /// <summary>Copies the next frame, if it is there already.</summary>
    public bool TryTake(byte[] pixels)
    {
        if (_reading is not { IsCompleted: true, Result: true })
            return false;
        _next.CopyTo(pixels, 0);
        _waited.Restart();
        _reading = Task.Run(Read);
        return true;
    }

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _ = Release();
    }

    /// <summary>Beside the frames: a busy machine may not even have begun the last reading.</summary>
    private async Task Release()
    {
        await Task.WhenAll(_writing, _reading).ConfigureAwait(false);
        _process.StandardOutput.Dispose();
        _process.Dispose();
    }

    private void Write(byte[] film)
    {
        try
        {
            using var input = _process.StandardInput.BaseStream;
            input.Write(film);
        }
        catch (IOException)
        {
            // It has ended early, which the reading notices.
        }
    }

    private bool Read() => _process.StandardOutput.BaseStream.ReadAtLeast(_next, _next.Length, throwOnEndOfStream: false) == _next.Length;
}
