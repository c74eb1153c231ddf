using Vyr.Tools;
using Vyr.Ui;

namespace Client.Tests.Tools;

public sealed class ToolStartTests : FlowTest
{
    [Fact]
    public void What_stops_the_start_is_read_before_the_tool_ends()
    {
        var hasEnded = false;
        new ToolStartInfo().SetAlert("monster.xml has a wrong row.", "OK", () => hasEnded = true);
        Assert.Equal(("monster.xml has a wrong row.", false), (Player.Read<AlertMessage>("Message"), hasEnded));
        Player.Press<AlertMessage>("OKClickBtn");
        Assert.True(hasEnded);
    }
}
