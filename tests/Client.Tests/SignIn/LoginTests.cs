using GameCore.CharactersGameCore;
using Vyr.Engine;
using Vyr.SignIn;

namespace Client.Tests.SignIn;

public sealed class LoginTests : SignInTest
{
    [Fact]
    public void EachLoginWaitsForTheDataOfItsOwnAccount()
    {
        Assert.True(LogIn("ann"));
        var ann = Character.Id;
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

        using var silent = new SilentServer(Get<Vyr.Net.ServerOption>());
        var time = 0;
        Clock.RealTimeSource = () => time++;
        Assert.False(LogIn("ann"));
    }

    [Fact]
    public void WhatWaitedForTheConnectionArrivesOnceItIsBack()
    {
        LogIn("ann");
        StopServer();
        StepUntil(() => !Network.Connected);
        Character.SendChangeStatus(ChangeDataType.ChangeName, "Annabel", 0);

        bool? restored = null;
        var reconnect = Routine.StartFree(LoginExtend.ReconnectToSend(Network, Settings, success => restored = success));
        // The first attempt fails.
        Step(5);
        RestartServer();
        StepUntil(() => reconnect.IsDone);
        Assert.True(restored);
        StepUntil(() => Character.Name == "Annabel");
    }

    [Fact]
    public void AReconnectGivesUpAfterFiveAttempts()
    {
        LogIn("ann");
        StopServer();
        StepUntil(() => !Network.Connected);
        bool? restored = null;
        var before = Clock.UnscaledTime;
        var reconnect = Routine.StartFree(LoginExtend.ReconnectToSend(Network, Settings, success => restored = success));
        StepUntil(() => reconnect.IsDone);
        Assert.False(restored);
        Assert.True(Clock.UnscaledTime - before >= 15);
    }

    private bool LogIn(string account)
    {
        bool? outcome = null;
        Routine.StartFree(LoginExtend.LoginRoutine(account, 0, Network, Character, Settings, (success, _) => outcome = success));
        StepUntil(() => outcome != null);
        return outcome!.Value;
    }
}
