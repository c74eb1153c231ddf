namespace Vyr.Engine;

/// <summary>Names what animations say in vain: methods that no component has, and states that nobody comes to.</summary>
public static class AnimationCheck
{
    /// <param name="isAsked">Whether the game, or one of its layouts, asks for a state of this name.</param>
    public static IEnumerable<string> Run(AssetSource source, Func<string, bool> isAsked) => source.Files
        .Where(file => file.Extension == AssetExtension.Animation).AsParallel()
        .SelectMany(file => file.Load(typeof(AnimatorController)) is AnimatorController controller ? FindLost(file, controller, isAsked) : []);

    private static IEnumerable<string> FindLost(AssetFile file, AnimatorController controller, Func<string, bool> isAsked)
    {
        var states = controller.Clips.Select(clip => controller.Find(clip.Name)!).ToArray();
        var next = states.SelectMany(state => state.Changes).Select(change => change.Next).ToHashSet();
        return
        [
            .. from call in states.SelectMany(state => state.Clip.Events)
            where !ComponentTypes.All.Any(type => Animator.FindMethod(type, call.Method) != null)
            select $"{PlaceOf(call.Method)}: nothing in the game hears {call.Method}.",
            .. from state in states.Skip(1)
            where !next.Contains(state.Name) && !isAsked(state.Name)
            select $"{PlaceOf(state.Name)}: nothing plays the state {state.Name}.",
        ];

        string PlaceOf(string word) => file.PlaceOf(1 + Array.FindIndex(file.ReadText().Split('\n'), line => line.Split((char[]?)null).Contains(word)));
    }
}
