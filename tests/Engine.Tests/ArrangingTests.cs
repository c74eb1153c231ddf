/*
 * Checks the sizes and places that layouts work out for themselves. Open builds a scene from
 * layout text, Arranging.Now or a step arranges it, and after a change it has to be arranged again
 * before sizes are read.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests;

public sealed class ArrangingTests : EngineTest
{
    [Fact]
    public void Rows_stand_in_columns_and_follow_their_content()
    {
        var list = Open("""
            <column size="300 *" Spacing="10" Padding="5 5 20 0">
              <row size="* *" Spacing="4"><box size="30 40"/><box size="50 20"/></row>
              <text size="* *">wide</text>
              <box size="100%-10 60"/>
              <box fill="0" name="Background"/>
            </column>
            """);
        Step();
        var (row, text, box) = (list.Children[0], list.Children[1], list.Children[2]);
        // 30 + 4 + 50 wide, and as high as the taller box.
        Assert.Equal(new Vector2(84, 40), row.Box!.Size);
        Assert.Equal(new Vector2(290, 60), box.Box!.Size);
        // The Background fills the column and so adds neither height nor spacing.
        Assert.Equal(20 + 40 + 10 + text.Box!.Size.Y + 10 + 60, list.Box!.Size.Y);
        Assert.Equal(-5, box.Position.X + 145 - list.Box.Size.X / 2);

        var before = box.Position.Y;
        row.Destroy();
        text.Get<Text>()!.Content = "one\ntwo";
        Arranging.Now();
        // The destroyed row takes its spacing along, so one gap of 10 is left.
        Assert.Equal(20 + text.Box.Size.Y + 10 + 60, list.Box.Size.Y);
        Assert.NotEqual(before, box.Position.Y);
    }

    [Fact]
    public void A_grid_takes_as_many_columns_as_fit()
    {
        var grid = Open("<grid size='220 *' Spacing='10'>" + string.Concat(Enumerable.Repeat("<box size='100 50'/>", 5)) + "</grid>");
        Arranging.Now();
        // Two columns need 210 of the 220; a third would need 320. Five cells make three rows: 3 ×
        // 50 + 2 × 10 = 170.
        Assert.Equal(new Vector2(220, 170), grid.Box!.Size);
        Assert.Equal([-60, 50, -60, 50, -60], grid.Children.Select(cell => cell.LocalPosition.X));

        grid.Box.Size = new Vector2(330, 0);
        grid.Children[0].Active = false;
        Arranging.Now();
        // Three columns fit into 330, and the inactive cell takes no place, so four cells make two
        // rows.
        Assert.Equal(110, grid.Box.Size.Y);
    }

    [Fact]
    public void A_text_grows_to_its_limit_and_wraps_there()
    {
        var text = Open("<text size='*200 *' at='left' align='Left'>short</text>");
        Arranging.Now();
        var one = text.Box!.Size;
        Assert.True(one.X < 100);
        text.Get<Text>()!.Content = "long enough to need more than one line of this width";
        Arranging.Now();
        // '*200' lets the width follow the text up to 200.
        Assert.Equal(200, text.Box.Size.X);
        Assert.True(text.Box.Size.Y > one.Y * 1.9f);
    }

    private static SceneObject Open(string layout) => new LayoutTemplate("Sample.xml", "Sample", layout).Copy();
}
