/*
 * Checks that a list makes cells just for the rows in view, reuses them and puts them in the right
 * place. AddList builds a list of 300 by 400 whose cells come from the shared _cell, so its count
 * of copies covers the whole test. Most tests fill the list through Show with a callback that
 * names each cell after its index; Source does the same through IListSource, with rows of uneven
 * height. Shown then reads the first and last name, which needs at least one cell.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class ListViewTests : ControlTest
{
    private readonly CellTemplate _cell = new(280, 50);

    private ListView AddList()
    {
        var thing = Add("list", 0, 0, 300, 400);
        thing.Add<TouchArea>();
        thing.Add<ScrollView>();
        var list = thing.Add<ListView>();
        list.Cell = _cell;
        return list;
    }

    private static string Shown(ListView list) => $"{list.Cells[0].Cell.Name}..{list.Cells[^1].Cell.Name}";

    [Fact]
    public void Ten_thousand_rows_need_no_more_cells_than_fit()
    {
        var list = AddList();
        list.Show(10000, (cell, index) => cell.Name = $"{index}");
        // The rows are there before the call returns.
        Assert.Equal("0..7", Shown(list));
        for (var i = 0; i < 300; i++)
        {
            InputFeed.MoveTo(Vector2.Zero);
            InputFeed.Scroll(-3);
            Step();
        }

        // Three hundred turns of the wheel carry the list past row 500, yet eight rows of 50 fill
        // its height, and ten copies at most must serve all of the scrolling and jumping.
        Assert.True(list.Cells[0].Index > 500);
        list.ScrollTo(5000);
        Assert.Contains(list.Cells, entry => entry.Index == 5000 && entry.Cell.Name == "5000");
        // The argument is a share of the way, so 1 shows the end of the list.
        list.Reload(1);
        Assert.Equal("9992..9999", Shown(list));
        Assert.InRange(_cell.Copies, 8, 10);
        // Spare cells stay under the content but are inactive, so the active children match the
        // cells in use.
        Assert.Equal(list.Cells.Count, list.View.Content!.Object.Children.Count(child => child.Active));
    }

    [Fact]
    public void Refreshing_keeps_place_and_cells_and_shorter_lists_hide_the_rest()
    {
        var list = AddList();
        var source = new Source { Count = 20 };
        list.Source = source;
        list.ScrollTo(10);
        var (offset, cells) = (list.View.Offset, list.Cells.ToArray());
        list.Refresh();
        Assert.Equal(offset, list.View.Offset);
        Assert.Equal(cells, list.Cells);
        // Two rows take 50 + 70 = 120 of 400, so nothing is left to scroll and the share is 0.
        source.Count = 2;
        list.Refresh();
        Assert.Equal("0..1", Shown(list));
        Assert.Equal(0, list.Share);
        source.Count = 0;
        list.Reload();
        Assert.DoesNotContain(list.View.Content!.Object.Children, child => child.Active);
    }

    /// <summary>
    /// Row 8 ends at 8 + 9 * 50 = 458; with the padding below it that makes 466, which is 66 more
    /// than the height of 400. Row 3 is in view already, and -1 and 100 name no row, so nothing
    /// moves.
    /// </summary>
    [Theory]
    [InlineData(3, 0)]
    [InlineData(8, 66)]
    [InlineData(99, 4616)]
    [InlineData(-1, 0)]
    [InlineData(100, 0)]
    public void A_list_moves_no_further_than_it_takes_to_see_an_entry_whole(int index, float offset)
    {
        var list = AddList();
        list.Padding = 8;
        list.Show(100, (cell, _) => cell.Name = "");
        list.Reveal(index);
        Assert.Equal(offset, list.View.Offset.Y);
        list.Reveal(0);
        Assert.Equal(0, list.View.Offset.Y);
    }

    [Fact]
    public void Cells_stand_side_by_side_and_follow_the_size_of_the_list()
    {
        var list = AddList();
        list.Cell = new CellTemplate(90, 90);
        list.Spacing = new Vector2(10);
        // With 0 the list takes as many columns as fit: three cells of 90 with gaps of 10 need 290
        // of 300. Four rows need 390 of 400, which gives 12 cells.
        list.Columns = 0;
        list.Show(100, (cell, index) => cell.Name = $"{index}");
        Assert.Equal("0..11", Shown(list));
        Assert.Equal(new Vector3(-100, 200, 0), list.Cells[0].Cell.Position);
        Assert.Equal(new Vector3(100, 100, 0), list.Cells[5].Cell.Position);
        // Five cells leave two in the last row, and these stand around the middle instead of at
        // the left.
        list.CentersRest = true;
        list.Show(5, (cell, index) => cell.Name = $"{index}");
        Assert.Equal([-50, 50], list.Cells.Skip(3).Select(entry => entry.Cell.Position.X));
        list.Show(100, (cell, index) => cell.Name = $"{index}");
        // At 500 by 200 five columns and two rows fit, and the list takes up its new size with the
        // next step.
        list.Object.Box!.SizeDelta = new Vector2(500, 200);
        Step();
        Assert.Equal("0..9", Shown(list));
    }

    [Fact]
    public void Lists_that_go_sideways_begin_at_the_left()
    {
        var list = AddList();
        (list.View.IsVertical, list.View.IsHorizontal) = (false, true);
        list.Cell = new CellTemplate(100, 200);
        list.Show(20, (cell, index) => cell.Name = $"{index}");
        Assert.Equal("0..2", Shown(list));
        Assert.Equal(new Vector3(-150, 0, 0), list.Cells[0].Cell.Position);
        list.Reload(1);
        Assert.Equal("17..19", Shown(list));
    }

    private sealed class Source : IListSource
    {
        public int Count { get; set; }

        public int GetNumberOfCells(ListView list) => Count;

        /// <summary>
        /// Even rows are 50 high and odd ones 70.
        /// </summary>
        public float GetCellViewSize(ListView list, int index) => 50 + index % 2 * 20;

        public SceneObject GetCellView(ListView list, int index)
        {
            // The cell comes from the list, which can so hand out one it already has.
            var cell = list.TakeCell();
            cell.Name = $"{index}";
            return cell;
        }
    }
}
