using static Vyr.Engine.AnimationText;

namespace Vyr.Engine;

/// <summary>
/// A way to draw a graphic, as an asset that many share; <c>docs/world.md</c> describes its file. Any picture can be loaded
/// as the plain material that shows it.
/// </summary>
public sealed class Material
{
    /// <summary>Repeats over a mesh in place of its texture. Sprites and images keep their own picture.</summary>
    public Picture? Picture { get; set; }

    /// <summary>Adds its light to what lies behind instead of covering it.</summary>
    public bool Glows { get; set; }

    /// <summary>For graphics that have none of their own.</summary>
    public GraphicEffect? Effect { get; set; }

    internal static Material Of(AssetFile picture) => new() { Picture = (Picture?)picture.Load(typeof(Picture)) };

    internal static Material Read(AssetFile file)
    {
        var material = new Material();
        ReadLines(file.ReadText(), material.ReadLine);
        return material;
    }

    private void ReadLine(string[] words)
    {
        switch (words[0])
        {
            case "picture":
                Picture = Asset.Load<Picture>(Word(words, 1));
                break;
            case "glows":
                Glows = true;
                break;
            case "grey":
                (Effect ??= new()).Grey = Number(Word(words, 1));
                break;
            case "flash":
                (Effect ??= new()).Flash = Color.Parse(Word(words, 1));
                break;
            default:
                throw new FormatException($"'{words[0]}' is not picture, glows, grey or flash.");
        }
    }
}
