using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>Marks in the words of tables that players would read, or that colour all that follows.</remarks>
public sealed partial class ContentCheck
{
    [GeneratedRegex("</?color")]
    private static partial Regex ColorMark { get; }

    private IEnumerable<string> FindOddMarks() =>
        from table in content.Files
        where table.Extension == ".xml" && Array.Exists(OtherData, table.Path.StartsWith)
        let text = table.ReadText()
        // Hardly any table has marks, and reading all of them again would take its time.
        where text.Contains("&lt;") || text.Contains("\\n")
        from row in ReadRows(text)
        from value in row.Attributes()
        let mistake = FindOddMark(value.Value)
        where mistake != ""
        select $"{table.PlaceOf(((IXmlLineInfo)row).LineNumber)}, {value.Name}: {mistake}";

    /// <summary>None of a file that can't be read: those of the game have been read already, and another may be a draft.</summary>
    private static IEnumerable<XElement> ReadRows(string table)
    {
        try
        {
            return XDocument.Parse(table, LoadOptions.SetLineInfo).Root!.Elements();
        }
        catch (XmlException)
        {
            return [];
        }
    }

    private static string FindOddMark(string words) =>
        words.Contains("\\n") ? "players would read the \\n. A new line is &#10;."
        : ColorMark.IsMatch(TextMarkup.Strip(words)) || ColorMark.Count(words) % 2 != 0
            ? "a colour's mark can't be read, or is not closed. Write <color=#CF4238>words</color>."
        : "";
}
