using System.Globalization;
using System.Text;

namespace GameCore;

/// <summary>Names of players and guilds as they are kept: nobody has one that can't be seen, or another's with a hidden letter in it.</summary>
public static class NameText
{
    /// <summary>Leaves out what nobody sees, makes every blank the usual one, and one letter of a letter and its accent.</summary>
    public static string Tidy(string? name)
    {
        var seen = new StringBuilder();
        foreach (var letter in (name ?? "").EnumerateRunes())
        {
            if (Rune.GetUnicodeCategory(letter) is UnicodeCategory.SpaceSeparator)
                seen.Append(' ');
            else if (letter.IsBmp && seen.Length > 0 && AccentedLetters.Join(seen[^1], (char)letter.Value) is { } joined)
                seen[^1] = joined;
            else if (!IsUnseen(letter))
                seen.Append(letter);
        }

        return seen.ToString();
    }

    /// <summary>Whether two names look the same, apart from capitals. Older ones may still be untidy.</summary>
    public static bool IsSame(string name, string other) => Tidy(name).Equals(Tidy(other), StringComparison.OrdinalIgnoreCase);

    /// <summary>Format letters, and those of other kinds that leave no mark: joiners, fillers, selectors and the empty braille cell.</summary>
    private static bool IsUnseen(Rune letter) =>
        Rune.GetUnicodeCategory(letter) is UnicodeCategory.Format || (Rune.IsControl(letter) && !Rune.IsWhiteSpace(letter))
        || letter.Value is 0x34F or 0x115F or 0x1160 or 0x17B4 or 0x17B5 or (>= 0x180B and <= 0x180F) or 0x2800 or 0x3164 or 0xFFA0
            or (>= 0xFE00 and <= 0xFE0F) or (>= 0xE0100 and <= 0xE01EF);
}
