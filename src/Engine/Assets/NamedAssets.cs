namespace Vyr.Engine;

/// <summary>
/// The content's pictures and sounds by their names alone, for checks that need not see or hear them: to make all of them takes
/// far longer than all else. Each picture is a white dot, and each sound a short note.
/// </summary>
public sealed class NamedAssets(ContentFolder content) : AssetSource
{
    private static readonly byte[] Dot = PackedSprite.Write(new Sprite("", Picture.White, new Rect(0, 0, 1, 1)));
    private static readonly byte[] Note = "track bell\nc5:0.01"u8.ToArray();

    protected override IEnumerable<AssetFile> ListFiles() => content.Files.Where(file => file is not AtlasFile).Select(file =>
        AssetReaders.CanRead(file, typeof(Sprite)) ? new Named(this, AssetPath.WithoutExtension(file.Path) + PackedSprite.Extension, Dot)
        : AssetReaders.CanRead(file, typeof(SoundClip)) ? new Named(this, AssetPath.WithoutExtension(file.Path) + Synthesizer.Extension, Note)
        : null).OfType<AssetFile>();

    private sealed class Named(AssetSource source, string path, byte[] bytes) : AssetFile(source, path)
    {
        public override byte[] ReadBytes() => bytes;
    }
}
