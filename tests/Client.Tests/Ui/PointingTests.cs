/*
 * Drives a 100 by 100 control with pointer input and a hand-set clock, and checks which events its
 * hub raises. The handlers from the constructor write to one list, so the tests compare the order
 * of events as well as their number.
 */
using System.Numerics;
using Engine.Tests.Controls;
using Vyr.Engine;
using Vyr.Ui.Pointing;

namespace Client.Tests.Ui;

public sealed class PointingTests : ControlTest
{
    private readonly UGUIExtEvent _hub;
    private readonly List<string> _heard = [];
    private double _now;

    public PointingTests()
    {
        // Real time stands still unless a test moves _now, so the length of a press is exact.
        Clock.RealTimeSource = () => _now;
        var thing = Add("control", 0, 0, 100, 100);
        thing.Add<TouchArea>();
        _hub = thing.Add<UGUIExtEvent>();
        _hub.onPress += (_, isDown) => _heard.Add(isDown ? "down" : "up");
        _hub.onClick += _ => _heard.Add("click");
    }

    /// <param name="unseen">Seconds from the last frame before the release to the one that hears of it; nobody can tell when in between it came.</param>
    [Theory]
    [InlineData(0.2, 0.01, 0, "down up click")]
    [InlineData(0.2, 0.3, 0, "down up click")]
    [InlineData(0.3, 0.01, 0, "down up")]
    [InlineData(0.2, 0.01, 200, "down up")]
    public void AClickIsShortAndEndsWhereItBegan(double seen, double unseen, float releasedAt, string expected)
    {
        Press(0, 0);
        _now += seen;
        Step();
        // This time passes after the last frame that saw the pointer down and is not held against
        // the click: 0.2 + 0.3 still clicks, while 0.3 seen does not.
        _now += unseen;
        // At 200 the pointer is off the control, which ends the click but not the "up".
        InputFeed.MoveTo(new Vector2(releasedAt, 0));
        Release();
        Assert.Equal(expected, string.Join(' ', _heard));
        Assert.Null(_hub.eventData);
    }

    [Fact]
    public void AClickStaysShortWhereThePressIsAnsweredSlowly()
    {
        // The handler itself takes a second of real time, which must not count towards the length
        // of the press.
        _hub.onPress += (_, isDown) => _now += isDown ? 1 : 0;
        Press(0, 0);
        Release();
        Assert.Equal(["down", "up", "click"], _heard);
    }

    [Fact]
    public void DragsTellStepsAndSums()
    {
        var (steps, sums) = (new List<Vector2>(), new List<Vector2>());
        _hub.onDragMove += (_, step) => steps.Add(step);
        _hub.onDragingDelta += (_, sum) => sums.Add(sum);
        _hub.onDrag += (_, begins, place) => _heard.Add($"{begins} {place.X}");
        Press(0, 0);
        foreach (var place in new Vector2[] { new(10, 0), new(15, 5), new(15, 10) })
        {
            InputFeed.MoveTo(place);
            Step();
        }

        // A second without movement adds no step or sum, and makes the press too long for a click.
        _now += 1;
        Step();
        Release();
        Assert.Equal([new(10, 0), new(5, 5), new(0, 5)], steps);
        Assert.Equal([new(10, 0), new(15, 5), new(15, 10)], sums);
        // The drag begins at the place of the press, 0, not at the first move to 10; its end is
        // told after "up".
        Assert.Equal(["down", "True 0", "up", "False 15"], _heard);
    }
}
