using System.Diagnostics;
using Vyr.Engine;

namespace Engine.Tests.Video;

public sealed class VideoPlayerTests : EngineTest
{
    [FactWithFfmpeg]
    public void AFilmIsShownOverAndOverAndABrokenOneNotAtAll()
    {
        var film = Record("color=red:s=32x16:d=0.2[a];color=blue:s=32x16:d=0.2[b];[a][b]concat");
        var screen = new SceneObject("Screen");
        var (image, player) = (screen.Add<Image>(), screen.Add<VideoPlayer>());
        (player.Width, player.Height, player.Clip) = (8, 8, VideoClip.Of(new TextAsset("film", film)));
        Assert.False(image.Enabled);

        foreach (var channel in new[] { 0, 2, 0 })
            Assert.True(Await(() => image.Enabled && image.Sprite!.Picture.Pixels[channel] > 200, 5000));

        player.Clip = VideoClip.Of(new TextAsset("cut off", film[..40]));
        Assert.False(Await(() => image.Enabled, 100));
    }

    private static bool Await(Func<bool> condition, int frames)
    {
        for (var i = 0; i < frames && !condition(); i++, Thread.Sleep(4))
            Loop.Step();
        return condition();
    }

    private static byte[] Record(string picture)
    {
        var file = Path.GetTempFileName();
        using var encoder = Process.Start("ffmpeg", ["-nostdin", "-v", "error", "-y", "-f", "lavfi", "-i", picture, "-f", "mp4", file]);
        encoder.WaitForExit();
        var bytes = File.ReadAllBytes(file);
        File.Delete(file);
        return bytes;
    }

    /// <summary>The sample has no films, so nobody is made to install their decoder.</summary>
    private sealed class FactWithFfmpegAttribute : FactAttribute
    {
        public FactWithFfmpegAttribute()
        {
            if (!(Environment.GetEnvironmentVariable("PATH") ?? "").Split(Path.PathSeparator).Any(folder => File.Exists(Path.Combine(folder, "ffmpeg"))))
                Skip = "This machine has no ffmpeg.";
        }
    }
}
