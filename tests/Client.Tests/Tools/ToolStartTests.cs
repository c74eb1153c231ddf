/*
 * A start alert with an ordinary callback runs it at once and opens no window, while one whose
 * callback is Loop.Quit stays up as an AlertMessage to be read.
 */
using Vyr.Engine;
using Vyr.Tools;
using Vyr.Ui;

namespace Client.Tests.Tools;

public sealed class ToolStartTests : FlowTest
{
    [Fact]
    public void What_stops_the_start_is_read_before_the_tool_ends()
    {
        var hasFetched = false;
        new ToolStartInfo().SetAlert("Something new has arrived.", "OK", () => hasFetched = true);
        Assert.Equal((true, null), (hasFetched, WindowHost.Find<AlertMessage>()));
        new ToolStartInfo().SetAlert("monster.xml has a wrong row.", "OK", Loop.Quit);
        Assert.Equal("monster.xml has a wrong row.", Player.Read<AlertMessage>("Message"));
    }
}
