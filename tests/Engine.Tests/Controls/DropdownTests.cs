/*
 * Takes a dropdown through its whole use: a click opens the list, a click on an option picks it
 * and closes the list, and a click elsewhere closes it without a change.
 */
using Vyr.Engine;

namespace Engine.Tests.Controls;

public class DropdownTests : ControlTest
{
    [Fact]
    public void Opens_a_list_above_everything_and_takes_the_clicked_option()
    {
        var thing = Add("dropdown", 0, 0, 200, 40);
        thing.Add<TouchArea>();
        var dropdown = thing.Add<Dropdown>();
        dropdown.Options = ["red", "green", "blue"];
        dropdown.Popup = new LayoutTemplate("Popup.xml", "Popup", """
            <view size="200 300">
              <list Cell="Option"/>
              <template name="Option"><toggle size="100% 40"><text name="Caption"/></toggle></template>
            </view>
            """);
        var heard = new List<int>();
        dropdown.Changed = heard.Add;
        // The cover reaches from y -250 to 50 and so takes the click at y 10, which must not open
        // the list. It is the last child of the window, which is how it is found and destroyed
        // below.
        Add("cover", 0, -100, 300, 300).Add<TouchArea>();

        Click(0, 10);
        Assert.False(dropdown.IsOpen);
        Window.Children[^1].Destroy();
        Click(0, 10);
        Assert.True(dropdown.IsOpen);
        // The second option lies one and a half rows below the control.
        Click(0, -80);
        Assert.Equal([1], heard);
        Assert.False(dropdown.IsOpen);

        Click(0, 10);
        Click(0, 300);
        Assert.Equal((1, false), (dropdown.Value, dropdown.IsOpen));
        // Value 1 has no option left in a list of one, so it falls back to 0.
        dropdown.Options = ["one"];
        Assert.Equal(0, dropdown.Value);
    }
}
