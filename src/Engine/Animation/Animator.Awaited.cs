using System.Collections.Concurrent;
using System.Reflection;

namespace Vyr.Engine;

/// <content>Calls that components wait for, and that the animation has lost.</content>
public sealed partial class Animator
{
    private static readonly ConcurrentDictionary<Type, (string Method, IReadOnlyList<string> States)[]> AwaitedCalls = [];

    /// <summary>The methods of a component that must be called in certain states.</summary>
    private static (string Method, IReadOnlyList<string> States)[] FindAwaited(Type component) => AwaitedCalls.GetOrAdd(component, static type =>
    [
        .. from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public)
        let awaited = method.GetCustomAttribute<AwaitedAttribute>()
        where awaited != null
        select (method.Name, awaited.States),
    ]);

    /// <summary>Makes up for what no line of the state calls before its end, or for all if there is no such state.</summary>
    private void CallAwaited(string state, AnimationClip? clip)
    {
        foreach (var component in Object.Components.ToArray())
        {
            foreach (var (method, states) in FindAwaited(component.GetType()))
            {
                if (states.Contains(state) && clip?.Calls(method) != true && component.Alive())
                    Call(method);
            }
        }
    }
}
