namespace Vyr.Engine;

/// <summary>Bundles bear the path of the folder that they were packed from.</summary>
public static class BundleName
{
    /// <summary>"Assets/Bundles/GUI/Title.Old" gives "assets-bundles-gui-title_old".</summary>
    public static string Of(string path) => path.Replace('/', '-').Replace('.', '_').ToLowerInvariant();
}
