/*
 * Changes auto battle and speed in the battle window or in the options and checks that the other
 * place follows. Options reads the player's stored settings, which both sides share. OpenOptions
 * goes through the battle menu, and LeaveOptions closes just the options, so the menu is still
 * open afterwards and needs a press of its own.
 */
using Assets.Modules.Maps;
using Assets.Modules.Setting;
using BattleSpace;
using GameCore.BattleGameCore;
using SettingSpace;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Ui;

namespace Client.Tests.Battle.Window;

/// <summary>The battle's switches and the options are one thing.</summary>
public sealed class AutoAndSpeedTests : BattleFlowTest
{
    private static DetailSettingInfo Options => Get<PlayerSetting>().DetailSetting!;

    [Fact]
    public void WhatWasChosenLastOutlastsTheMenuAndARetreat()
    {
        (Options.AutoBattle, Options.BattleSpeed) = (true, false);
        // The options must be set before this, because the window is to open with auto already
        // lit. The press below switches it off before the first turn.
        Enter();
        Assert.True(Player.Sees<BattleWnd>("AutoButtonSelect"));
        Player.Press<BattleWnd>("AutoButton");
        Launch();
        Player.Press<BattleWnd>("SpeedButton");
        OpenOptions();
        Assert.Equal("Fast", Player.Read<NewSettingWnd>("FastBattleBtn/Caption"));
        LeaveOptions();
        Assert.Equal(BattleWnd.FAST_SPEED, Clock.Scale);

        Player.Press<BattleSettingWnd>("ReturnLoseButton");
        Player.Press<AlertYesNo>("OKClickBtn");
        AwaitHub();
        Assert.Equal((false, true), (Options.AutoBattle, Options.BattleSpeed));
    }

    [Fact]
    public void AutoFromTheOptionsBeginsWhenTheMenuCloses()
    {
        Enter();
        Launch();
        OpenOptions();
        Options.AutoBattle = true;
        LeaveOptions();
        Player.Pass(1);
        // A second has passed with the menu still open, and the AI must not have taken over yet.
        Assert.False(Board.IsPlayedByAi);
        Player.Press<BattleSettingWnd>("ReturnBtn");
        Player.WaitFor(() => Board.IsPlayedByAi);
        Assert.True(Player.Sees<BattleWnd>("AutoButtonSelect"));
    }

    /// <summary>Who finds a choice unlit presses it again, and would undo it.</summary>
    [Fact]
    public void WhatWasChosenIsLitAtFirstSight()
    {
        Options.BattleSpeed = true;
        // Enter would wait until the window is ready, which is too late to see how the button
        // first appears.
        Get<MapManager>().SendBattleStart(FirstStage, BattleType.Normal);
        Player.WaitFor(() => Player.Sees<BattleWnd>("SpeedButton"));
        Assert.True(Player.Sees<BattleWnd>("SpeedButtonSelect"));
    }

    private static void OpenOptions()
    {
        Player.Press<BattleWnd>("MenuButton");
        Player.Pass(0.5f);
        Player.Press<BattleSettingWnd>("SettingButton");
        Player.Await<NewSettingWnd>();
        Player.Pass(0.5f);
    }

    private static void LeaveOptions()
    {
        // The same button closes whichever is on top, here the options; a second press closes the
        // menu itself.
        Player.Press<BattleSettingWnd>("ReturnBtn");
        Player.AwaitGone<NewSettingWnd>();
        Player.Pass(0.5f);
    }
}
