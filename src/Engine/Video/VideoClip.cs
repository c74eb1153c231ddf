namespace Vyr.Engine;

/// <summary>An MP4 film, still encoded; a <see cref="VideoPlayer"/> shows it.</summary>
public sealed class VideoClip
{
    private VideoClip(TextAsset file) => File = file;

    internal TextAsset File { get; }

    /// <summary>Nothing for a file that holds something else.</summary>
    public static VideoClip? Of(TextAsset? file) => file is { Bytes: [_, _, _, _, (byte)'f', (byte)'t', (byte)'y', (byte)'p', ..] } ? new(file) : null;

    public override string ToString() => File.Name;
}
