/*
 * Checks the way from a web page to what is seen: PageReader breaks HTML into blocks, and WebView
 * shows them through the templates of its layout. OpenView builds such a layout and collects the
 * Loaded, Failed and Message calls in one list. Answer plays the web server and picks its reply by
 * path. Loads finish while frames run, so the tests step until something is heard before they look
 * at the result.
 */
using System.Net;
using System.Numerics;
using System.Text;
using Vyr.Engine;

namespace Engine.Tests.Controls;

public sealed class WebViewTests : ControlTest
{
    private const string Page = "<p>Read <a href='game:gift'>this link</a> and then some more words<img src='wide.png'><img src='no'><img src='file:///wide.png'>";

    /// <summary>
    /// Runs of white space become one space and br a line break; style, script, hidden and empty
    /// parts give no block. A picture splits the heading around it in two, and the cells of a table
    /// row are joined into one paragraph.
    /// </summary>
    [Theory]
    [InlineData("<title>x</title><style>p{}</style><h1>A</h1><p>b\n  c &amp; <b>d</b><p>e<br> f<script>g()</script>", "Title A|Paragraph b c & d|Paragraph e\nf")]
    [InlineData("<ul><li><p>a<li></ul><ol><li>b<li>c</ol><p hidden>d", "Paragraph · a|Paragraph 1. b|Paragraph 2. c")]
    [InlineData("<h3>a<img src=b.png>c</h3>d<table><tr><td>e<td>f<tr><td>g</table>", "Heading a|Picture b.png|Heading c|Paragraph d|Paragraph e f|Paragraph g")]
    public void WhatThereIsToReadIsTakenFromAPage(string html, string blocks) =>
        Assert.Equal(blocks, string.Join('|', PageReader.Read(html).Select(block => $"{block.Kind} {block.Text}")));

    [Fact]
    public void APageShowsWithThePicturesThatComeAndItsLinksAnswer()
    {
        using var server = new TestServer(Answer);
        var (view, heard) = OpenView();
        view.Load(server.Root + "page");
        StepUntilDone(Wait.Until(() => heard.Count > 0));
        Step();
        Assert.Equal([$"loaded {server.Root}page"], heard);
        // The page names three pictures, but "no" answers 404 and the file address is not shown,
        // so one image is left, hidden ones included. It is 1200 by 10 and is halved to fit the
        // width of 600.
        Assert.Equal(new Vector2(600, 5), Assert.Single(view.Object.GetAllBelow<Image>(includeInactive: true)).Object.Box!.Size);

        var text = view.Object.GetBelow<Text>()!;
        // In "Read this link and then" the link covers characters 5 to 13, so of these three just
        // the 8 lies on it.
        foreach (var index in (int[])[2, 8, 20])
        {
            // The small shift moves the point from the place of the character to inside it.
            var point = Pointer.ToScreen(text.Object, text.PlaceOf(index) + new Vector2(2, 8));
            Click(point.X, point.Y);
        }

        Assert.Equal(["message game:gift"], heard[1..]);
    }

    [Theory]
    [InlineData("no", "404")]
    [InlineData("long", "too long")]
    [InlineData("deep", "too large")]
    [InlineData("unclosed", "too large")]
    [InlineData("file:///page", "no page")]
    public void APageThatCannotBeShownGivesWayToANote(string page, string reason)
    {
        using var server = new TestServer(Answer);
        var (view, heard) = OpenView();
        var note = view.Object.Find("Failure")!;
        // A page is shown first, so that the test can see its text go when the next one fails.
        view.Show("<p>Before", server.Root);
        heard.Clear();
        view.Load(new Uri(new Uri(server.Root), page).AbsoluteUri);
        StepUntilDone(Wait.Until(() => heard.Count > 0));
        Assert.Matches($"^failed .*{reason}", Assert.Single(heard));
        Assert.Equal((true, null), (note.Active, view.Object.GetBelow<Text>()));

        view.Show("<p>After", server.Root);
        Assert.False(note.Active);
    }

    private (WebView View, List<string> Heard) OpenView()
    {
        // The template names match the kinds of block that PageReader gives. A picture starts
        // hidden and without size.
        var view = new LayoutTemplate("Sample.xml", "Sample", """
            <view size="600 400">
              <WebView LinkColor="#0000FF"/>
              <column name="Content" size="600 *"/>
              <view name="Failure" active="false"/>
              <template name="Title"><text size="100% *"/></template>
              <template name="Heading"><text size="100% *"/></template>
              <template name="Paragraph"><text size="100% *"/></template>
              <template name="Picture"><image active="false" size="0 0"/></template>
            </view>
            """).Copy(Window).Get<WebView>()!;
        List<string> heard = [];
        view.Loaded = text => heard.Add($"loaded {text}");
        view.Failed = text => heard.Add($"failed {text}");
        view.Message = text => heard.Add($"message {text}");
        return (view, heard);
    }

    private static Task<byte[]> Answer(HttpListenerContext context)
    {
        var path = context.Request.Url!.AbsolutePath;
        // The status alone makes this a failure, for the body is still the usual page.
        if (path == "/no")
            context.Response.StatusCode = 404;
        // Four bytes for each pixel make the picture. In "/unclosed" the b elements stay open, and
        // HTML opens them again in each later paragraph, so some 20 thousand characters grow to
        // about 1400 * 1400, near two million elements. Their ids differ because a parser reopens
        // just a few equal ones.
        return Task.FromResult(path == "/wide.png" ? new Picture(1200, 10, new byte[1200 * 10 * 4]).ToPng() : Encoding.UTF8.GetBytes(path switch
        {
            "/long" => new string('a', 300_000),
            "/deep" => Repeat(10_000, _ => "<div>"),
            "/unclosed" => "<p>" + Repeat(1400, i => $"<b id={i}>") + Repeat(1400, _ => "<p>x"),
            _ => Page,
        }));
    }

    private static string Repeat(int count, Func<int, string> piece) => string.Concat(Enumerable.Range(0, count).Select(piece));
}
