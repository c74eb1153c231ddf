using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Where input comes in: the host hands on what its devices report, tests write their own. Everything given before a
/// frame is sent, in its order, at that frame's beginning.
/// </summary>
public static class InputFeed
{
    private static readonly List<Action> Waiting = [];

    // Moves come by the dozen; only the last before a press, a release or the frame's end counts.
    private static Vector2? _move;

    /// <summary>Moves the pointer to a pixel, counted from the window's top left corner.</summary>
    public static void Move(float x, float y) => _move = new Vector2(x, y);

    /// <summary>Moves the pointer to a point in design units.</summary>
    public static void MoveTo(Vector2 point)
    {
        var pixel = Screen.ToPixel(point);
        Move(pixel.X, pixel.Y);
    }

    /// <summary>The primary button, or a finger, goes down.</summary>
    public static void Press() => Add(() =>
    {
        // A long frame may hold words, and then the click that ends them.
        InputField.TakeKeys();
        Pointer.Press();
    });

    public static void Release() => Add(Pointer.Release);

    /// <summary>A finger comes down on a point in design units. Only <see cref="Touches"/> hears of it; the pointer is moved and pressed apart.</summary>
    public static void PutFinger(long finger, Vector2 point) => Waiting.Add(() => Touches.Put(finger, point));

    public static void MoveFinger(long finger, Vector2 point) => Waiting.Add(() => Touches.Move(finger, point));

    public static void LiftFinger(long finger) => Waiting.Add(() => Touches.Lift(finger));

    /// <summary>Turns the wheel by notches, up and to the right positive.</summary>
    public static void Scroll(float notches, float sideways = 0) => Add(() => Pointer.Scroll(new Vector2(sideways, notches)));

    /// <summary>A key goes down, or repeats while it is held.</summary>
    public static void Press(Key key) => Add(() => Keyboard.Press(key));

    public static void Release(Key key) => Add(() => Keyboard.Release(key));

    /// <summary>Finished text: of keys, or of an input method.</summary>
    public static void Type(string text)
    {
        InputMethod.IsHelping &= text is not [var letter] || !char.IsAsciiLetter(letter);
        Add(() => Keyboard.Enter(new KeyEntry(Typed: text)));
    }

    /// <summary>The text that an input method is still putting together; empty when it gives up.</summary>
    public static void Compose(string text)
    {
        InputMethod.IsHelping |= text.Length > 0;
        Add(() => Keyboard.Enter(new KeyEntry(Composed: text)));
    }

    internal static void Deliver()
    {
        Keyboard.BeginFrame();
        Pointer.BeginFrame();
        Touches.BeginFrame();
        for (var i = 0; i < Waiting.Count; i++)
            Guard.Run("Input", Waiting[i]);
        Waiting.Clear();
        TakeMove();
        Pointer.EndFrame();
    }

    internal static void Reset()
    {
        Waiting.Clear();
        _move = null;
        Keyboard.Reset();
        Pointer.Reset();
        Touches.Reset();
    }

    private static void Add(Action input)
    {
        if (_move is { } move)
        {
            _move = null;
            Waiting.Add(() => Pointer.Move(move));
        }

        Waiting.Add(input);
    }

    private static void TakeMove()
    {
        if (_move is { } move)
            Pointer.Move(move);
        _move = null;
    }
}
