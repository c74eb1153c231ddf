using System.Collections;
using System.Numerics;
using System.Text;

namespace Vyr.Engine;

/// <summary>
/// Shows the headings, paragraphs, lists and pictures of a web page, in the looks of its own layout. It runs no scripts;
/// links to other pages open in the player's browser.
/// </summary>
public sealed class WebView : Component
{
    private const float Patience = 15;
    private const int LargestPage = 256 << 10;
    private const int LargestPicture = 8 << 20;

    /// <summary>No more pictures are fetched once a page shows so many.</summary>
    private const int MostPixels = 16 << 20;

    [Wired] private SceneObject Content = null!;
    [Wired] private Template Title = null!;
    [Wired] private Template Heading = null!;
    [Wired] private Template Paragraph = null!;
    [Wired] private Template Picture = null!;

    /// <summary>Shown in place of a page that didn't come.</summary>
    [Wired] private SceneObject Failure = null!;

    private Routine? _loading;
    private long _pixels;

    public Color LinkColor { get; set; }

    /// <summary>Gets the address of a clicked link that leads to no page: that is how a page speaks to the game.</summary>
    public Action<string>? Message { get; set; }

    /// <summary>Gets the reason why a page didn't come.</summary>
    public Action<string>? Failed { get; set; }

    /// <summary>Gets the address of a page that shows with all its pictures.</summary>
    public Action<string>? Loaded { get; set; }

    /// <summary>Only http and https, since addresses come from servers. The view must be active.</summary>
    public void Load(string address) => Begin(Fetch(address));

    /// <summary>Shows a page that is at hand. Its links and pictures count from the address.</summary>
    public void Show(string html, string address) => Begin(Fill(html, address));

    private void Begin(IEnumerator loading)
    {
        _loading?.Stop();
        Content.DestroyChildren();
        (Failure.Active, _pixels) = (false, 0);
        _loading = StartRoutine(loading);
    }

    private IEnumerator Fetch(string address)
    {
        if (!IsOnTheWeb(Resolve(address, "")))
        {
            Fail($"'{address}' is no page to show.");
            yield break;
        }

        using var request = WebRequest.Get(address, Patience, LargestPage);
        yield return request;
        if (request.Error != null)
            Fail(request.Error);
        else
            yield return Fill(request.Text, address);
    }

    /// <summary>The words show at once, and the pictures join them one by one.</summary>
    private IEnumerator Fill(string html, string address)
    {
        if (Read(html) is not { } blocks)
            yield break;
        List<(SceneObject Place, Uri Source)> pictures = [];
        foreach (var block in blocks)
        {
            if (block.Kind != PageBlockKind.Picture)
                AddWords(block, address);
            // A page has no business with the player's files.
            else if (Resolve(address, block.Text) is { } source && IsOnTheWeb(source))
                pictures.Add((Picture.Copy(Content), source));
        }

        foreach (var (place, source) in pictures.TakeWhile(_ => _pixels < MostPixels))
            yield return LoadPicture(place, source);
        Loaded?.Invoke(address);
    }

    private IReadOnlyList<PageBlock>? Read(string html)
    {
        try
        {
            return PageReader.Read(html);
        }
        catch (InvalidDataException error)
        {
            Fail(error.Message);
            return null;
        }
    }

    private void Fail(string reason)
    {
        Failure.Active = true;
        Failed?.Invoke(reason);
    }

    private IEnumerator LoadPicture(SceneObject place, Uri source)
    {
        using var request = WebRequest.Get(source.AbsoluteUri, Patience, LargestPicture);
        yield return request;
        if (request.Error != null || request.Picture is not { } picture)
        {
            place.Destroy();
            yield break;
        }

        _pixels += picture.Width * picture.Height;
        var size = new Vector2(picture.Width, picture.Height);
        place.Get<Image>()!.Show(new Sprite(source.AbsoluteUri, picture, new Rect(Vector2.Zero, size)));
        place.Box!.Size = size * Math.Min(1, Content.Box!.Size.X / size.X);
    }

    private void AddWords(PageBlock block, string address)
    {
        var text = (block.Kind switch { PageBlockKind.Title => Title, PageBlockKind.Heading => Heading, _ => Paragraph }).Copy<Text>(Content);
        var (marked, end) = (new StringBuilder(), 0);
        foreach (var link in block.Links)
        {
            marked.Append($"{TextMarkup.Escape(block.Text[end..link.From])}<color={LinkColor.ToCode()}>{TextMarkup.Escape(block.Text[link.From..link.To])}</color>");
            end = link.To;
        }

        text.Content = marked + TextMarkup.Escape(block.Text[end..]);
        if (block.Links.Count == 0)
            return;
        text.IsPointerTarget = true;
        text.Object.Add<PointerEvents>().Clicked = click =>
        {
            var place = Pointer.PlaceOn(text.Object, click.Position);
            if (block.Links.FirstOrDefault(link => Covers(text, link, place)) is { } link && Resolve(address, link.Address) is { } target)
                Follow(target);
        };
    }

    private static bool Covers(Text text, PageLink link, Vector2 place)
    {
        List<Rect> areas = [];
        text.AddAreas(link.From, link.To, areas);
        return areas.Exists(area => area.Contains(place));
    }

    private void Follow(Uri target)
    {
        if (IsOnTheWeb(target))
            Browser.Open(target.AbsoluteUri);
        else
            Message?.Invoke(target.OriginalString);
    }

    private static bool IsOnTheWeb(Uri? address) => address is { Scheme: "http" or "https" };

    private static Uri? Resolve(string page, string reference) =>
        Uri.TryCreate(page, UriKind.Absolute, out var from) && Uri.TryCreate(from, reference, out var target) ? target : null;
}
