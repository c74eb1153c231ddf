/*
 * Flattens a parsed page into a list of blocks. Read parses the HTML and starts at the body;
 * ReadBlock, ReadInside and ReadElement then call each other down the tree, handing on a Place
 * that says what the words there belong to. Write gathers words and links in shared fields until
 * EndBlock makes a block of them, so the block before must be ended before a new one begins.
 * FindOpenTag uses the same parser under the same limits, but only listens to its errors.
 */
using System.Text;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;
using AngleSharp.Html.Dom.Events;
using AngleSharp.Html.Parser;

namespace Vyr.Engine;

/// <summary>Takes from HTML what there is to read, in its order. Styles and scripts are passed over.</summary>
internal sealed class PageReader
{
    /// <summary>Pages come from outside, and none may use the stack up.</summary>
    private const int Deepest = 200;

    /// <summary>Nor may one hold the frame up: a few thousand tags that are never closed make millions of elements.</summary>
    private const int MostElements = 3000;
    /// <summary>
    /// Measured in what the thread allocates while parsing, which garbage collection doesn't lower
    /// again; it is not the size of the finished tree.
    /// </summary>
    private const long MostMemory = 32 << 20;

    private readonly List<PageBlock> _blocks = [];
    private readonly StringBuilder _words = new();
    private readonly List<PageLink> _links = [];

    /// <summary>The bullet or number of the list item whose words come next.</summary>
    private string _mark = "";

    /// <exception cref="InvalidDataException">There is too much of it.</exception>
    public static IReadOnlyList<PageBlock> Read(string html)
    {
        var reader = new PageReader();
        using var page = Parse(html);
        if (page.Body != null)
            reader.ReadBlock(page.Body, new Place(PageBlockKind.Paragraph, null, 0));
        return reader._blocks;
    }

    /// <returns>The line at which a tag is noticed that was never closed, or never opened. All that follows may look wrong.</returns>
    public static int? FindOpenTag(string html)
    {
        int? line = null;
        using var page = Parse(html, (_, told) =>
        {
            if (told is HtmlErrorEvent mistake && (HtmlParseError)mistake.Code is HtmlParseError.EOF or HtmlParseError.HeadingNested or HtmlParseError.AnchorNested
                or HtmlParseError.BodyClosedWrong or HtmlParseError.TagClosedWrong or HtmlParseError.TagDoesNotMatchCurrentNode
                or HtmlParseError.EndTagCannotHaveAttributes)
                line ??= mistake.Position.Line;
        });
        return line;
    }

    private static IHtmlDocument Parse(string html, DomEventHandler? told = null)
    {
        var (elements, lastByte) = (0, GC.GetAllocatedBytesForCurrentThread() + MostMemory);
        var parser = new HtmlParser(new HtmlParserOptions
        {
            OnCreated = (_, _) =>
            {
                // Raised in the middle of parsing, so that the rest of the tree is never built; it
                // comes out of ParseDocument to the caller.
                if (++elements > MostElements || GC.GetAllocatedBytesForCurrentThread() > lastByte)
                    throw new InvalidDataException("The page is too large.");
            },
        });
        if (told != null)
            parser.Error += told;
        return parser.ParseDocument(html);
    }

    private void ReadBlock(IElement element, Place place)
    {
        ReadInside(element, place);
        EndBlock(place.Kind);
    }

    private void ReadInside(IElement element, Place place)
    {
        // What lies deeper is left out without an error, and reading goes on with the next
        // sibling.
        if (place.Depth >= Deepest)
            return;
        foreach (var node in element.ChildNodes)
        {
            if (node is IText text)
                Write(text.Data, place.Link);
            else if (node is IElement child && !child.HasAttribute("hidden"))
                ReadElement(child, place with { Depth = place.Depth + 1 });
        }
    }

    private void ReadElement(IElement element, Place place)
    {
        switch (element.LocalName)
        {
            case "script" or "style" or "template" or "svg" or "iframe" or "select":
                break;
            case "br":
                _words.Append('\n');
                break;
            case "a":
                ReadInside(element, place with { Link = element.GetAttribute("href") });
                break;
            case "td" or "th":
                ReadInside(element, place);
                Write(" ", null);
                break;
            case "img" when element.GetAttribute("src") is { } source:
                // Words before the picture must become a block first, or they would show below it.
                EndBlock(place.Kind);
                _blocks.Add(new(PageBlockKind.Picture, source, []));
                break;
            case "li":
                EndBlock(place.Kind);
                // The third child of an ol gets "3. ". The mark waits in a field because the words
                // may come only in a nested p; ending the still empty block before it leaves the
                // mark alone.
                _mark = element.ParentElement is { LocalName: "ol" } list ? $"{list.Children.Index(element) + 1}. " : "· ";
                ReadBlock(element, place);
                // An item without words would otherwise hand its mark to whatever comes after it.
                _mark = "";
                break;
            case var name when KindOf(name, place.Kind) is { } kind:
                // The words so far keep the surrounding kind: a div that holds a, an h2 with b,
                // and then c gives a paragraph, a heading and a paragraph again.
                EndBlock(place.Kind);
                ReadBlock(element, place with { Kind = kind });
                break;
            default:
                ReadInside(element, place);
                break;
        }
    }

    /// <returns>Nothing for what goes on in the line.</returns>
    private static PageBlockKind? KindOf(string element, PageBlockKind around) => element switch
    {
        "h1" => PageBlockKind.Title,
        "h2" or "h3" or "h4" or "h5" or "h6" or "dt" or "summary" => PageBlockKind.Heading,
        "p" or "div" or "section" or "article" or "header" or "footer" or "nav" or "main" or "aside" or "blockquote" or "pre"
            or "ul" or "ol" or "dd" or "tr" or "hr" or "figcaption" => around,
        _ => null,
    };

    /// <summary>Any run of blanks and line ends is one blank.</summary>
    private void Write(string words, string? link)
    {
        // The mark goes in before the start of a link is taken, so no link covers it; blanks
        // between tags don't use it up.
        if (!string.IsNullOrWhiteSpace(words))
        {
            _words.Append(_mark);
            _mark = "";
        }

        var from = _words.Length;
        foreach (var letter in words)
        {
            if (letter is not (' ' or '\t' or '\r' or '\n' or '\f'))
                _words.Append(letter);
            else if (_words.Length > 0 && _words[^1] is not (' ' or '\n'))
                _words.Append(' ');
        }

        // Each piece of text makes its own link: an anchor with a bold word in its middle gives
        // three with the same address, in order and without overlap, as WebView.AddWords needs to
        // cut the text between them.
        if (link != null && _words.Length > from)
            _links.Add(new(from, _words.Length, link));
    }

    private void EndBlock(PageBlockKind kind)
    {
        // Links must shrink with the trimmed words: "see " and the link "here " make 9 characters
        // with the link from 4 to 9; trimmed to 8, the link ends at 8 too.
        var words = _words.ToString().TrimEnd();
        if (words.Length > 0)
            _blocks.Add(new(kind, words, [.. _links.Where(link => link.From < words.Length).Select(link => link with { To = Math.Min(link.To, words.Length) })]));
        _words.Clear();
        _links.Clear();
    }

    private readonly record struct Place(PageBlockKind Kind, string? Link, int Depth);
}
