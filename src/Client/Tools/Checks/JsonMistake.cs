using System.Reflection;
using System.Text.RegularExpressions;
using Norv.Utilities;

namespace Vyr.Tools;

/// <summary>Says in a designer's words what the reader of JSON complains of, with all that could stand there.</summary>
internal static partial class JsonMistake
{
    [GeneratedRegex(@"The JSON property '(?<name>[^']*)' could not be mapped to any \.NET member contained in type '(?<type>[^']*)'\.")]
    private static partial Regex UnknownName { get; }

    [GeneratedRegex(@"The JSON value could not be converted to (?<type>[\w.+]*\w)\.")]
    private static partial Regex UnknownValue { get; }

    /// <summary>Counted from 0, unlike the line that is told before.</summary>
    [GeneratedRegex(@" \| LineNumber: \d+ \| BytePositionInLine: \d+\.")]
    private static partial Regex Position { get; }

    public static string Explain(string text)
    {
        text = Position.Replace(text, ".");
        text = UnknownName.Replace(text, match => $"the game knows no {match.Groups["name"].Value}. Known are {string.Join(", ", NamesIn(TypeOf(match)))}.");
        return UnknownValue.Replace(text, match => TypeOf(match) switch
        {
            { IsEnum: true } type => $"this is none of {string.Join(", ", Enum.GetNames(type))}.",
            var type when type == typeof(byte) => $"this is no number from 0 to {byte.MaxValue}.",
            var type when type == typeof(DateTime) => "this is no date. Write it as 2026-01-31.",
            _ => match.Value,
        });
    }

    private static Type? TypeOf(Match match) =>
        AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(match.Groups["type"].Value)).FirstOrDefault(type => type != null);

    private static IEnumerable<string> NamesIn(Type? record) =>
        from member in record?.GetMembers(BindingFlags.Instance | BindingFlags.Public) ?? []
        where member is FieldInfo or PropertyInfo && !member.IsDefined(typeof(NotStoredAttribute))
        select member.Name;
}
