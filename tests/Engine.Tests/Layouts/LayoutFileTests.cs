/*
 * Tests how layout files become objects. Each test writes XML into a temporary folder, which the
 * constructor has made a source of assets, and then opens it as a window, loads it as a scene or
 * runs the check over it. The styles written by the constructor are there for each test. Wrong
 * files must end in a LayoutException or in a list of problems that give file and line.
 */
using Vyr.Engine;

namespace Engine.Tests;

public sealed class LayoutFileTests : EngineTest
{
    private readonly TempFolder _content = new();
    private readonly ContentFolder _source;

    public LayoutFileTests()
    {
        _source = new ContentFolder(_content.Root);
        // Must be taken out again in Dispose, as the list of sources is shared beyond this test.
        Asset.AddSource(_source);
        _content.Write("GUI/Styles.xml", """
            <styles>
              <color name="ink" value="#102030"/>
              <style name="text" FontSize="20" Color="ink"/>
              <style name="loud" FontSize="30"/>
              <style name="title" base="loud" IsItalic="true"/>
              <style name="frame"><text name="Caption" at="top">frame</text></style>
              <style name="red" tag="warm"/>
              <style name="alarm" base="red"><set name="Caption" FontSize="40"/></style>
            </styles>
            """);
    }

    [Fact]
    public void Styles_build_on_one_another_and_the_element_has_the_last_word()
    {
        _content.Write("GUI/Wnd.xml", """
            <view>
              <text name="A">plain</text>
              <text name="B" style="title" IsItalic="false">title</text>
              <view style="frame alarm"><set name="Caption">changed</set></view>
              <template name="Inner"><view style="frame"/></template>
            </view>
            """);

        var wnd = Layouts.Open("GUI/Wnd");

        Assert.Equal("Wnd(Clone)", wnd.Name);
        var (a, b) = (wnd.Find("A")!.Get<Text>()!, wnd.Find("B")!.Get<Text>()!);
        // A names no style and still gets size and colour from the style called "text", after its
        // tag. The colour "ink" is resolved to its value.
        Assert.Equal((20f, Color.Parse("#102030")), (a.FontSize, a.Color));
        // The 30 comes from "loud" through its heir "title" and beats the 20 of "text". The
        // element's own attribute beats the italics of "title".
        Assert.Equal((30f, false), (b.FontSize, b.IsItalic));
        var caption = wnd.Find("Caption")!.Get<Text>()!;
        // "frame" brings the caption, "alarm" sets its size to 40, and the element's own <set>
        // replaces its words.
        Assert.Equal(("changed", 40f), (caption.Content, caption.FontSize));
    }

    /// <summary>Blaming the style would hide all else, and keep the game from starting for one window.</summary>
    [Theory]
    [InlineData("<image style='title'/>", "The style 'title' is not for <image>, which takes no ")]
    [InlineData("<text size=''/>", "size '' is not a width and a height.")]
    public void A_sound_style_is_not_blamed_for_its_element(string element, string message)
    {
        _content.Write("GUI/Wnd.xml", $"<view>\n{element}</view>");

        var error = Assert.Throws<LayoutException>(() => Layouts.Open("GUI/Wnd"));

        // One element may give several problems, such as one for each attribute it does not take,
        // so all are compared, and by their beginning.
        Assert.All(error.Problems, problem => Assert.StartsWith($"GUI/Wnd.xml:2: {message}", $"{problem}"));
    }

    [Fact]
    public void A_layout_can_be_used_in_another_and_changed_there()
    {
        _content.Write("GUI/Cell.xml", """<view size="80 80"><SampleHolder/><text name="Title">cell</text></view>""");
        _content.Write("GUI/Wnd.xml", """
            <view>
              <text name="Title">window</text>
              <use layout="GUI/Cell" name="First" at="left"/>
              <use layout="GUI/Cell" name="Second" at="right"><set name="Title">second</set></use>
            </view>
            """);

        var wnd = Layouts.Open("GUI/Wnd");

        Assert.Equal("cell", wnd.Find("First")!.Get<SampleHolder>()!.Title.Content);
        // The change made in the second use must not reach the first, though both come from one
        // file.
        Assert.Equal("second", wnd.Find("Second")!.Get<SampleHolder>()!.Title.Content);
        Assert.Equal(80, wnd.Find("Second")!.Box!.Size.X);
    }

