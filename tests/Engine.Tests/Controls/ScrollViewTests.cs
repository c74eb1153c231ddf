/*
 * Checks how a scroll view moves its content by finger, wheel and code. AddView makes a view of
 * 300 by 200 with content of a given height. VerticalPosition is 1 at the top and 0 at the bottom,
 * and goes beyond both while the content is pulled past an end; Offset grows as the view moves
 * down the content.
 */
using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class ScrollViewTests : ControlTest
{
    private ScrollView AddView(float contentHeight)
    {
        var thing = Add("view", 0, 0, 300, 200);
        thing.Add<TouchArea>();
        // The content is there before the view is added, and the view picks it up without being
        // told.
        var content = Add("Content", 0, 0, 300, contentHeight, thing);
        var view = thing.Add<ScrollView>();
        Assert.Equal(content.Box, view.Content);
        return view;
    }

    /// <summary>
    /// The second height is less than the view's 200, so even content with nothing to scroll must
    /// give way and come back.
    /// </summary>
    [Theory]
    [InlineData(1000)]
    [InlineData(100)]
    public void Finger_and_wheel_can_pull_past_both_ends_and_it_comes_back(float contentHeight)
    {
        var view = AddView(contentHeight);
        Assert.Equal(1, view.VerticalPosition);
        Press(0, 0);
        DragTo(0, -180);
        Assert.InRange(view.VerticalPosition, 1.3f, 2);
        Release();
        Step(40);
        Assert.Equal(1, view.VerticalPosition);

        view.VerticalPosition = 0;
        InputFeed.MoveTo(Vector2.Zero);
        var lowest = 1f;
        for (var i = 0; i < 8; i++)
        {
            InputFeed.Scroll(-1);
            Step(2);
            // The content may spring back between turns of the wheel, so the farthest point is
            // kept rather than the last.
            lowest = MathF.Min(lowest, view.VerticalPosition);
        }

        Assert.True(lowest < -0.3f, $"{lowest}");
        Step(60);
        Assert.Equal(view.Hidden.Y, view.Offset.Y);
    }

    [Fact]
    public void A_drag_goes_on_from_where_the_content_is_put_meanwhile()
    {
        var view = AddView(1000);
        Press(0, 0);
        DragTo(0, -60);
        view.Offset = new Vector2(0, 500);
        // The finger goes 30 further down, from -60 to -90, so the offset drops by 30 from the 500
        // set in between, not from where the drag began.
        DragTo(0, -90);
        Assert.Equal(470, view.Offset.Y, 0.1f);
    }

    [Fact]
    public void A_flick_glides_on_until_a_finger_stops_it()
    {
        var view = AddView(5000);
        Press(0, -80);
        DragTo(0, 80);
        Release();
        var released = view.Offset.Y;
        Step(10);
        Assert.True(view.Offset.Y > released + 50);
        // The press runs one frame, and from then on the content must stand still.
        Press(0, 0);
        var stopped = view.Offset.Y;
        Step(10);
        Assert.Equal(stopped, view.Offset.Y);
    }

    [Fact]
    public void Pages_come_to_rest_whole()
    {
        var view = AddView(2000);
        view.PageSize = new Vector2(0, 200);
        Press(0, -80);
        // A drag of 60 is well under half a page of 200, yet the view goes on to the next page and
        // stops exactly there.
        DragTo(0, -20);
        Release();
        Step(60);
        Assert.Equal(200, view.Offset.Y);
    }

    [Fact]
    public void A_button_inside_is_clicked_by_a_tap_but_not_by_a_drag()
    {
        var view = AddView(1000);
        var clicks = 0;
        var thing = Add("button", 0, 0, 300, 1000, view.Content!.Object);
        thing.Add<TouchArea>();
        thing.Add<Button>().Clicked = () => clicks++;
        Press(0, 0);
        // The button is 1000 high, so the finger is still on it when released; it is the drag that
        // keeps this from being a click.
        DragTo(0, 50);
        Release();
        Assert.Equal(0, clicks);
        Click(0, 0);
        Assert.Equal(1, clicks);
    }
}
