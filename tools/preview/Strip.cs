using System.Numerics;
using Vyr.Engine;

namespace Vyr.Tools.Preview;

/// <summary>A battle's timeline as frames at even distances, in reading order; the last one shows what is left after its end.</summary>
internal static class Strip
{
    private const int Columns = 4;
    private const int BytesPerPixel = 4;

    public static Picture Take(OffScreen screen, string timeline, Options options)
    {
        var template = Asset.Load<Template>(timeline) ?? throw new InvalidOperationException($"There is no timeline '{timeline}'.");
        SampleGame.Start();
        var action = new SampleAction(options.Facing, options.Hero);
        action.Battle.m_OldCameraSize = action.Battle.m_BCamera.Size /= options.Zoom;
        // The camera looks at the ground; the show is around the heads.
        action.Battle.m_BCameraObj.Position += new Vector3(0, 1.4f, 0);
        var show = action.Cast(template, options.Outcome);
        var player = show.Director!;
        var length = player.Duration;
        show.EndFunc = ended => ended.Object.Destroy();
        show.Play();

        var frames = new List<Picture>();
        for (var i = 1; i <= options.Strip; i++)
        {
            var moment = i == options.Strip ? float.MaxValue : length * i / options.Strip;
            while (!show.IsTimeLineEnd && !show.Pause && player.Time < moment)
                Loop.Step(1f / 120);
            frames.Add(screen.Draw());
        }

        Loop.End();
        return Join(frames);
    }

    internal static Picture Join(List<Picture> frames)
    {
        var (width, height) = (frames[0].Width, frames[0].Height);
        var columns = Math.Min(Columns, frames.Count);
        var rows = (frames.Count + columns - 1) / columns;
        var line = width * BytesPerPixel;
        var pixels = new byte[line * columns * height * rows];
        for (var i = 0; i < frames.Count; i++)
        {
            // The last line and column stay empty and part the frames.
            for (var y = 0; y < height - 1; y++)
                Array.Copy(frames[i].Pixels, y * line, pixels, ((i / columns * height + y) * columns + i % columns) * line, line - BytesPerPixel);
        }

        return new Picture(width * columns, height * rows, pixels);
    }
}
