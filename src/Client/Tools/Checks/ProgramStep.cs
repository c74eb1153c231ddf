using System.Reflection;
using System.Reflection.Emit;

namespace Vyr.Tools;

/// <summary>One instruction of a compiled method.</summary>
internal readonly record struct ProgramStep(MethodBase Method, byte[] Body, int Place, OpCode Code)
{
    private const byte TableOfMethodsWithTypes = 0x2B;

    public int End => Operand + Code.OperandType switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + (4 * BitConverter.ToInt32(Body, Operand)),
        _ => 4,
    };

    /// <summary>The whole number that it names.</summary>
    public int? Number =>
        Code == OpCodes.Ldc_I4 ? BitConverter.ToInt32(Body, Operand)
        : Code == OpCodes.Ldc_I4_S ? (sbyte)Body[Operand]
        : Code.Value >= OpCodes.Ldc_I4_0.Value && Code.Value <= OpCodes.Ldc_I4_8.Value ? Code.Value - OpCodes.Ldc_I4_0.Value
        : null;

    /// <summary>Where it may jump to.</summary>
    public int? Target => Code.OperandType switch
    {
        OperandType.ShortInlineBrTarget => End + (sbyte)Body[Operand],
        OperandType.InlineBrTarget => End + BitConverter.ToInt32(Body, Operand),
        _ => null,
    };

    /// <summary>The method that it names.</summary>
    public MethodBase? Called => Code.OperandType == OperandType.InlineMethod ? Resolve() as MethodBase : null;

    /// <summary>The same, if it is a generic one with its types. These are few, so who wants only them needn't look up all.</summary>
    public MethodBase? CalledWithTypes => Code.OperandType == OperandType.InlineMethod && Body[Operand + 3] == TableOfMethodsWithTypes ? Called : null;

    public FieldInfo? Field => Code.OperandType == OperandType.InlineField ? Resolve() as FieldInfo : null;

    private int Operand => Place + Code.Size;

    private MemberInfo? Resolve()
    {
        try
        {
            return Method.Module.ResolveMember(
                BitConverter.ToInt32(Body, Operand), Method.DeclaringType?.GetGenericArguments(), Method.IsGenericMethod ? Method.GetGenericArguments() : null);
        }
        catch (Exception error) when (error is ArgumentException or BadImageFormatException or FileNotFoundException or TypeLoadException)
        {
            return null;
        }
    }
}
