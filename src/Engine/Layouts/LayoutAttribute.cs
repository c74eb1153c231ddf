/*
 * Ties a name and value to the file and line they were read from, so that a later problem can
 * point there.
 */
namespace Vyr.Engine;

/// <summary>An attribute, and where it was written.</summary>
internal sealed class LayoutAttribute(string name, string value, string file, int line)
{
    public string Name { get; } = name;

    public string Value { get; } = value;

    public string File { get; } = file;

    public int Line { get; } = line;

    public LayoutProblem Problem(string text, bool isError = true) => new(File, Line, text, isError);
}
