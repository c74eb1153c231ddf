/*
 * Plays one random input at a time. Fidget mostly writes while a text field is active; otherwise
 * it draws a kind of input and a point, from Choose or Anywhere, and passes them on to Press, Drag
 * or the feed. Notes are written before the press, key or text they name, so the last steps
 * include the one that broke something. Draws share _chance, so an added draw shifts those after
 * it.
 */
using System.Numerics;
using Vyr.Engine;

namespace Client.Tests.Restless;

// What the hands do.
internal sealed partial class RestlessPlayer
{
    /// <summary>
    /// A size listed twice is drawn twice as often, here 2 times in 7.
    /// </summary>
    private static readonly (int Width, int Height)[] Sizes = [(1280, 720), (1280, 720), (960, 720), (1920, 1080), (2560, 1080), (640, 360), (700, 1000)];

    private static readonly string[] Words =
        ["Owls", "Mira", "WELCOME", "BUY1", "7", "0", "-1", "99999999999", " ", "{0} {", "<color=#FF0000>red", "a#b;c%d/e,f|g", "勇者😀", new('W', 300)];

    /// <summary>
    /// Measured from the centre, so x runs from -640 to 640 on a width of 1280. Each read draws a
    /// new point.
    /// </summary>
    private Vector2 Anywhere => new Vector2(_chance.NextSingle() - 0.5f, _chance.NextSingle() - 0.5f) * Screen.Size;

    private void Fidget()
    {
        if (InputField.Current != null && _chance.Next(4) != 0)
        {
            Write();
            return;
        }

        // 0 and 1 are used up before the switch, so "< 5" stands for 2 to 4, and a plain press
        // gets the 66 values from 34 on.
        var kind = _chance.Next(100);
        if (kind == 0)
        {
            var (width, height) = OneOf(Sizes);
            Note($"resize to {width}x{height}");
            Screen.Resize(width, height);
            return;
        }

        if (kind == 1)
        {
            Strike(OneOf(Key.Escape, Key.Space, Key.Enter, Key.Tab));
            return;
        }

        var point = (_chance.Next(12) == 0 ? null : Choose())?.Point ?? Anywhere;
        if (Target.LeavesTheGame(Pointer.HitAt(point)))
            return;
        InputFeed.MoveTo(point);
        var there = $"{Pointer.HitAt(point)} {point:F0}";
        switch (kind)
        {
            case < 5:
                Note($"wheel on {there}");
                InputFeed.Scroll(OneOf(-10, -3, -1, 1, 3, 10));
                Player.Pass(0.04f);
                break;
            case < 14:
                Drag(point, there);
                break;
            case < 20:
                Note($"hold {there}");
                Press(OneOf(0.4f, 0.8f, 2));
                break;
            case < 34:
                Note($"double press {there}");
                Press(0.04f);
                Player.Pass(OneOf(0, 0, 0.1f, 0.2f));
                // The first press may have put something else under the point, so it is tested
                // again.
                if (!Target.LeavesTheGame(Pointer.HitAt(point)))
                    Press(OneOf(0, 0.04f));
                break;
            default:
                Note($"press {there}");
                Press(OneOf(0, 0.04f, 0.1f));
                break;
        }
    }

    private static void Press(float seconds)
    {
        InputFeed.Press();
        Player.Pass(seconds);
        InputFeed.Release();
        Player.Pass(0.04f);
    }

    private void Drag(Vector2 from, string there)
    {
        var to = (_chance.Next(2) == 0 ? Find(_ => 1)?.Point : null) ?? Anywhere * 1.1f;
        Note($"drag {there} to {to:F0}");
        InputFeed.Press();
        // What is carried must often be held first.
        Player.Pass(OneOf(0.04f, 0.04f, 0.6f));
        // The last step is a full 1, so the drag ends exactly at its target.
        for (int frame = 1, frames = OneOf(1, 4, 12); frame <= frames; frame++)
        {
            InputFeed.MoveTo(Vector2.Lerp(from, to, frame / (float)frames));
            Player.Pass(0.04f);
        }

        InputFeed.Release();
        Player.Pass(0.04f);
    }

    private void Write()
    {
        if (_chance.Next(3) == 0)
        {
            Strike(OneOf(Key.Enter, Key.Enter, Key.Backspace, Key.Escape));
            return;
        }

        var words = OneOf(Words);
        Note($"type \"{words[..Math.Min(words.Length, 20)]}\"");
        InputFeed.Type(words);
        Player.Pass(0.04f);
    }

    private void Strike(Key key)
    {
        Note($"key {key}");
        Player.Press(key);
    }
}
