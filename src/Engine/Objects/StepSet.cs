using System.Collections.Concurrent;
using System.Reflection;

namespace Vyr.Engine;

/// <summary>Which per-frame steps a component type overrides, so that the others are never called.</summary>
internal sealed record StepSet(bool HasStart, bool HasUpdate, bool HasFixedStep)
{
    private static readonly ConcurrentDictionary<Type, StepSet> Known = [];

    public static StepSet Of(Type type) => Known.GetOrAdd(type, static type =>
        new StepSet(Overrides(type, "OnStart"), Overrides(type, "OnUpdate"), Overrides(type, "OnFixedStep")));

    private static bool Overrides(Type type, string step) =>
        type.GetMethod(step, BindingFlags.Instance | BindingFlags.NonPublic, Type.EmptyTypes)!.DeclaringType != typeof(Component);
}
