namespace Engine.Tests;

/// <summary>A folder that lives as long as a test.</summary>
internal sealed class TempFolder : IDisposable
{
    public string Root { get; } = Directory.CreateTempSubdirectory("vyr").FullName;

    public string Write(string name, string text)
    {
        var path = Path.Combine(Root, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
        return path;
    }

    /// <summary>Writes a drawing of one colour, such as "#FF0000".</summary>
    public void WriteSquare(string name, string colour, int size = 8, string notes = "") => Write(name, Square(colour, size, notes));

    public static string Square(string colour, int size, string notes = "") =>
        $"""<svg xmlns="http://www.w3.org/2000/svg" width="{size}" height="{size}" {notes}><rect width="{size}" height="{size}" fill="{colour}"/></svg>""";

    public void Dispose() => Directory.Delete(Root, recursive: true);
}
