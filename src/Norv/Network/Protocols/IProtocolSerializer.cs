using Norv.Serialization;

namespace Norv.Network.Protocols;

/// <summary>Turns a message into one frame, ready to send, and back.</summary>
public interface IProtocolSerializer
{
    ProtocolSerializerOptions Options { get; }

    /// <summary>Every type that received data can create, messages or not.</summary>
    IEnumerable<Type> GetSerializableTypes();

    /// <summary>The message of a frame without its length prefix; none when the data hold something else.</summary>
    ProtocolBase? DeserializePayloadOnly(byte[] data);

    /// <summary>The message of a whole frame; none when the data hold something else.</summary>
    ProtocolBase? DeserializePrefixLength(byte[] data);

    byte[] SerializePayloadOnly(ProtocolBase protocol);

    byte[] SerializePrefixLength(ProtocolBase protocol);

    /// <summary>Two programs with the same hash understand each other: it changes with every field of every message.</summary>
    uint ProtocolHash { get; }
}
