using System.Security.Cryptography;
using Norv.Serialization;
using Norv.Xml;

namespace Norv.Settings;

public class SettingContextOptions(ObjectSerializerOptions? serializerOptions = null)
{
    public readonly ObjectSerializerOptions SerializerOptions = serializerOptions ?? new();

    /// <summary>The serialized stream is cut into LZ4 chunks.</summary>
    public bool SerializeCompressed = true;

    /// <summary>Pass phrase of the serialized stream's cipher; none or empty for a plain stream.</summary>
    public string? SerializeSecret;

    /// <summary>Keep one binary serializer for all loads and saves.</summary>
    public bool SingletonSerializer = true;

    /// <summary>Makes the cipher; Triple DES when there is none.</summary>
    public Func<SymmetricAlgorithm?>? CreateSecretAlgorithm;

    /// <summary>Receives each row type and its XML serializer before a file is read.</summary>
    public Action<Type, XmlRecordSerializer>? XmlSerializerBuilder;

    public Action<string>? DebugOutput;
}
