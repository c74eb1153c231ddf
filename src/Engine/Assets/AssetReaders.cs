using System.Collections.Concurrent;

namespace Vyr.Engine;

/// <summary>
/// What makes assets of files: one reader for each pair of file extension and asset type. Readers run on any thread.
/// </summary>
public static class AssetReaders
{
    private static readonly ConcurrentDictionary<(string Extension, Type Type), Func<AssetFile, object?>> Known = [];

    static AssetReaders()
    {
        foreach (var extension in PictureFile.Extensions)
        {
            Add(extension, PictureFile.ReadSprite);
            Add(extension, static file => PictureFile.ReadSprite(file).Picture);
            Add(extension, Material.Of);
        }

        Add(SvgFile.Extension, SvgFile.ReadSprite);
        Add(SvgFile.Extension, static file => SvgFile.ReadSprite(file).Picture);
        Add(SvgFile.Extension, Material.Of);
        Add(AtlasFile.Extension, static file => ((AtlasFile)file).ReadAtlas());
        Add(AtlasFile.Extension, static file => ((AtlasFile)file).ReadAtlas().Sprites.ToArray());
        Add(PackedSprite.Extension, PackedSprite.Read);
        Add(PackedSprite.Extension, static file => PackedSprite.Read(file).Picture);
        Add(PackedSprite.Extension, Material.Of);
        Add(BundleManifest.Extension, BundleManifest.Read);
        Add(Synthesizer.Extension, Synthesizer.Read);
        Add(OggFile.Extension, OggFile.Read);
        Add(AssetExtension.Animation, AnimationFile.Read);
        Add(AssetExtension.Animation, static file => ((AnimatorController?)file.Load(typeof(AnimatorController)))?.Clips.ToArray());
        Add(AssetExtension.Skeleton, SkeletonFile.Read);
        Add(AssetExtension.Material, Material.Read);
        Add<Template>(AssetExtension.Template, static file => new LayoutTemplate(file.Path, file.Name, file.ReadText()));
        Add(AssetExtension.Template, static file => StyleSheet.Read(file.Path, file.ReadText()));
    }

    /// <summary>
    /// Says how files with the extension (".xml") become assets of the type. A reader of <c>T[]</c> stands for files
    /// that hold several. Errors it raises are logged with the file's path, and the asset then counts as missing.
    /// </summary>
    public static void Add<T>(string extension, Func<AssetFile, T?> read)
        where T : class => Known[(extension, typeof(T))] = read;

    internal static bool CanRead(AssetFile file, Type type) =>
        type == typeof(TextAsset) ? file is not AtlasFile : Known.ContainsKey((file.Extension, type));

    internal static object? Read(AssetFile file, Type type)
    {
        try
        {
            if (type == typeof(TextAsset))
                return new TextAsset(file.Name, file.ReadBytes());
            return Known.TryGetValue((file.Extension, type), out var read) ? read(file) : null;
        }
        catch (Exception error)
        {
            EngineLog.Error(error switch
            {
                LineMistakeException mistake => $"{file.PlaceOf(mistake.Line)}: {mistake.Mistake}",
                PlacedMistakeException => error.Message,
                _ => $"{file}: can't be read as {type.Name}. {error.Message}",
            });
            return null;
        }
    }
}
