using System.Reflection;
using System.Reflection.Emit;
using Assets.GameStartLoadSpace;
using GameCore;

namespace Vyr.Tools;

/// <summary>
/// Reads out of the compiled game which texts it asks for by number, and how many values it puts into each. Numbers that are
/// worked out while it runs stay unknown.
/// </summary>
internal static class TextCalls
{
    /// <summary>How constants are named that hold a text's number. From the first of several, others are counted.</summary>
    private const string NameOfTexts = "String", NameOfFirst = "First";

    /// <param name="IsLocal">It is one of the texts that ship with the program; nothing if that can't be seen.</param>
    /// <param name="Values">Nothing if the text is shown as it is.</param>
    internal readonly record struct Call(bool? IsLocal, uint Id, int? Values);

    public static HashSet<Call> Find() =>
        [.. new[] { typeof(TextCalls).Assembly, typeof(GameSettingContext).Assembly }.SelectMany(part => part.GetTypes())
            .GroupBy(OuterOf).AsParallel().SelectMany(Find)];

    /// <summary>The compiler puts some code into types of its own within the one that it was written in.</summary>
    private static Type OuterOf(Type type) => type.DeclaringType is { } outer ? OuterOf(outer) : type;

    private static IEnumerable<Call> Find(IEnumerable<Type> types)
    {
        Call[] calls = [.. types.SelectMany(ProgramCode.MethodsOf).SelectMany(Find)];
        bool? isLocal = Array.Exists(calls, call => call.IsLocal == true) ? null : false;
        return types.SelectMany(type => type.GetFields(ProgramCode.Own))
            .Where(field => field.IsLiteral && field.FieldType == typeof(uint) && field.Name.EndsWith(NameOfTexts) && !field.Name.StartsWith(NameOfFirst))
            .Select(field => new Call(isLocal, (uint)field.GetRawConstantValue()!, null)).Concat(calls);
    }

    private static List<Call> Find(MethodBase method)
    {
        var found = new List<Call>();
        // The numbers just named, of which a choice has several, and the lists of values that are being filled.
        var (numbers, lists) = (new List<int>(), new Stack<int[]>());
        foreach (var step in ProgramCode.Read(method))
        {
            if (step.Number is { } number)
            {
                numbers.Add(number);
            }
            else if (step.Code.FlowControl != FlowControl.Branch)
            {
                if (step.Code == OpCodes.Newarr)
                    lists.Push([.. numbers]);
                else if (step.Called is { } called)
                    found.AddRange(Read(called, numbers, lists));
                numbers.Clear();
            }
        }

        return found;
    }

    private static IEnumerable<Call> Read(MethodBase called, List<int> numbers, Stack<int[]> lists)
    {
        var isLocal = called.DeclaringType == typeof(LocalStringSetting);
        if (called.Name == nameof(LocalStringSetting.GetString) && (isLocal || called.DeclaringType?.Namespace == nameof(GameCore)))
            return numbers.Select(id => new Call(isLocal, (uint)id, null)).ToArray();
        // The texts' own ways to fill them, and those that hand on to these.
        var takes = called.GetParameters();
        var values = Array.FindIndex(takes, taken => taken.ParameterType == typeof(object[]));
        if (values < 0 || !lists.TryPop(out var list) || values == 0 || takes[values - 1].ParameterType != typeof(uint))
            return [];
        return list.SkipLast(1).Select(id => new Call(isLocal, (uint)id, list[^1])).ToArray();
    }
}
