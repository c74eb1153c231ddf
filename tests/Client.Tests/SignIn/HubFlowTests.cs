using Engine.Tests;
using GameCore.ServerValuesGameCore;
using Vyr.Hub;
using Vyr.Net;
using Vyr.Runtime;
using Vyr.SignIn;

namespace Client.Tests.SignIn;

/// <summary>The main screen as the practice server has it.</summary>
public sealed class HubFlowTests : SignedInScreenTest
{
    [Fact]
    public void NoDoorIsClosedAndTheFirstLetterWaits()
    {
        Assert.Equal("1", Player.Read<TopStatusBar>("MailNum"));
        Assert.DoesNotContain(Enum.GetValues<ServerSwitchData.Type>(), SystemGate.IsClosed);
    }

    [Fact]
    public void NewGameDataThatTakeLongAreLeftToTheTitle()
    {
        using var server = new TestServer(async context =>
        {
            if (context.Request.Url!.AbsolutePath == "/setting.dat")
                await Task.Delay(Timeout.Infinite);
            return "changed"u8.ToArray();
        });
        Get<ServerOption>().SettingUrl = server.Root + "setting.dat";
        LoadingCanvas.LeaveForTitle();
        // It waits for the loading panel, which would wait for its own search.
        Player.Await<LogoScreen>();
    }

    [Fact]
    public void NothingIsLeftForTheCollectorWhileNothingHappens()
    {
        // Until all that greets the player has come to rest.
        Step(450);

        // A clock or a piece of news may change its words meanwhile.
        Assert.InRange(Garbage.Of(() => Step(100)) / 100, 0, 64);
    }
}
