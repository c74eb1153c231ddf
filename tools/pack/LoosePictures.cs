using Norv.Utilities;
using Vyr.Engine;

namespace Vyr.Packer;

/// <summary>Pictures that a server names in its news. They change from week to week, so they are plain files beside the bundles.</summary>
internal static class LoosePictures
{
    private const string Folder = "texture/";

    public static void Write(ContentFolder content, string target)
    {
        foreach (var file in content.Files.Where(file => file is not AtlasFile && file.Key.StartsWith(Folder, StringComparison.Ordinal)))
        {
            if (AssetReaders.Read(file, typeof(Sprite)) is not Sprite sprite)
                continue;
            PictureCheck.Run(file, sprite);
            WholeFile.Write(Path.Combine(target, AssetPath.WithoutExtension(file.Path) + ".png"), sprite.Picture.ToPng());
        }
    }
}
