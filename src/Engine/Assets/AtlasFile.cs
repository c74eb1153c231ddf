namespace Vyr.Engine;

/// <summary>
/// The atlas that every folder with sprites has. It bears the folder's name: "GUI_Common/IconBg/IconBg" holds the
/// sprites of "GUI_Common/IconBg".
/// </summary>
internal sealed class AtlasFile(AssetSource source, string folder, IReadOnlyList<AssetFile> sprites)
    : AssetFile(source, $"{folder}/{AssetPath.NameOf(folder)}{Extension}")
{
    public new const string Extension = AssetExtension.Atlas;

    public override byte[] ReadBytes() => [];

    public Atlas ReadAtlas() =>
        new(Name, SideBySide.Select(sprites.OrderBy(file => file.Key, NameOrder.Instance), static file => file.Load(typeof(Sprite))).OfType<Sprite>());

    public static IEnumerable<AtlasFile> ForFoldersOf(IEnumerable<AssetFile> files) => files
        .Where(file => AssetReaders.CanRead(file, typeof(Sprite)) && file.Path.Contains('/'))
        .GroupBy(file => AssetPath.FolderOf(file.Path), StringComparer.OrdinalIgnoreCase)
        .Select(folder => new AtlasFile(folder.First().Source, folder.Key, [.. folder]));
}
