namespace Vyr.Engine;

/// <summary>An attribute where it was written. Merged elements share it, so what reads it is known to all of them.</summary>
internal sealed class LayoutAttribute(string name, string value, string file, int line)
{
    public string Name { get; } = name;

    public string Value { get; } = value;

    public string File { get; } = file;

    public int Line { get; } = line;

    /// <summary>For names: whether anything binds to the element.</summary>
    public bool IsRead { get; set; }

    /// <summary>For names with a number: whether they are read one after the other, as many as there are.</summary>
    public bool IsCounted { get; set; }

    public LayoutProblem Problem(string text, bool isError = true) => new(File, Line, text, isError);
}
