/*
 * Checks that a slider turns the place of the finger into a stepped value, reports changes alone
 * and sizes its fill.
 */
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class SliderTests : ControlTest
{
    [Fact]
    public void Follows_the_finger_in_steps_and_tells_each_value_once()
    {
        var thing = Add("slider", 0, 0, 200, 20);
        thing.Add<TouchArea>();
        var slider = thing.Add<Slider>();
        var heard = new List<float>();
        slider.Changed = heard.Add;
        slider.Fill = Add("fill", 0, 0, 0, 0, thing).Box;
        // The value may come before the range that allows it.
        slider.SetSilently(20);
        slider.Max = 100;
        slider.Step = 10;
        Assert.Equal(20, slider.Value);

        Press(0, 0);
        // The slider spans -100 to 100, so 11 stands for 55.5, which rounds to 60; the smaller
        // moves before it stay at 50 and are not told again. The 400 is held at 100.
        DragTo(11, 0);
        DragTo(400, 0, 1);
        Release();
        Assert.Equal([50, 60, 100], heard);
        Assert.Equal(1, slider.Fill!.AnchorMax.X);
    }
}
