using System.Text;

namespace Vyr.Engine;

/// <summary>A file as it is; any file can be read this way.</summary>
public sealed class TextAsset(string name, byte[] bytes)
{
    private string? _text;

    public string Name { get; } = name;

    public byte[] Bytes { get; } = bytes;

    public string Text => _text ??= Decode();

    private string Decode()
    {
        using var reader = new StreamReader(new MemoryStream(Bytes), Encoding.UTF8);
        return reader.ReadToEnd();
    }

    public override string ToString() => Name;
}
