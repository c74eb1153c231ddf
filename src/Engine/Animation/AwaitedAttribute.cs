namespace Vyr.Engine;

/// <summary>
/// Marks a method that an animation calls in some of its states, and for which its component waits. If no line of such a state
/// calls it, the <see cref="Animator"/> does at the state's end, so that nobody waits for good.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class AwaitedAttribute(params string[] states) : Attribute
{
    public IReadOnlyList<string> States { get; } = states;
}
