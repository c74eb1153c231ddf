using Engine.Tests;
using GameCore.ServerValuesGameCore;
using Vyr.Hub;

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
    public void NothingIsLeftForTheCollectorWhileNothingHappens()
    {
        // Until all that greets the player has come to rest.
        Step(450);

        // A clock or a piece of news may change its words meanwhile.
        Assert.InRange(Garbage.Of(() => Step(100)) / 100, 0, 64);
    }
}
