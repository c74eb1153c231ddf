using System.Text;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>
/// One text of an <see cref="AssetSeries"/>, such as a score: what stands between its tags, or in the file that
/// <c>from</c> names.
/// </summary>
internal sealed class SeriesText(AssetSource source, XElement text, string folder, Dictionary<string, string> values)
    : AssetFile(source, SeriesValues.Fill(AssetSeries.Need(text, "path"), values))
{
    public override byte[] ReadBytes()
    {
        var words = text.Attribute("from") is { } from ? File.ReadAllText(System.IO.Path.Combine(folder, from.Value)) : text.Value;
        return Encoding.UTF8.GetBytes(SeriesValues.Fill(words.Trim() + "\n", values));
    }
}
