using System.Text.RegularExpressions;

namespace Vyr.Engine;

/// <summary>Tells mistakes in the parts of a series from each other: each row that uses a part repeats them.</summary>
public static partial class PartMistake
{
    [GeneratedRegex(@"^.* with (?=[^:]+\.part, line \d+: )|^.*: (?=No row says what \{)|'[^']*'(?= is an unexpected token)")]
    private static partial Regex Row { get; }

    /// <returns>What is said of a part, without the row that uses it, and without its value where a sign is missing before that.</returns>
    public static string CauseOf(string mistake) => Row.Replace(mistake, "");
}
