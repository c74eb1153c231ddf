using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>What there is of the small figure that an id names.</summary>
public static class FigureAssets
{
    public static bool Has(uint id) => Has(id, "Sprite") || Has(id, "Mesh");

    /// <summary>How it waits; a solid figure has no picture.</summary>
    public static Sprite? PictureOf(uint id, bool isBack) => Has(id, "Sprite")
        ? Asset.LoadAll<Sprite>(FolderOf(id)).FirstOrDefault(sprite => sprite.Name.Contains(isBack ? "wb-1" : "wf-1", StringComparison.Ordinal))
        : null;

    public static string FolderOf(uint id) => string.Format(null, Constants.SPRITE_HERO_SOURCE_PATH, id);

    private static bool Has(uint id, string kind) => Asset.Exists<Template>($"{FolderOf(id)}/prefabs/{kind}");
}
