namespace Vyr.Engine;

/// <summary>A mistake in a layout or a style sheet. A window can open without a picture, but not with an error.</summary>
public sealed record LayoutProblem(string File, int Line, string Text, bool IsError = true)
{
    public override string ToString() => $"{File}:{Line}: {Text}";
}
