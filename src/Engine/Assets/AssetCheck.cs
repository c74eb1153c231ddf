namespace Vyr.Engine;

/// <summary>
/// Opens animations and skeletons, whose mistakes would be told only when somebody comes to them. They go into the log, as do
/// calls of animations that nothing in the game hears.
/// </summary>
public static class AssetCheck
{
    public static void Open(AssetSource source) => source.Files.AsParallel().ForAll(file =>
    {
        if (file.Extension == AssetExtension.Skeleton)
            file.Load(typeof(Skeleton));
        else if (file.Extension == AssetExtension.Animation && file.Load(typeof(AnimatorController)) is AnimatorController controller)
            TellLostCalls(file, controller);
    });

    private static void TellLostCalls(AssetFile file, AnimatorController controller)
    {
        foreach (var method in controller.Clips.SelectMany(clip => clip.Events).Select(call => call.Method).Distinct())
        {
            if (Array.Exists(ComponentTypes.All, type => Animator.FindMethod(type, method) != null))
                continue;
            var line = Array.FindIndex(file.ReadText().Split('\n'), line => line.Split((char[]?)null).Contains(method));
            EngineLog.Error($"{file.PlaceOf(line + 1)}: nothing in the game hears {method}.");
        }
    }
}
