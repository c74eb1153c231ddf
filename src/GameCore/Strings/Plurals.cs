using System.Text.RegularExpressions;

namespace GameCore;

/// <summary>Lets a text such as "{0} turn(s)" agree with its number.</summary>
public static partial class Plurals
{
    public static string Fit(string format, object?[] args) => CountedWord().Replace(format, match =>
        match.Groups["words"].Value + (args.ElementAtOrDefault(int.Parse(match.Groups["place"].Value))?.ToString()?.TrimStart('+', '-') == "1" ? "" : "s"));

    [GeneratedRegex(@"(?<words>\{(?<place>\d)\}[^{(]*)\(s\)")]
    private static partial Regex CountedWord();
}
