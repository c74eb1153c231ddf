/*
 * Tests that LayoutCheck finds slips of the pen, such as a lost blank or a digit too many, in
 * layouts that are valid XML. Each case is a pair: the sound element must give no problem and the
 * slip exactly one, with its full text. Check writes the element into a cell of 480 x 100 and runs
 * the check over the folder. The button style and the cross written by the constructor belong to
 * each of these runs.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class LayoutSlipTests : EngineTest
{
    private readonly TempFolder _content = new();

    public LayoutSlipTests()
    {
        // The four numbers are the distances left, right, above and below. A button of 120 x 40
        // keeps 120 - 16 - 16 = 88 by 40 - 4 - 14 = 22 for its caption.
        WriteStyle("16 16 4 14");
        // Two thin strokes and much empty space: laid over a text, this picture leaves it
        // readable, while a plain one is reported.
        _content.Write("GUI/Cross.svg", """<svg xmlns="http://www.w3.org/2000/svg" width="60" height="60"><path d="M0 0L60 60M60 0L0 60" stroke="#C0392B" stroke-width="8"/></svg>""");
    }

    /// <summary>Each stands in a cell of 480 x 100. What it is when it is sound comes first.</summary>
    [Theory]
    [InlineData("""<image Sprite="plain" size="462 20"/>""", """<image Sprite="plain" size="46220"/>""", "size=\"46220\": 46220 x 46220 is larger than any screen.")]
    [InlineData("""<image Sprite="plain" size="2560 20"/>""", """<image Sprite="plain" size="4462 20"/>""", "size=\"4462 20\": 4462 x 20 is larger than any screen.")]
    [InlineData("""<image Sprite="plain" size="0 0"/>""", """<image Sprite="plain" size="40 0"/>""", "size=\"40 0\": that leaves 40 x 0 of 480 x 100.")]
    [InlineData("""<list fill="100 100 8 8"/>""", """<list fill="100 1008 8 8"/>""", "fill=\"100 1008 8 8\": that leaves -628 x 84 of 480 x 100.")]
    [InlineData("""<text at="left 146 -30" size="90 24">Reward</text>""", """<text at="left 1466 -30" size="90 24">Reward</text>""",
        "at=\"left 1466 -30\": its 90 x 24 reach 1076 beyond what holds it, which is 480 x 100.")]
    [InlineData("""<box size="1280 720"><button name="Drawer" at="right 420 0" size="420 64"/></box>""", """<box size="1280 720"><button at="right 420 0" size="420 64"/></box>""",
        "at=\"right 420 0\": its 420 x 64 reach 420 beyond what holds it, which is 1280 x 720.")]
    [InlineData("""<row size="480 40"><box size="110 40"/></row>""", """<row size="480 40"><box size="1110 40"/></row>""",
        "size=\"1110 40\": 1110 x 40 is too large for its row, which is 480 x 40.")]
    [InlineData("""<text size="90 24">Reward</text>""", """<text size="9 24">Reward</text>""", "size=\"9 24\": 'Reward' does not fit into 9 x 24.")]
    [InlineData("""<text size="* *">Reward</text>""", """<text size="* *" FontSize="2">Reward</text>""", "FontSize=\"2\": usual are 8 to 200.")]
    [InlineData("""<image Sprite="plain" scale="0.8 0.8 1"/>""", """<image Sprite="plain" scale="08 0.8 1"/>""", "scale=\"08 0.8 1\": 08 has lost a point, or a blank before or behind its 0.")]
    [InlineData("""<row><image Sprite="plain" size="9 9"/><image Sprite="plain" size="9 9"/></row>""", """<image Sprite="plain" size="9 9"/><image Sprite="plain" size="9 9"/>""", "This <image> stands here twice.")]
    [InlineData("""<image fill="0"/><button name="Buy"/>""", """<button name="Buy"/><image fill="0"/>""", "This <image> lies over 'Buy', which nobody can press then. Write it before that, or elsewhere, or give it IsPointerTarget=\"false\".")]
    [InlineData("""<slider name="Exp" IsReadOnly="true"/><image fill="0"/>""", """<slider name="Exp"/><image fill="0"/>""", "This <image> lies over 'Exp', which nobody can press then. Write it before that, or elsewhere, or give it IsPointerTarget=\"false\".")]
    [InlineData("""<button fill="-400"/><button name="Buy"/>""", """<button name="Buy"/><button fill="-400"/>""", "This <button> lies over 'Buy', which nobody can press then. Write it before that, or elsewhere.")]
    [InlineData("""<text size="90 24">Reward</text><image Sprite="GUI/Cross"/>""", """<text size="90 24">Reward</text><image Sprite="plain"/>""", "This <image> lies over 'Reward', which nobody can read then. Write it before that, or elsewhere.")]
    [InlineData("""<button name="Line" Sprite="plain" size="80 6"/>""", """<button name="Buy" size="80 6"/>""", "size=\"80 6\": nobody can see or press 80 x 6.")]
    [InlineData("""<image Sprite="plain" size="2000 1000"/><box at="center 0 200" size="300 90"><button name="Buy" at="top 0 16" size="80 60"/></box>""",
        """<image Sprite="plain" size="2000 1000"/><box at="center 0 200" size="300 90"><button name="Buy" at="top 0 160" size="80 60"/></box>""", "at=\"top 0 160\": 'Buy' lies beside the screen then.")]
    [InlineData("""<text size="90 24" FontSize="18"/>""", """<text size="90 24" FontSize="180"/>""", "size=\"90 24\": 90 x 24 is too low for letters of 180.")]
    [InlineData("""<column><text size="400 *"/><text size="400 *"/></column>""", """<column><text size="400 *"/><text size="40 *"/></column>""", "size=\"40 *\": the text above or below it is 400 wide. Is a digit missing?")]
    [InlineData("""<image name="Paper" fill="0"/><button name="Buy"/><button name="Sell" at="left"/>""", """<button name="Buy"/><button name="Sell" at="left"/><image name="Paper" fill="0"/>""",
        "This <image> lies over 'Buy', which nobody can press then. Write it before that, or elsewhere, or give it IsPointerTarget=\"false\".")]
    [InlineData("""<text size="100%-80 24"/>""", """<text size="100%+680 24"/>""", "size=\"100%+680 24\": its 1160 x 24 reach 340 beyond what holds it, which is 480 x 100.")]
    [InlineData("""<list Cell="Cell" Columns="2"><template name="Cell" size="220 90"/></list>""", """<list Cell="Cell" Columns="3"><template name="Cell" size="220 90"/></list>""", "Columns=\"3\": 3 cells of 220 x 90 have no room side by side in 480 x 100.")]
    public void SlipsThatSpoilAWindowAreNamed(string sound, string slip, string problem)
    {
        // Guards against false alarms. Some sound cases lie close to the limit: an image 2560 wide
        // passes, and so does a button outside its box once it has a name.
        Assert.Empty(Check(sound));
        // The numbers in the messages can be worked out from the cell. A fill of "100 1008 8 8"
        // leaves 480 - 100 - 1008 = -628 by 100 - 8 - 8 = 84. A text at left 1466 and 90 wide ends
        // at 1556, 1076 beyond 480. A centred width of 100%+680 is 1160, which goes beyond by 680
        // / 2 = 340 on either side. Three columns of 220 need 660, two only 440.
        Assert.Equal($"GUI/Cell.xml:2: {problem}", Assert.Single(Check(slip)));
    }

    [Fact]
    public void AStyleThatSpoilsManyButtonsIsNamedOnce()
    {
        var buttons = string.Concat(Enumerable.Repeat("<button size=\"120 40\">Sell</button>\n", 5));
        Assert.Empty(Check($"<column>{buttons}</column>"));

        // The same digits with the blank moved: left 161 and right 6 instead of 16 and 16, which
        // leaves 120 - 161 - 6 = -47.
        WriteStyle("161 6 4 14");

        // With five buttons spoiled alike, the problem is put at the style's line and one button
        // serves as the example. With a single button it is put at the button, and the style is
        // named in brackets.
        Assert.Equal("GUI/Styles.xml:2: fill=\"161 6 4 14\": wrong in 5 places, such as GUI/Cell.xml, line 2: 'Sell' does not fit into -47 x 22.", Assert.Single(Check($"<column>{buttons}</column>")));
        Assert.Equal("GUI/Cell.xml:2: fill=\"161 6 4 14\" (GUI/Styles.xml, line 2): 'Sell' does not fit into -47 x 22.", Assert.Single(Check("<button size=\"120 40\">Sell</button>")));
    }

    private void WriteStyle(string fill) => _content.Write("GUI/Styles.xml", $"""
        <styles>
          <style name="button" Sprite="GUI/Cross"><text name="Caption" fill="{fill}" FontSize="20"/></style>
        </styles>
        """);

    private List<string> Check(string element)
    {
        _content.Write("GUI/Cell.xml", $"<view size=\"480 100\">\n{element}</view>");
        // What one has read, it keeps.
        var source = new ContentFolder(_content.Root);
        Asset.AddSource(source);
        // The list is filled here, while the source is still registered. A query left open would
        // run only after its removal.
        List<string> problems = [.. LayoutCheck.Run(source, _ => true).Select(problem => problem.ToString())];
        Asset.RemoveSource(source);
        return problems;
    }

    public override void Dispose()
    {
        // Before the base, whose check for logged errors may throw. No source is left to take out,
        // as Check has done that.
        _content.Dispose();
        base.Dispose();
    }
}
