using System.Security.Cryptography;
using Norv.Serialization;

namespace Norv.Network.Protocols;

public class ProtocolSerializerOptions
{
    private byte _lenghtByteCount;

    public ProtocolSerializerOptions(ObjectSerializerOptions objectSerializerOptions)
    {
        ObjectSerializerOptions = objectSerializerOptions;
        LenghtByteCount = 2;
    }

    public bool LZ4Compression { get; set; } = true;

    /// <summary>Pass phrase of the payload cipher; none or empty means no cipher.</summary>
    public string? SerializeSecret { get; set; }

    /// <summary>Makes the cipher; AES when there is no factory.</summary>
    public Func<SymmetricAlgorithm?>? CreateSecretAlgorithm { get; set; }

    public ObjectSerializerOptions ObjectSerializerOptions { get; }

    /// <summary>Width of the length in front of each frame.</summary>
    public byte LenghtByteCount
    {
        get => _lenghtByteCount;
        set
        {
            if (value < 1)
                throw new ArgumentException("Must >= 1", nameof(value));
            if (value > sizeof(long))
                throw new ArgumentException("Must <= 8", nameof(value));
            _lenghtByteCount = value;
            MaxPayloadByteCount = (long)(Math.Pow(2, 8 * value) - 1);
        }
    }

    /// <summary>The largest payload whose length fits the prefix.</summary>
    public long MaxPayloadByteCount { get; private set; }
}
