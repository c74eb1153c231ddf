/*
 * Makes a reader's error easier to trace by finding the line and column in its message and quoting
 * that place in the document.
 */
using System.Text.RegularExpressions;

namespace Norv.Settings;

public partial class XmlSettingSerializer
{
    [GeneratedRegex(@"error\sin\sXML\sdocument\s\((?<line>\d+)\,\s(?<column>\d+)\)")]
    private static partial Regex PositionPattern { get; }

    /// <summary>Names the attribute and shows the line that a reader's error speaks of; keeps the error where it names none.</summary>
    internal static InvalidOperationException ParseDeserializeException(Type settingType, string xml, InvalidOperationException error)
    {
        var match = PositionPattern.Match(error.Message);
        if (!match.Success
            || !int.TryParse(match.Groups["line"].Value, out var line)
            || !int.TryParse(match.Groups["column"].Value, out var column))
            return error;

        // "\r\n" stands first so that it counts as one line break. A line number outside the text
        // gives an empty line.
        var content = xml.Split(["\r\n", "\r", "\n"], StringSplitOptions.None).ElementAtOrDefault(line - 1) ?? "";
        // Columns count from 1. In <Item Id="x" /> column 7 gives begin 6, the next '=' is at 8,
        // and the name is "Id". Without a '=' end is -1 and the error is returned as it came.
        var begin = column - 1;
        var end = begin >= 0 && begin < content.Length ? content.IndexOf('=', begin) : -1;
        if (end <= begin)
            return error;
        return new InvalidOperationException(
            $"Load xml data to {settingType.Name} type error occurred\nPosition: Line {line} Char {column}\n" +
            $"Attribute: '{content[begin..end]}'\nContent: \n{content}",
            error);
    }
}
