namespace Vyr.Net;

/// <summary>Where pictures, sounds, layouts and scenes come from.</summary>
public enum AssetSource : byte
{
    /// <summary>The content folder itself; nothing is downloaded.</summary>
    AssetDatabase = 0,
    AssetBundleUrl = 1,

    /// <summary>Bundles, whose address the path setting gives.</summary>
    FromPathSetting = 2,
}
