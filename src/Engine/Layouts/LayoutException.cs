namespace Vyr.Engine;

/// <summary>Tells why a layout can't be used, with file and line of every mistake.</summary>
public sealed class LayoutException(IReadOnlyList<LayoutProblem> problems)
    : Exception(string.Join(Environment.NewLine, problems))
{
    public IReadOnlyList<LayoutProblem> Problems { get; } = problems;
}
