using Norv.Serialization;

namespace Norv.Network.Protocols;

/// <summary>Base of every message and of every record that travels inside one. Public writable fields, in declaration order, are the wire form.</summary>
public abstract class ProtocolBase
{
    protected ProtocolBase()
    {
    }

    public static bool IsAssignableFromType(Type type) => typeof(ProtocolBase).IsAssignableFrom(type);

    /// <summary>The type and every field, for logs; secrets are masked.</summary>
    public override string ToString() => $"\"{GetType().FullName}\":\"{Reflections.DumpObject(this)}\"";
}
