namespace Vyr.Engine;

/// <summary>Names calls that a component of a layout waits for, and that the animation beside it never makes.</summary>
internal static class AwaitedCheck
{
    public static IEnumerable<LayoutProblem> Run(AssetSource source, LayoutElement element)
    {
        // Of an animation that can't be read, which has been told, nothing is known.
        var name = element.Children.Find(child => child.Name == nameof(Animator))?[nameof(Animator.Controller)];
        if (name != null && Asset.Load<AnimatorController>(name) is { } animation)
        {
            foreach (var component in element.Children.Where(child => child.IsComponent).Select(child => ComponentTypes.Find(child.Name, out _)).OfType<Type>())
            {
                foreach (var (method, states) in Animator.FindAwaited(component))
                {
                    // One that comes too late has been told with its own line.
                    foreach (var state in states.Where(state => animation.Find(state)?.Clip.Events.Exists(call => call.Method == method) != true))
                        yield return Describe(source, animation, state, method);
                }
            }
        }

        foreach (var problem in element.Children.SelectMany(child => Run(source, child)))
            yield return problem;
    }

    private static LayoutProblem Describe(AssetSource source, AnimatorController animation, string state, string method)
    {
        var file = source.Files.First(file => file.Extension == AssetExtension.Animation && file.Load(typeof(AnimatorController)) == animation);
        return new(file.Path, AnimationCheck.LineOf(file, state), animation.Find(state) is { Clip: var clip }
            ? $"the state {state} never calls {method}, for which the game waits. It needs a line such as \"at {clip.Length} {method}\"."
            : $"there is no state {state}, in which the game waits for {method}.", IsError: false);
    }
}
