using Vyr.Engine;

namespace Vyr.Units;

/// <summary>Where the small figures of the battle board and the stories lie. Heroes, monsters and enemies share them.</summary>
internal static class SDFigures
{
    public static string PathOf(uint id) => $"Assets/Bundles/HeroSD/{id}";

    public static string ControllerPathOf(uint id) => $"Assets/Bundles/HeroSD/{id}/animations/{id}{AssetExtension.Animation}";
}
