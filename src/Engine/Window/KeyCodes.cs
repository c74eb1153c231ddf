namespace Vyr.Engine;

/// <summary>From the window library's key numbers to ours.</summary>
internal static class KeyCodes
{
    // Keys without a character bear their place on the keyboard, marked with this bit.
    private const int PlaceBit = 1 << 30;
    private const int FirstLetterPlace = 4, FirstFunctionPlace = 58;

    private static readonly Dictionary<int, Key> ByPlace = new()
    {
        [73] = Key.Insert, [74] = Key.Home, [75] = Key.PageUp, [77] = Key.End, [78] = Key.PageDown,
        [79] = Key.Right, [80] = Key.Left, [81] = Key.Down, [82] = Key.Up, [88] = Key.Enter,
        [224] = Key.LeftControl, [225] = Key.LeftShift, [226] = Key.LeftAlt, [227] = Key.LeftCommand,
        [228] = Key.RightControl, [229] = Key.RightShift, [230] = Key.RightAlt, [231] = Key.RightCommand,
    };

    /// <param name="place">The key's place on the keyboard.</param>
    /// <param name="code">What the player's layout puts there.</param>
    public static Key? Find(int place, int code) => code switch
    {
        '\b' or '\t' or '\r' or '\x1B' or ' ' or (>= '0' and <= '9') => (Key)code,
        >= 'a' and <= 'z' => (Key)(code - 'a' + 'A'),
        '`' => Key.BackQuote,
        127 => Key.Delete,
        _ when ByPlace.TryGetValue(place, out var key) => key,
        _ when place is >= FirstFunctionPlace and < FirstFunctionPlace + 12 => Key.F1 + (place - FirstFunctionPlace),
        // Letters of other scripts: the Latin letter in the same place, so that shortcuts work.
        > 127 and < PlaceBit when place is >= FirstLetterPlace and < FirstLetterPlace + 26 => Key.A + (place - FirstLetterPlace),
        _ => null,
    };
}
