namespace Norv.Serialization;

public class NotSupportedSerializeTypeException(Type type)
    : NotSupportedException($"Not supported serialize type: '{type.Name}'.")
{
    public Type Type { get; } = type;
}
