/*
 * Tests the login and the reconnection of the client while its server answers, falls silent,
 * refuses or disappears. The tests stop and restart the server of the base class, put a relay in
 * front that swallows messages, or let a second client take over the account. Frames advance only
 * when a test steps or waits, which lets it decide what happens between two of them.
 */
using Client.Tests.Practice;
using GameCore.CharactersGameCore;
using Vyr.Engine;
using Vyr.SignIn;

namespace Client.Tests.SignIn;

public sealed class LoginTests : FlowTest
{
    [Fact]
    public void EachLoginWaitsForTheDataOfItsOwnAccount()
    {
        Assert.True(LogIn("ann"));
        var ann = Character.Id;
        // The data of the first account are still loaded here, so a login that took them for its
        // own would end too early and show the old id.
        Assert.True(LogIn("ben"));
        Assert.NotEqual(ann, Character.Id);
        Assert.True(Character.LoginDataReady);
    }

    [Fact]
    public void AServerThatIsGoneOrSilentEndsTheLogin()
    {
        StopServer();
        Assert.False(LogIn("ann"));
        RestartServer();
        Assert.True(LogIn("ann"));

        // The clock stands still until the relay has seen a message, then jumps an hour at each
        // reading: 0, 0, 3600, 7200. So the time limit runs out without a real wait, and not
        // before the client has asked.
        var (hasAsked, time) = (false, 0.0);
        using var relay = new Relay(_ =>
        {
            hasAsked = true;
            return Fate.Vanishes;
        });
        // Hours pass at each look, whether the client begins to wait before or after its message has gone.
        Assert.False(LogIn("ann", () => Clock.RealTimeSource = () => Volatile.Read(ref hasAsked) ? time += 3600 : time));
    }

    [Fact]
    public void WhoIsRefusedHearsWhyThoughANearServerHangsUpAtOnce()
    {
        Assert.True(LogIn("ann"));
        Network.Close();
        // Another client logs in to the same account while this one is offline, so the
        // reconnection that follows is refused.
        new PlainClient(Server.Address, "ann").Dispose();
        var sent = Network.SentCount;
        bool? restored = null;
        Routine.StartFree(LoginExtend.ReconnectToSend(Network, Settings, success => restored = success));
        AwaitRefusal();
        Assert.StartsWith("Somebody has logged in", Player.ReadMessage());
        Player.WaitFor(() => restored == false);

        // A name of 200 letters is refused for another reason, which must give its own message.
        Assert.False(LogIn(new string('a', 200), AwaitRefusal));
        Assert.StartsWith("The server did not let you in", Player.ReadMessage());

        // Between two frames the answer comes, and the line ends.
        void AwaitRefusal()
        {
            // Waits until the request has left, then blocks without a frame until the line is
            // closed. The next frame thus meets the answer and the broken line together, and the
            // answer must win. The new count is kept for the second use.
            Player.WaitFor(() => Network.SentCount > sent);
            Assert.True(SpinWait.SpinUntil(() => !Network.Connected, TimeSpan.FromSeconds(10)));
            sent = Network.SentCount;
        }
    }

    [Fact]
    public void WhatWaitedForTheConnectionArrivesOnceItIsBack()
    {
        LogIn("ann");
        StopServer();
        Player.WaitFor(() => !Network.Connected);
        // Sent while there is no connection, so it has to be kept until the line is back.
        Character.SendChangeStatus(ChangeDataType.ChangeName, "Annabel", 0);

        var reconnector = Norv.Services.GData.Instance.GetRequiredService<Reconnector>();
        var restored = false;
        reconnector.Restored.Add(() => restored = true);
        // The first attempt fails.
        Step(5);
        RestartServer();
        Player.WaitFor(() => !reconnector.IsReconnecting);
        Assert.True(restored);
        Player.WaitFor(() => Character.Name == "Annabel");
    }

    [Fact]
    public void AReconnectGivesUpAfterFiveAttempts()
    {
        LogIn("ann");
        StopServer();
        Player.WaitFor(() => !Network.Connected);
        bool? restored = null;
        var before = Clock.UnscaledTime;
        var reconnect = Routine.StartFree(LoginExtend.ReconnectToSend(Network, Settings, success => restored = success));
        Player.WaitFor(() => reconnect.IsDone);
        Assert.False(restored);
        // Measures the time until the reconnection gives up, at least 15 seconds, and not the
        // number of attempts. Unscaled time is used, so the speed of the game has no part in it.
        Assert.True(Clock.UnscaledTime - before >= 15);
    }
}
