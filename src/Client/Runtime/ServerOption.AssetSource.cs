namespace Vyr.Runtime;

public partial class ServerOption
{
    /// <summary>Where pictures, sounds and layouts are loaded from.</summary>
    public enum AssetSource : byte
    {
        /// <summary>The content folder itself, without bundles.</summary>
        AssetDatabase = 0,
        AssetBundleUrl = 1,
        FromPathSetting = 2,
    }
}
