/*
 * Walks through the IL bytes of a method and hands out one ProgramStep for each instruction, while
 * MethodsOf gathers the methods and constructors that a type itself declares.
 */
using System.Reflection;
using System.Reflection.Emit;

namespace Vyr.Tools;

/// <summary>The compiled code of the game, step by step. It says what the game asks of texts and layouts.</summary>
internal static class ProgramCode
{
    public const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance;

    private static readonly Dictionary<short, OpCode> Codes = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    public static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(Own).Cast<MethodBase>().Concat(type.GetConstructors(Own));

    public static IEnumerable<ProgramStep> Read(MethodBase method)
    {
        // Methods without a body, such as abstract ones, give no steps.
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } body)
            yield break;
        for (var place = 0; place < body.Length;)
        {
            // Opcodes of two bytes begin with 0xFE. The bytes FE 01 become the short 0xFE01, or
            // -511, which is the key of ceq.
            var step = new ProgramStep(method, body, place, Codes[body[place] == 0xFE ? unchecked((short)(0xFE00 | body[place + 1])) : body[place]]);
            yield return step;
            place = step.End;
        }
    }
}
