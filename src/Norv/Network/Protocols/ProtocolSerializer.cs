/*
 * Converts messages to byte arrays and back. Serializing writes the object, packs it if
 * compression is on, enciphers it if a secret is set and, for whole frames, puts the payload
 * length in front; deserializing undoes these steps in reverse. Both ends therefore need matching
 * options. The constructor sets up the object serializer, the cipher factory and the protocol
 * hash, which later calls read.
 */
using System.Security.Cryptography;
using Norv.Serialization;
using Norv.Utilities;

namespace Norv.Network.Protocols;

/// <summary>A frame is a length and a payload: the serialized message, packed with LZ4 and, when asked for, enciphered.</summary>
public sealed class ProtocolSerializer : IProtocolSerializer
{
    /// <summary>A message may unpack to this many times the largest payload: enough for every list, and no way to fill the memory.</summary>
    private const int UnpackedPayloads = 16;

    private readonly ObjectSerializer _serializer;
    /// <summary>
    /// Null when no secret was set at construction; otherwise each call makes and disposes of a
    /// cipher of its own.
    /// </summary>
    private readonly Func<SymmetricAlgorithm>? _createCipher;

    public ProtocolSerializerOptions Options { get; }

    public uint ProtocolHash { get; }

    public ProtocolSerializer(ProtocolSerializerOptions options)
    {
        ArgumentNullException.ThrowIfNull(options);
        Options = options;
        _serializer = new ObjectSerializer(options.ObjectSerializerOptions);
        if (!string.IsNullOrEmpty(options.SerializeSecret))
            _createCipher = () => CreateCipher(options);
        var messages = GetSerializableTypes().Where(ProtocolBase.IsAssignableFromType).ToList();
        if (messages.Count == 0)
            throw new InvalidOperationException("計算 ProtocolHash 失敗. 沒有定義 Protocol 或是需要先載入包含 Protocol 的 Assembly ?");
        // The sum wraps on overflow and does not depend on the order in which the types are
        // listed.
        foreach (var message in messages)
            ProtocolHash = unchecked(ProtocolHash + Reflections.HashTypeCode(message));
    }

    public IEnumerable<Type> GetSerializableTypes() => _serializer.Resolver.Types;

    public byte[] SerializePayloadOnly(ProtocolBase protocol) => Serialize(protocol, 0);

    public byte[] SerializePrefixLength(ProtocolBase protocol)
    {
        var prefixSize = Options.LenghtByteCount;
        // Room for the prefix is left in the same array and filled once the size is known: a
        // payload of 300 bytes with a two-byte prefix gives 302 bytes that start with 2C 01.
        var frame = Serialize(protocol, prefixSize);
        var payloadSize = frame.Length - prefixSize;
        if (payloadSize > Options.MaxPayloadByteCount)
            throw new ArgumentException($"Payload size: {payloadSize} over options.MaxPayloadByteCount: {Options.MaxPayloadByteCount}");
        FramePrefix.Write(frame.AsSpan(0, prefixSize), payloadSize);
        return frame;
    }

    public ProtocolBase? DeserializePayloadOnly(byte[] data)
    {
        ArgumentNullException.ThrowIfNull(data);
        return Deserialize(data);
    }

    public ProtocolBase? DeserializePrefixLength(byte[] data)
    {
        ArgumentNullException.ThrowIfNull(data);
        var prefixSize = Options.LenghtByteCount;
        if (data.Length < prefixSize)
            throw new ArgumentException($"Data size: {data.Length} below options.LenghtByteCount: {prefixSize}");
        // What is left after the stated length must still hold the prefix. With 10 bytes and a
        // two-byte prefix, a length of 8 leaves 2 and passes, while 9 leaves 1 and throws. Read
        // stops at long.MaxValue, so the subtraction can't overflow.
        var rest = data.Length - FramePrefix.Read(data.AsSpan(0, prefixSize));
        if (rest < prefixSize)
            throw new ArgumentException($"Data size: {rest} below options.LenghtByteCount: {prefixSize}");
        return Deserialize(new ArraySegment<byte>(data)[prefixSize..]);
    }

    /// <summary>The payload behind the given number of free bytes.</summary>
    private byte[] Serialize(ProtocolBase protocol, int reserved)
    {
        ArgumentNullException.ThrowIfNull(protocol);
        var writer = WriterCache.Get();
        _serializer.Serialize(writer, protocol);
        if (_createCipher == null)
            return Pack(writer.Written, reserved);
        using var cipher = _createCipher();
        using var transform = cipher.CreateEncryptor();
        // Packing comes before the cipher, because enciphered bytes hardly compress. The reserved
        // bytes stay outside the cipher, so the length can be read before anything is deciphered.
        var payload = Pack(writer.Written, 0);
        return [.. new byte[reserved], .. transform.TransformFinalBlock(payload, 0, payload.Length)];
    }

    private byte[] Pack(ReadOnlySpan<byte> data, int reserved) =>
        Options.LZ4Compression ? Lz4Container.Wrap(data, reserved) : [.. new byte[reserved], .. data];

    private ProtocolBase? Deserialize(ArraySegment<byte> payload)
    {
        if (_createCipher != null)
        {
            using var cipher = _createCipher();
            using var transform = cipher.CreateDecryptor();
            payload = transform.TransformFinalBlock(payload.Array!, payload.Offset, payload.Count);
        }
        if (Options.LZ4Compression)
            payload = Lz4Container.Unwrap(payload, MaxUnpackedSize);
        // The offset matters, because Unwrap may return a part of the container. An object that is
        // no message gives null.
        return _serializer.Deserialize(payload.Array!, payload.Offset, payload.Count) as ProtocolBase;
    }

    /// <summary>
    /// A two-byte prefix gives 65535 * 16 = 1048560 bytes. Payload limits above int.MaxValue are
    /// cut to it, since the unpacked length is an int.
    /// </summary>
    private long MaxUnpackedSize =>
        Options.MaxPayloadByteCount > int.MaxValue ? int.MaxValue : Options.MaxPayloadByteCount * UnpackedPayloads;

    private static SymmetricAlgorithm CreateCipher(ProtocolSerializerOptions options)
    {
        var cipher = options.CreateSecretAlgorithm?.Invoke() ?? Aes.Create();
        Utility.Secret2KV(cipher, options.SerializeSecret!, out var key, out var iv);
        cipher.Key = key;
        cipher.IV = iv;
        return cipher;
    }
}
