using System.Xml;

namespace Vyr.Engine;

/// <summary>One asset of an <see cref="AssetSeries"/>. Its mistakes are told with the series and the row, where they are mended.</summary>
/// <param name="series">Its file, as messages name it.</param>
/// <param name="values">Of its row.</param>
internal abstract class SeriesFile(AssetSource source, string series, string path, IReadOnlyDictionary<string, string> values)
    : AssetFile(source, SeriesValues.Fill(path, values))
{
    /// <summary>The value that holds the line of a row. No attribute can have this name.</summary>
    public const string RowLine = "row line";

    protected string Series { get; } = series;

    private string Row => $"{Series}, line {values[RowLine]}{(values.TryGetValue("id", out var id) ? $", row {id}" : "")}";

    public override string PlaceOf(int line) => Row;

    public sealed override byte[] ReadBytes()
    {
        try
        {
            return Make();
        }
        catch (Exception error) when (error is XmlException or FormatException and not PlacedMistakeException)
        {
            throw new PlacedMistakeException(Row, error.Message);
        }
    }

    protected abstract byte[] Make();
}
