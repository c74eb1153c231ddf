using System.ComponentModel;
using System.Diagnostics;

namespace Vyr.Engine;

/// <summary>Gives the frames of a film in an endless round. The machine's ffmpeg decodes them, and waits while nobody takes any.</summary>
internal sealed class VideoDecoder : IDisposable
{
    public const int FramesInSecond = 30;

    private readonly Process _process;
    private readonly string _file;
    private readonly byte[] _next;
    private Task<bool> _reading;

    private VideoDecoder(Process process, string file, int frameLength)
    {
        (_process, _file, _next) = (process, file, new byte[frameLength]);
        _reading = Task.Run(Read);
    }

    /// <summary>No more frames will come: the file is no film.</summary>
    public bool HasFailed => _reading is { IsCompleted: true, Result: false };

    /// <summary>Frames cover the size; what stands over is cut off. Nothing on a machine without ffmpeg.</summary>
    public static VideoDecoder? Start(VideoClip clip, int width, int height)
    {
        // Through a file, since a film's index may stand at its end.
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, clip.File.Bytes);
        // The format is named, so that downloaded bytes can't pass for a play list that opens other files.
        string[] arguments =
        [
            "-nostdin", "-v", "quiet", "-stream_loop", "-1", "-f", "mov", "-i", file, "-an",
            "-vf", $"fps={FramesInSecond},scale={width}:{height}:force_original_aspect_ratio=increase,crop={width}:{height}",
            "-f", "rawvideo", "-pix_fmt", "rgba", "-",
        ];
        try
        {
            return new VideoDecoder(Process.Start(new ProcessStartInfo("ffmpeg", arguments) { RedirectStandardOutput = true, CreateNoWindow = true })!, file, width * height * 4);
        }
        catch (Win32Exception)
        {
            File.Delete(file);
            return null;
        }
    }

    /// <summary>Copies the next frame, if it is there already.</summary>
    public bool TryTake(byte[] pixels)
    {
        if (_reading is not { IsCompleted: true, Result: true })
            return false;
        _next.CopyTo(pixels, 0);
        _reading = Task.Run(Read);
        return true;
    }

    public void Dispose()
    {
        _process.Kill();
        _reading.Wait();
        _process.WaitForExit();
        _process.Dispose();
        File.Delete(_file);
    }

    private bool Read() => _process.StandardOutput.BaseStream.ReadAtLeast(_next, _next.Length, throwOnEndOfStream: false) == _next.Length;
}
