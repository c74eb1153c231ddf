namespace Vyr.Engine;

/// <summary>Opens animations and skeletons, whose mistakes would be told only when somebody comes to them. They go into the log.</summary>
public static class AssetCheck
{
    public static void Open(AssetSource source) => source.Files.AsParallel().ForAll(file =>
    {
        if (file.Extension is AssetExtension.Animation or AssetExtension.Skeleton)
            file.Load(file.Extension == AssetExtension.Animation ? typeof(AnimatorController) : typeof(Skeleton));
    });
}
