/*
 * Formats one line per field value for the debug output, marked SF for writing and DF for reading.
 */
using System.Reflection;

namespace Norv.Serialization.Formatters;

/// <summary>Tells what was written to or read from one field.</summary>
internal sealed class FieldTrace(FieldInfo field, ITypeResolver resolver, Action<string> output)
{
    /// <summary>
    /// Null is reported only when reading.
    /// </summary>
    public void Written(object? value)
    {
        if (value != null)
            Send("SF", value);
    }

    public void Read(object? value) => Send("DF", value);

    private void Send(string direction, object? value)
    {
        // The value of a secret field is replaced by the mask before it reaches the output.
        var text = Reflections.IsSecret(field) ? Reflections.Mask : value;
        // Looked up by the value's runtime type, which may differ from the field's declared type;
        // the lookup can create and cache a formatter.
        var formatter = value == null ? null : resolver.ResolveFormatter(value.GetType());
        output($"{direction} {field.DeclaringType!.FullName}.{field.Name}=({text}) {formatter}");
    }
}
