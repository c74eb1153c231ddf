using System.Text;
using System.Xml.Linq;

namespace Vyr.Engine;

/// <summary>One text of an <see cref="AssetSeries"/>, such as a score.</summary>
internal sealed class SeriesText(AssetSource source, XElement text, Dictionary<string, string> values)
    : AssetFile(source, SeriesValues.Fill(AssetSeries.Need(text, "path"), values))
{
    public override byte[] ReadBytes() => Encoding.UTF8.GetBytes(SeriesValues.Fill(text.Value.Trim() + "\n", values));
}
