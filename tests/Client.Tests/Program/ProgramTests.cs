namespace Client.Tests;

/// <summary>Publishes the program as ./play does, starts it and looks at its window. Only Linux has a display in memory.</summary>
public sealed class ProgramTests
{
    [Fact]
    public void ANewPlayerReachesADrawnBattle()
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var game = new PublishedProgram();
        // Everything came with the program, so nobody is asked whether it may be fetched.
        game.Reach("AlertAgreement/CloseButton");
        game.Reach("LogoScreen/CharaNameField", "AlertYesNo/OKClickBtn", "AlertAgreement/CloseButton", "AlertSelectLoginApi/GuestLoginButton",
            "LogoScreen/ApiLoginButton");
        game.Type("LogoScreen/CharaNameField", "Annabel");
        // Yes to the name, to leaving the opening, and to being shown around, which begins with a talk and a battle.
        game.Reach("DialogWnd/SkipBtn", "AlertYesNo/OKClickBtn", "OpeningMainAniAll/SkipBtn", "LogoScreen/EditNameBtn");
        game.Reach("TutorialWnd/ClickFrameBtn", "DialogWnd/SkipBtn", "TutorialWnd/ClickPageBtn");
        // The guide points at the button that begins the fight, and speaks again in the first turn.
        game.Reach("TutorialWnd/ClickPageBtn", "TutorialWnd/ClickFrameBtn");
        Assert.EndsWith("lies on top", game.Ask("BattleWnd/TurnEndButton")[0]);
        AwaitPicture(game, colors: 400);
        game.End();
    }

    [Theory]
    [InlineData("MapEditor", "ShowCellInfoPos")]
    [InlineData("DialogEditor", "ImportDataBtn")]
    [InlineData("BattleReplay", "LoadReplayBtn")]
    [InlineData("EffectEditor", "ResetCamera")]
    public void AToolOpens(string scene, string button)
    {
        if (!OperatingSystem.IsLinux())
            return;
        using var tool = new PublishedProgram("--scene", scene);
        tool.Reach($"{scene}/{button}");
        AwaitPicture(tool, colors: 50);
        tool.End();
    }

    [Theory]
    [InlineData(1, "There is no display here.")]
    [InlineData(2, "Start with --scene", "--help")]
    public void WhatCannotStartSaysWhyAndEnds(int expected, string reason, params string[] arguments)
    {
        if (!OperatingSystem.IsLinux())
            return;
        var (status, words) = PublishedProgram.RunUnseen(arguments);
        Assert.Equal(expected, status);
        Assert.Contains(reason, words);
    }

    private static void AwaitPicture(PublishedProgram program, int colors)
    {
        program.WaitFor(() => $"The window shows only {Count()} colours.", () => Count() >= colors);

        int Count() => program.Screen.Look().Distinct().Count();
    }
}
