namespace Norv.Network.Protocols;

/// <summary>Base of every message and of every record that travels inside one. Public writable fields, in declaration order, are the wire form.</summary>
public abstract class ProtocolBase
{
    protected ProtocolBase()
    {
    }
}
