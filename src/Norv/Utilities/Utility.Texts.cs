using System.Text;
using System.Text.RegularExpressions;

namespace Norv.Utilities;

public static partial class Utility
{
    private static readonly Regex InvalidFileNameParts = new(
        string.Format(@"([{0}]*\.+$)|([{0}]+)", Regex.Escape(new string(Path.GetInvalidFileNameChars()))));

    /// <summary>Cuts a text into pieces that fit the width; characters beyond ASCII are two wide.</summary>
    public static IEnumerable<string> SeparateStringByWidth(this string input, int goalWidth)
    {
        var piece = new StringBuilder();
        var width = 0;
        foreach (var character in input)
        {
            // The second half of a pair belongs to the first: it takes no room and is never cut off.
            var characterWidth = char.IsAscii(character) ? 1 : char.IsLowSurrogate(character) ? 0 : 2;
            width += characterWidth;
            if (width > goalWidth && characterWidth > 0)
            {
                yield return piece.ToString();
                piece.Clear();
                width = characterWidth;
            }
            piece.Append(character);
        }
        yield return piece.ToString();
    }

    public static string ToHumanReadableDataSize(int byteCount) => ToHumanReadableDataSize((long)byteCount);

    public static string ToHumanReadableDataSize(long byteCount)
    {
        var (value, unit) = DataSize.Scale(byteCount);
        return value + unit;
    }

    public static string MakeValidFileName(string name) => InvalidFileNameParts.Replace(name, "_");
}
