using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Norv.Utilities;

namespace Vyr.Engine;

/// <summary>Names numbers of series that can be read and are hardly meant so: lost points, and frames that don't fit their picture.</summary>
public static class NumberCheck
{
    public static IEnumerable<string> Run(ContentFolder content) =>
        content.Files.OfType<SeriesDrawing>().Select(drawing => drawing.FrameMistake).OfType<string>().Distinct()
            .Concat(content.ListPaths().Where(file => file.Name.EndsWith(AssetSeries.Extension, StringComparison.OrdinalIgnoreCase)).SelectMany(file => FindLostPoints(file.Name, file.Path)));

    private static IEnumerable<string> FindLostPoints(string name, string path)
    {
        XElement root;
        try
        {
            root = XDocument.Load(path, LoadOptions.SetLineInfo).Root!;
        }
        catch (XmlException)
        {
            // Told by who reads its rows.
            return [];
        }

        return
            from rows in root.Elements("rows")
            from column in rows.Elements("row").Prepend(rows).Attributes().SelectMany(Numbers).GroupBy(number => (number.Attribute.Name, number.Place, number.Count))
            // Whole numbers may be places and angles, which leap.
            where column.Any(number => number.Text.Contains('.'))
            let odd = Outlier.Find(column, number => number.Size)
            // A share may be anything up to 1.
            where odd?.Odd.Size > 1
            let written = odd.Value.Odd.Attribute
            select $"{name}, line {((IXmlLineInfo)written).LineNumber}: {written} is far more than in all other rows, which reach {odd.Value.Next.Text}. Is a point lost or misplaced?";
    }

    /// <summary>The numbers of a value, if it has nothing else.</summary>
    private static IEnumerable<(XAttribute Attribute, int Place, int Count, string Text, float Size)> Numbers(XAttribute attribute)
    {
        var words = attribute.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        float[] numbers = [.. words.Select(word => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? Math.Abs(number) : float.NaN)];
        return numbers.Any(float.IsNaN) ? [] : words.Select((word, place) => (attribute, place, words.Length, word, numbers[place]));
    }
}
