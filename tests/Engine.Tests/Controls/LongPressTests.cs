/*
 * Checks that a short press is a plain click, while a long one also reports held and, after the
 * click, released.
 */
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class LongPressTests : ControlTest
{
    [Fact]
    public void Fires_once_for_each_press_that_lasts()
    {
        var heard = new List<string>();
        var thing = Add("cell", 0, 0, 100, 100);
        thing.Add<TouchArea>();
        var press = thing.Add<LongPress>();
        press.Held = () => heard.Add("held");
        press.Released = () => heard.Add("released");
        thing.Add<PointerEvents>().Clicked = _ => heard.Add("clicked");
        Press(0, 0);
        // This press ends too early, so neither Held nor Released is called for it.
        Step(26);
        Release();
        Press(0, 0);
        Step(80);
        Release();
        Assert.Equal(["clicked", "held", "clicked", "released"], heard);
    }
}
