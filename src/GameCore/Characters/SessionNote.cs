using System.Globalization;

namespace GameCore.CharactersGameCore;

/// <summary>
/// What client and server tell each other in an echo's text when a lost line is restored, so that each can send again what
/// the other has not received. Echoes themselves do not count. Whoever does not know the note takes it for any other echo.
/// </summary>
/// <param name="Received">The messages since the login that have arrived; <see cref="Unknown"/> if that was forgotten.</param>
/// <param name="Uncounted">How many messages of the login follow, which do not count.</param>
public readonly record struct SessionNote(int Received, int Uncounted = 0)
{
    public const int Unknown = -1;

    private const string Mark = "Session";

    public static SessionNote? Read(string? text) =>
        text?.Split(' ') is [Mark, var received, var uncounted] && TryRead(received, out var count) && TryRead(uncounted, out var rest)
            ? new(count, rest) : null;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Mark} {Received} {Uncounted}");

    private static bool TryRead(string text, out int number) => int.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
}
