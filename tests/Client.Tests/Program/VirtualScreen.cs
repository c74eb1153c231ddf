using System.Buffers.Binary;
using System.Diagnostics;

namespace Client.Tests;

/// <summary>A display in memory, whose picture can be read as a player would see it.</summary>
public sealed class VirtualScreen : IDisposable
{
    private const int Width = 1280, Height = 720, Step = 20;
    private readonly string _folder = Directory.CreateTempSubdirectory("vyr-screen-").FullName;
    private readonly Process _server;

    public VirtualScreen()
    {
        _server = Process.Start(new ProcessStartInfo("Xvfb", $"-displayfd 1 -screen 0 {Width}x{Height}x24 -nolisten tcp -noreset -fbdir {_folder}")
        {
            RedirectStandardOutput = true,
        })!;
        Name = ":" + _server.StandardOutput.ReadLine();
    }

    /// <summary>What a program finds it by, in the variable DISPLAY.</summary>
    public string Name { get; }

    /// <summary>Where <see cref="Look"/> has the colour of a place, whose numbers are multiples of 20.</summary>
    public static int IndexOf(int x, int y) => (y / Step - 1) * (Width / Step - 1) + x / Step - 1;

    /// <summary>The colours of some places spread over the screen.</summary>
    public int[] Look()
    {
        using var file = new FileStream(Path.Combine(_folder, "Xvfb_screen0"), FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        // A dump of the window system: a header of its own length, 12 bytes for each colour of the palette, the pixels.
        var start = BinaryPrimitives.ReadInt32BigEndian(bytes) + BinaryPrimitives.ReadInt32BigEndian(bytes.AsSpan(76)) * 12;
        var colors = new List<int>();
        for (var y = Step; y < Height; y += Step)
        {
            for (var x = Step; x < Width; x += Step)
                colors.Add(BinaryPrimitives.ReadInt32LittleEndian(bytes.AsSpan(start + (y * Width + x) * 4)) & 0xFFFFFF);
        }

        return [.. colors];
    }

    public void Dispose()
    {
        _server.Kill();
        _server.WaitForExit();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }
}
