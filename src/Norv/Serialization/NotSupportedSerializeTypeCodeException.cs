namespace Norv.Serialization;

public class NotSupportedSerializeTypeCodeException(uint typeCode)
    : NotSupportedException($"Not supported serialize type code: 0x{typeCode:X8}.")
{
    public uint TypeCode { get; } = typeCode;
}
