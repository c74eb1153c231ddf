/*
 * Holds the one serializer that the wire tests share, so that frames are written and read with the
 * same options. A frame starts with its length.
 */
using Norv.Network.Protocols;
using Norv.Serialization;

namespace GameCore.Tests.Wire;

/// <summary>The frames that client and server exchange.</summary>
internal static class Frames
{
    public static readonly IProtocolSerializer Serializer = new ProtocolSerializer(new ProtocolSerializerOptions(new ObjectSerializerOptions()));

    public static byte[] Write(ProtocolBase message) => Serializer.SerializePrefixLength(message);

    public static ProtocolBase? Read(byte[] frame) => Serializer.DeserializePrefixLength(frame);
}
