/*
 * Saves and loads all tables as one binary stream. Saving passes bytes from the writer through the
 * LZ4 layer to the cipher and then to the caller's stream; loading opens the cipher first and
 * unpacks what comes out of it. Tables are read by position, so the loading side needs the same
 * table order, compression and secret as the saving side.
 */
using System.Security.Cryptography;
using Norv.Compression;
using Norv.Serialization;
using Norv.Utilities;

namespace Norv.Settings;

/// <summary>
/// The serialized stream: every table as one array of rows, in table order, cut into LZ4 chunks and enciphered as the
/// options say. The stream itself does not tell which of the two it is.
/// </summary>
public abstract partial class SettingContext
{
    private ObjectSerializer? _serializer;

    private ObjectSerializer Serializer => _serializer ??= new ObjectSerializer(Options.SerializerOptions);

    /// <summary>
    /// Each table replaces the former one only after it is filled. When a table fails, those before
    /// it are already new and the rest keep their old content.
    /// </summary>
    public void LoadFromSerializeStream(Stream stream)
    {
        using var cipher = OpenCipher(stream, CryptoStreamMode.Read);
        var reader = OpenReader(cipher ?? stream);
        BeginSerializer();
        foreach (var meta in XmlPropMetas)
            meta.Load(this, reader, false);
        OnLoadFinished();
    }

    /// <summary>Loads one table for each step. Whoever walks the steps calls <see cref="OnLoadFinished"/> at the end.</summary>
    public IEnumerable<LoadSerializeFileProgress> LoadFromSerializeFileWithoutCallFinished(Stream stream)
    {
        // Nothing is read before the first step is asked for, and the stream must stay open until
        // the walk ends.
        using var cipher = OpenCipher(stream, CryptoStreamMode.Read);
        var reader = OpenReader(cipher ?? stream);
        BeginSerializer();
        for (var i = 0; i < XmlPropMetas.Length; i++)
        {
            // With true, the new table is on the context before its rows are read, so an error
            // leaves it there in place of the former one.
            var entities = XmlPropMetas[i].Load(this, reader, true);
            yield return new(XmlPropMetas.Length, i + 1, entities, XmlPropMetas[i].SettingType);
        }
    }

    public void SaveToSerializeStream(Stream stream)
    {
        // Checked before the first byte is written, so a missing table leaves the stream
        // untouched.
        if (XmlPropMetas.Any(meta => meta.Property.GetValue(this) == null))
            throw new InvalidOperationException("Data Not Load.");
        using var cipher = OpenCipher(stream, CryptoStreamMode.Write);
        Stream layers = cipher ?? stream;
        if (Options.SerializeCompressed)
            layers = new Lz4ChunkWriteStream(layers);
        var writer = new ByteWriter(layers);
        BeginSerializer();
        foreach (var meta in XmlPropMetas)
            meta.Save(this, writer);
        // Flushed from the inside out, since each layer hands its bytes to the next. The final
        // cipher block comes after all data because nothing can be enciphered after it.
        writer.Flush();
        layers.Flush();
        cipher?.FlushFinalBlock();
        stream.Flush();
    }

    private SymmetricAlgorithm CreateAlgorithm() => Options.CreateSecretAlgorithm?.Invoke() ?? TripleDES.Create();

    private void BeginSerializer()
    {
        // Dropping the cached serializer makes the next use build a new one, so each load or save
        // then has its own.
        if (!Options.SingletonSerializer)
            _serializer = null;
    }

    private ByteReader OpenReader(Stream stream) => new(Options.SerializeCompressed ? new Lz4ChunkReadStream(stream) : stream);

    private CryptoStream? OpenCipher(Stream stream, CryptoStreamMode mode)
    {
        if (string.IsNullOrEmpty(Options.SerializeSecret))
            return null;
        using var algorithm = CreateAlgorithm();
        Utility.Secret2KV(algorithm, Options.SerializeSecret, out var key, out var iv);
        var transform = mode == CryptoStreamMode.Write ? algorithm.CreateEncryptor(key, iv) : algorithm.CreateDecryptor(key, iv);
        // The last argument keeps the caller's stream open when the cipher is disposed.
        return new CryptoStream(stream, transform, mode, true);
    }
}
