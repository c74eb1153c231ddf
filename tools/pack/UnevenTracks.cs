using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Names tracks of music that have lost a bar, or have one twice: from there on, they are out of step with the others.</summary>
internal static class UnevenTracks
{
    // Who falls silent for the rest of the piece, or is still being written, lacks more.
    private const float MostLost = 1 / 8f;

    // Triplets of 0.333 beats add up to a little less.
    private const float LeastLost = 0.25f;

    public static void Check(AssetFile file)
    {
        var text = file.ReadText();
        var lines = text.Split('\n').Index().Where(line => line.Item.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) is ["track", ..]);
        var tracks = ScoreReader.Read(text).Tracks.Zip(lines, (track, line) => (Beats: MathF.Round(track.Beats, 2), Line: line.Index + 1)).ToArray();
        var usual = tracks.CountBy(track => track.Beats).MaxBy(length => (length.Value, length.Key)).Key;
        foreach (var (beats, line) in tracks)
        {
            var lost = MathF.Round(usual - beats, 2);
            if (MathF.Abs(lost) < LeastLost || MathF.Abs(lost) > usual * MostLost)
                continue;
            EngineLog.Warning(FormattableString.Invariant($"{file.PlaceOf(line)}: the track lasts {beats} beats, and others {usual}. ")
                + (lost < 0 ? "Is something in it twice?" : FormattableString.Invariant($"Has it lost something? If it only rests at the end, write that: .:{lost}")));
        }
    }
}
