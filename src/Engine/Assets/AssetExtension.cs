namespace Vyr.Engine;

/// <summary>The extensions that paths of assets may end in; names without one work as well.</summary>
public static class AssetExtension
{
    public const string Template = ".xml";
    public const string Scene = ".xml";
    public const string Atlas = ".atlas";
    public const string Animation = ".anim";
    public const string Skeleton = ".skeleton";
    public const string Material = ".material";
}
