using System.Collections.Immutable;
using System.Reflection;
using System.Reflection.Emit;
using Vyr.Engine;
using Vyr.Ui;

namespace Vyr.Tools;

/// <summary>
/// Reads out of the compiled game which component it looks for in the copies of a template, and which member of a window has
/// that. Where it comes another way, such as through a variable, nothing is known.
/// </summary>
internal static class CopyAsks
{
    private static readonly (Type Type, string Method)[] Askers =
        [(typeof(Template), nameof(Template.Copy)), (typeof(ListView), nameof(ListView.Show)), (typeof(CellGroup), nameof(CellGroup.Show))];

    public static IEnumerable<CopyAsk> Find() =>
        typeof(CopyAsks).Assembly.GetTypes().AsParallel().SelectMany(ProgramCode.MethodsOf)
            .Where(method => ProgramCode.Read(method).Any(step => step.CalledWithTypes is { } called && ComponentOf(called) != null))
            .SelectMany(Find).Distinct();

    private static List<CopyAsk> Find(MethodBase method)
    {
        var found = new List<CopyAsk>();
        // What has been taken from members and waits to be used, now and where a jump will arrive.
        var (waiting, isOver) = (ImmutableStack<MemberInfo?>.Empty, false);
        var arriving = new Dictionary<int, ImmutableStack<MemberInfo?>>();
        foreach (var step in ProgramCode.Read(method))
        {
            if (isOver)
                waiting = arriving.GetValueOrDefault(step.Place, []);
            var called = step.Code.FlowControl == FlowControl.Call ? step.Called : null;
            if (called == null && step.Code.FlowControl == FlowControl.Call)
                break;
            var taken = step.Code == OpCodes.Dup ? TopOf(waiting) : (MemberInfo?)step.Field ?? called;
            waiting = Drop(waiting, called?.GetParameters().Length ?? CountOf(step.Code.StackBehaviourPop));
            if (called is { IsStatic: false } && step.Code != OpCodes.Newobj)
            {
                if (ComponentOf(called) is { } component && TopOf(waiting) is { DeclaringType: { } owner } member)
                    found.Add(new(UserOf(owner, method.DeclaringType), member is MethodBase ? member.Name.Replace("get_", "") : member.Name, component));
                waiting = Drop(waiting, 1);
            }

            for (var count = called is MethodInfo made ? made.ReturnType == typeof(void) ? 0 : 1 : CountOf(step.Code.StackBehaviourPush); count > 0; count--)
                waiting = waiting.Push(taken);
            if (step.Target is { } target)
                arriving[target] = waiting;
            isOver = step.Code.FlowControl is FlowControl.Branch or FlowControl.Return or FlowControl.Throw;
        }

        return found;
    }

    /// <summary>Several windows may have a list from the same base, each with cells of its own.</summary>
    private static Type UserOf(Type owner, Type? code) => code == null || code.IsSubclassOf(owner) ? code ?? owner : UserOf(owner, code.DeclaringType);

    private static Type? ComponentOf(MethodBase called) =>
        called.IsGenericMethod && Askers.Contains((called.DeclaringType!, called.Name)) && called.GetGenericArguments()[0] is { IsGenericParameter: false } component ? component : null;

    private static MemberInfo? TopOf(ImmutableStack<MemberInfo?> waiting) => waiting.IsEmpty ? null : waiting.Peek();

    private static ImmutableStack<MemberInfo?> Drop(ImmutableStack<MemberInfo?> waiting, int count)
    {
        for (; count > 0 && !waiting.IsEmpty; count--)
            waiting = waiting.Pop();
        return waiting;
    }

    /// <summary>Its names tell each value, as in Popi_pop1.</summary>
    private static int CountOf(StackBehaviour values) =>
        values is StackBehaviour.Pop0 or StackBehaviour.Push0 ? 0 : values.ToString().Count(letter => letter == '_') + 1;
}
