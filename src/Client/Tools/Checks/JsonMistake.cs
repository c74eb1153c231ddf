/*
 * Turns the technical complaints of the JSON reader into sentences that a designer can act on.
 * Explain passes the text through a chain of regular expressions: unknown names first, then the
 * position, then values of the wrong type, and last the table of plain complaints. Types that a
 * complaint names are looked up among the loaded assemblies, so that the answer can list the
 * allowed names or describe the kind of value. Whatever no pattern matches stays in the text as it
 * was.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Norv.Utilities;

namespace Vyr.Tools;

/// <summary>Says in a designer's words what the reader of JSON complains of, with all that could stand there.</summary>
internal static partial class JsonMistake
{
    /// <summary>What it says of the text itself.</summary>
    private static readonly (string Complaint, string Words)[] Texts =
    [
        (@"The input does not contain any JSON tokens\..*? is true\.", "there is nothing in it."),
        (@"'(.+?)' is an invalid start of a value\.", "no value begins with $1. A text stands in quotes; true and false are in small letters and without them."),
        (@"'(.+?)' is an invalid start of a property name\. Expected a '""'\.", "a name in quotes belongs here, and not $1."),
        (@"'(.+?)' is invalid after a property name\. Expected a ':'\.", "behind a name in quotes belongs a colon, and not $1."),
        (@"'(.+?)' is invalid after a value\. Expected either ',', '}', or ']'\.", "there is no comma before $1. Or a quote stands too early."),
        (@"The JSON object contains a trailing comma.*? reader options\.|The JSON array contains a trailing comma.*? reader options\.", "there is a comma behind the last entry."),
        (@"'0x0[AD]' is invalid within a JSON string\..*? escaped\.", "a text ends without a quote. A new line within it is \\n."),
        (@"'(.+?)' is an invalid escapable character.*? escaped\.", "a \\ within a text is written \\\\."),
        (@"Expected .*? reached end of data\.|Expected depth to be zero.*? closed\.", "the end is missing: a quote, } or ] stays open."),
        (@"'(.+?)' is invalid (without a matching open|after a single JSON value)\.( Expected end of data\.)?", "$1 closes nothing that is open, or stands behind the end."),
        (@"The property or field '(.+?)' on type '.+?' doesn't allow.*? annotation\.", "$1 can't be null."),
        ("'0x..'|0x[0-9A-F]{2}", "this letter"),
    ];

    /// <summary>
    /// The type's name is captured because TypeOf needs it to find the members that are then listed
    /// as known.
    /// </summary>
    [GeneratedRegex(@"The JSON property '(?<name>[^']*)' could not be mapped to any \.NET member contained in type '(?<type>[^']*)'\.")]
    private static partial Regex UnknownName { get; }

    /// <summary>
    /// The greedy capture gives back just the full stop that ends the sentence, so the dots within
    /// a name such as System.Int32 stay in it.
    /// </summary>
    [GeneratedRegex(@"The JSON value could not be converted to (?<type>\S+)\.")]
    private static partial Regex UnknownValue { get; }

    /// <summary>The line is counted from 0, unlike the one that is told before.</summary>
    [GeneratedRegex(@" Path: \$\.?(?<path>\S*) \| LineNumber: \d+ \| BytePositionInLine: \d+\.")]
    private static partial Regex Position { get; }

    /// <summary>
    /// The result of each step is the input of the next, so a pattern must still match what the
    /// earlier ones leave behind.
    /// </summary>
    public static string Explain(string text)
    {
        // This comes before the test for a position, so an unknown name is explained even in a
        // text that has none.
        text = UnknownName.Replace(text, match => $"the game knows no {match.Groups["name"].Value}. Known are {string.Join(", ", NamesIn(TypeOf(match)))}.");
        // Without a position, the text goes back with no further replacing.
        if (!Position.IsMatch(text))
            return text;
        // A position at $.units[2].id becomes " (units[2].id)". At the root, $ alone, the path is
        // empty and the position vanishes.
        text = Position.Replace(text, match => match.Groups["path"].Value is { Length: > 0 } path ? $" ({path})" : "");
        text = UnknownValue.Replace(text, match => TypeOf(match) switch
        {
            { IsEnum: true } type => $"this is none of {PlainJson.Explain(type)}.",
            var type when type == typeof(DateTime) => "this is no date. Write it as 2026-01-31.",
            var type => $"only {Describe(type)} can stand here.",
        });
        // Order counts here: the last entry turns leftover codes of bytes into "this letter". Were
        // it first, the entry for 0x0A and 0x0D could no longer match. So '0xE4' at the start of a
        // value first gives "no value begins with 0xE4", and then "no value begins with this
        // letter".
        return Texts.Aggregate(text, (words, known) => Regex.Replace(words, known.Complaint, known.Words));
    }

    /// <summary>
    /// Special cases stand before general ones: bool, float, byte and uint are primitive too, and
    /// string is no array either. A type that wasn't found is null, fails all tests and ends as a
    /// list.
    /// </summary>
    private static string Describe(Type? type) =>
        type == typeof(bool) ? "true or false, without quotes,"
        : type == typeof(string) ? "a text in quotes"
        : type == typeof(float) ? "a number without quotes"
        : type == typeof(byte) ? $"a whole number from 0 to {byte.MaxValue}"
        : type == typeof(uint) ? "a whole number from 0 on, without quotes,"
        : type is { IsPrimitive: true } ? "a whole number without quotes"
        : type is { IsArray: false } ? "a record in { }"
        : "a list in [ ]";

    /// <summary>Nothing for lists of what stands in another part of the program.</summary>
    private static Type? TypeOf(Match match) =>
        AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(match.Groups["type"].Value)).FirstOrDefault(type => type != null);

    /// <summary>
    /// Fields and properties count unless they are marked as not stored; methods and constructors
    /// drop out. A null record gives no names.
    /// </summary>
    private static IEnumerable<string> NamesIn(Type? record) =>
        from member in record?.GetMembers(BindingFlags.Instance | BindingFlags.Public) ?? []
        where member is FieldInfo or PropertyInfo && !member.IsDefined(typeof(NotStoredAttribute))
        select member.Name;
}
