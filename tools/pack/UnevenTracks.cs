using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Names tracks of music that have lost a bar, or have one twice: from there on, they are out of step with the others.</summary>
internal static class UnevenTracks
{
    public static void Check(AssetFile file)
    {
        var text = file.ReadText();
        var lines = text.Split('\n').Index().Where(line => line.Item.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) is ["track", ..]);
        var tracks = ScoreReader.Read(text).Tracks.Zip(lines, (track, line) => (Beats: MathF.Round(track.Beats, 2), Line: line.Index + 1)).ToArray();
        var usual = tracks.CountBy(track => track.Beats).MaxBy(length => (length.Value, length.Key)).Key;
        foreach (var (beats, line) in tracks.Where(track => track.Beats != usual))
        {
            EngineLog.Warning(FormattableString.Invariant($"{file.PlaceOf(line)}: the track lasts {beats} beats, and the others {usual}. ")
                + "In music that loops, all last equally long; a rest at the end is written, too.");
        }
    }
}