    [Fact]
    public void Layouts_that_use_themselves_are_refused()
    {
        _content.Write("GUI/A.xml", """<view><use layout="GUI/B"/></view>""");
        _content.Write("GUI/B.xml", """<view><template name="Inner"><use layout="GUI/A"/></template></view>""");
        _content.Write("GUI/C.xml", """<view><use layout="GUI/C"/></view>""");

        // A leads back to itself through B, where the use stands in a template. C uses itself
        // directly and is refused with another message.
        Assert.Contains("holds itself", Assert.Throws<LayoutException>(() => Layouts.Open("GUI/A")).Message);
        Assert.Contains("contains itself", Assert.Throws<LayoutException>(() => Layouts.Open("GUI/C")).Message);
    }

    [Fact]
    public void A_scene_layout_gives_the_scene_its_roots()
    {
        _content.Write("Scenes/Sample.xml", """
            <scene>
              <object name="map" position="1 2 3" layer="BattleMap"/>
              <canvas name="MainCanvas"><text name="Title">Hello</text></canvas>
            </scene>
            """);

        var scene = Layouts.LoadScene("Scenes/Sample");
        Step();

        Assert.True(scene.IsLoaded);
        Assert.Equal(["map", "MainCanvas"], scene.Roots.Select(root => root.Name));
        Assert.Equal((3f, Layers.BattleMap), (scene.Roots[0].LocalPosition.Z, scene.Roots[0].Layer));
        // The text names no layer: it gets Ui from standing in a canvas.
        Assert.Equal(Layers.Ui, scene.Roots[1].Children[0].Layer);
    }

    [Fact]
    public void A_scene_with_a_mistake_leaves_the_old_one_standing()
    {
        _content.Write("Scenes/Sample.xml", """<scene><use layout="GUI/Land" name="map"/></scene>""");
        _content.Write("GUI/Land.xml", """<object layer="Rubbel"/>""");
        var here = Scenes.Current;

        // The mistake sits in a layout that the scene uses, and it is found while loading, before
        // the scene is changed.
        Assert.Contains("Rubbel", Assert.Throws<LayoutException>(() => Layouts.LoadScene("Scenes/Sample")).Message);
        // Gives a change of scene that was wrongly begun the chance to show.
        Step();

        Assert.Equal(here, Scenes.Current);
    }

    [Fact]
    public void The_check_names_every_mistake_with_its_line()
    {
        _content.Write("GUI/Wnd.xml", """
            <view>
              <SampleHolder/>
              <text name="Title" style="none"/>
              <text name="Nobody"/>
              <use layout="GUI/Cell"><set name="Other">x</set></use>
            </view>
            """);
        _content.Write("GUI/Cell.xml", """<view><text name="Other"/><text name="ForOthers"/></view>""");
        _content.Write("GUI/Broken.xml", "<view>\n<text></view>");
        _content.Write("Data/hero.xml", "<root/>");

        // The filter leaves out Data/hero.xml, which is XML but no layout.
        var problems = LayoutCheck.Run(_source, path => path.StartsWith("GUI/", StringComparison.Ordinal));

        // Two problems and no more. The missing style is one, the unclosed <text> the other. Names
        // that nothing refers to, such as "Nobody", are no mistakes, and the <set> finds "Other"
        // in the cell.
        Assert.Equal(
            [
                ("GUI/Broken.xml", 2, true),
                ("GUI/Wnd.xml", 3, true),
            ],
            problems.Select(problem => (problem.File, problem.Line, problem.IsError)));
    }

    public override void Dispose()
    {
        // Taken out before the folder behind it is removed. The base comes last, as it throws if
        // errors were logged.
        Asset.RemoveSource(_source);
        _content.Dispose();
        base.Dispose();
    }
}
