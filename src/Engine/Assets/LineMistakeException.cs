namespace Vyr.Engine;

/// <summary>A mistake in a line of a text; only its file knows where that was written.</summary>
internal sealed class LineMistakeException(int line, string mistake) : FormatException($"Line {line}: {mistake}")
{
    public int Line { get; } = line;

    public string Mistake { get; } = mistake;
}
