namespace Vyr.Engine;

internal enum PageBlockKind
{
    Paragraph,
    Title,
    Heading,
    Picture,
}

/// <summary>A piece of a web page that takes its whole width.</summary>
/// <param name="Text">The words, or the address of a picture.</param>
internal sealed record PageBlock(PageBlockKind Kind, string Text, IReadOnlyList<PageLink> Links);

/// <summary>The characters from one index to before the other lead somewhere.</summary>
internal sealed record PageLink(int From, int To, string Address);
