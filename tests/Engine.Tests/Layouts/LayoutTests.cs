/*
 * Copies layouts written as XML text and checks what comes out: wired members, box places and the
 * messages for faulty layouts. The texts go through a LayoutTemplate, by way of Open or, where the
 * line number in the message matters, directly. Layouts can name components such as SampleWindow
 * because SampleComponents registers their assembly.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests;

public sealed class LayoutTests : EngineTest
{
    [Fact]
    public void Wired_members_find_their_elements_before_the_created_step_runs()
    {
        // Both texts called Star fill the Stars array although their box is inactive, Panel finds
        // m_panel, and Last="Other" points that member at an element with another name. Missing is
        // nullable, so finding nothing leaves it null.
        var window = Open("""
            <view size="400 300">
              <SampleWindow Count="3" Speed="0.5" Names="red fox|hare" Last="Other"/>
              <text name="Title">Hello</text>
              <box active="false">
                <text name="Star"/>
                <text name="Star"/>
                <box name="m_panel"/>
              </box>
              <text name="Other"/>
              <template name="Cell"><text name="Label" size="80 20">cell</text></template>
            </view>
            """).Get<SampleWindow>()!;

        // OnCreated copied this from m_Title, so it says Hello only if wiring came before the
        // created step.
        Assert.Equal("Hello", window.TitleWhenCreated);
        Assert.Equal(2, window.Stars.Length);
        Assert.Equal("m_panel", window.PanelObject.Name);
        Assert.Equal("Other", window.Last.Object.Name);
        Assert.Null(window.Missing);
        Assert.Equal((3, 0.5f), (window.Count, window.Speed));
        Assert.Equal(["red fox", "hare"], window.Names);
        Assert.Equal("cell", window.CellTemplate.Copy<Text>(window.Object).Content);
    }

    [Theory]
    [InlineData("at='top-left 10 -20' size='100 40'", 10, 240, 100, 40)]
    [InlineData("at='bottom 0 16' size='50% 40'", 100, 16, 200, 40)]
    [InlineData("fill='10 20 30 40'", 10, 40, 370, 230)]
    [InlineData("size='100%-40 100'", 20, 100, 360, 100)]
    [InlineData("", 0, 0, 400, 300)]
    public void Places_count_from_the_named_side(string place, float left, float bottom, float width, float height)
    {
        var box = Open($"<view size='400 300'><box {place}/></view>").Children[0].Box!;

        // The view is centred on the origin, so adding half its size, 200 by 150, counts the
        // corner from the lower left. For top-left 10 -20 with a height of 40 the bottom is 300 -
        // 20 - 40 = 240.
        var corner = Vector3.Transform(new Vector3(box.Rect.Min, 0), box.Object.World) + new Vector3(200, 150, 0);
        Assert.Equal((left, bottom), (corner.X, corner.Y));
        Assert.Equal(new Vector2(width, height), box.Size);
    }

    [Theory]
    [InlineData("<view><txt/></view>", "There is no element <txt>")]
    [InlineData("<view><Nothing/></view>", "There is no component Nothing")]
    [InlineData("<view><text colour='#FFFFFF'/></view>", "<text> takes no colour; it takes Align,")]
    [InlineData("<object positon='0 0 0'/>", "<object> takes no positon; it takes name, style, active,")]
    [InlineData("<view><text FontSize='big'/></view>", "FontSize: 'big' is not a number")]
    [InlineData("<view><text Align='Left,Right'/></view>", "Align: 'Left,Right' is not ")]
    [InlineData("<view><text style='huge'/></view>", "There is no style 'huge'")]
    [InlineData("<view><use layout='GUI/None'/></view>", "There is no layout 'GUI/None'")]
    [InlineData("<view><SampleHolder/></view>", "SampleHolder.Title is not bound: it wants an element named 'Title' with a Text below it")]
    [InlineData("<view><SampleHolder/><box name='Title'/></view>", "a Text on 'Title', which is a <box> in line 2")]
    [InlineData("<view><box size='1 2 3'/></view>", "size '1 2 3' is not a width and a height")]
    public void Mistakes_name_the_line_and_what_was_expected(string layout, string message)
    {
        var template = new LayoutTemplate("GUI/Sample.xml", "Sample", "\n" + layout);

        var error = Assert.Throws<LayoutException>(() => template.Copy());

        Assert.StartsWith("GUI/Sample.xml:2: ", error.Message);
        Assert.Contains(message, error.Message);
        // A copy that fails must not leave half-built objects in the scenes.
        Assert.Empty(Scenes.AllRoots());
    }

    private static SceneObject Open(string text) => new LayoutTemplate("GUI/Sample.xml", "Sample", text).Copy();
}
