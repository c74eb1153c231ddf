using Norv.Network.Protocols;
using Norv.Serialization;

namespace Norv.Tests.Network;

internal static class Frames
{
    public static readonly ProtocolSerializer Serializer = new(new ProtocolSerializerOptions(new ObjectSerializerOptions()));

    /// <summary>A sound frame around any data, so that only the data can be at fault.</summary>
    public static byte[] Around(byte[] data)
    {
        var container = Lz4Container.Wrap(data);
        return [(byte)container.Length, (byte)(container.Length >> 8), .. container];
    }
}
