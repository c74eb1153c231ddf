/*
 * Works the settings window in its simple and its detailed mode, and compares three things: what
 * the controls show, what PlayerSetting holds, and what is in force in sound, picture and map.
 * Open replaces a window that is still there, so tests that open it twice read their choices back
 * from the settings. The small helpers at the end search the current window at each call, which
 * lets a test reopen it without holding on to parts of the old one.
 */
using Assets.Modules.Setting;
using Client.Tests.Hub;
using SettingSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Sound;
using Vyr.Ui.Tabs;
using Vyr.World.Scenery;

namespace Client.Tests.Options;

public sealed class SettingPageTests : MainScreenTest
{
    private static PlayerSetting Options => Get<PlayerSetting>();

    /// <summary>
    /// Goes from simple to detailed and back. The music volume shows which mode is in force: 0.125
    /// in the simple one, 0.75 in the detailed one, and 0.125 again after the return.
    /// </summary>
    [Fact]
    public void EachModeHasOptionsOfItsOwn()
    {
        Open();
        Assert.Equal((3, 2), (Choices("BGMBtns").Selected, Choices("WordSpeedBtns").Selected));
        Choose("BGMBtns", 0);
        Assert.Equal((0.125f, 0.125f), (Options.SimpleSetting!.BGMVol, SoundManager.BgmVolume));

        Player.Press<NewSettingWnd>("DetailSettingBtn");
        Pass(1);
        // The slider has whole steps, so a volume of 0.75 stands at 7 while 0.75 is still what
        // sounds. One press up and one down therefore do not restore it: 7, 8, 7 stores 0.7.
        Assert.Equal((7, 10, 0.75f), (Slider("BgmVolSlider").Value, Slider("WordSpeedSlider").Value, SoundManager.BgmVolume));
        Player.Press<NewSettingWnd>("BgmVolSlider/MoreBtn");
        Player.Press<NewSettingWnd>("BgmVolSlider/LessBtn");
        Player.Press<NewSettingWnd>("SEVolSlider/MoreBtn");
        Assert.Equal((0.7f, 1), (Options.DetailSetting!.BGMVol, Options.DetailSetting.SEVol));
        Player.Press<NewSettingWnd>("PlayVoiceBgmVolSlider/LessBtn");
        Player.PressTab(Part("TabBox"), 3);
        Pass(1);
        Choose("ScreenQualityBtns", 2);
        Player.PressTab(Part("TurnEndAlertTabBox"), 1);
        // One step below full gives 0.9. These three were changed in the detailed mode, so the
        // same call gives other values once the simple mode is back.
        Assert.Equal((0.9f, PictureQuality.High, false), InForce());

        Player.Press<NewSettingWnd>("DetailSettingBtn");
        Pass(1);
        Assert.Equal(0.125f, SoundManager.BgmVolume);
        Assert.Equal((1, PictureQuality.Normal, true), InForce());
        Player.Press<TopStatusBar>("ReturnBtn");
        Pass(1);
        Assert.NotNull(Scenes.FindComponent<OptionWnd>());
        // The key begins with the character's id, which keeps the settings of several characters
        // apart.
        Assert.Contains("0.125", Preferences.GetText(Options.CharaId + SimpleSettingInfo.PlayerPrefPath));

        static (float, PictureQuality, bool) InForce() => (SoundManager.BgmUnderVoice, GameWindow.Quality, Options.DetailsInForce.TurnEndAlert);
    }

    [Fact]
    public void EveryChoiceFindsItsButtonAgain()
    {
        string[] rows = ["BGMBtns", "SEBtns", "VoiceBtns", "WordSpeedBtns"];
        // The window is opened anew before the check, so the selected button has to be worked out
        // from the stored value. A value that two buttons shared would fail here.
        for (var choice = 0; choice < 4; choice++)
        {
            Open();
            foreach (var row in rows)
                Choose(row, choice);
            Open();
            Assert.All(rows, row => Assert.Equal(choice, Choices(row).Selected));
        }

        // The mode is set before opening, because the window shows the mode it finds.
        Options.CommonSetting!.DetailSettingMode = true;
        string[] sliders = ["BgmVolSlider", "PlayVoiceBgmVolSlider", "WordSpeedSlider"];
        // Both ends count, so there are eleven steps. A step stored as a fraction must not slip on
        // its way back, as when 0.7 would be read as 6.
        for (var step = 0; step <= 10; step++)
        {
            Open();
            foreach (var slider in sliders)
                Slider(slider).Value = step;
            Open();
            Assert.All(sliders, slider => Assert.Equal(step, Slider(slider).Value));
        }
    }

    [Fact]
    public void AResetBringsBackThePageAndNothingElse()
    {
        Options.CommonSetting!.DetailSettingMode = true;
        Open();
        // Kept from before the reset and read again after it, so the reset has to change this
        // object and not put another in its place.
        var detail = Options.DetailSetting!;
        Player.PressTab(Part("TabBox"), 2);
        Player.PressTab(Part("MapEffectTabBox"), 1);
        Player.PressTab(Part("TabBox"), 3);
        // In these boxes tab 0 means on and tab 1 means off.
        Player.PressTab(Part("AutoBattleTabBox"), 0);
        Player.PressTab(Part("TurnEndAlertTabBox"), 1);
        Assert.Equal((true, false, false), (detail.AutoBattle, detail.TurnEndAlert, detail.MapEffect));
        // This button belongs to the battle tab: automatic battle goes back to off and the alert
        // to on, while the map effect from the other tab stays off. The tab boxes must follow the
        // values.
        Player.Press<NewSettingWnd>("BattleAreaRefuseBtn");
        Assert.Equal((false, true, false), (detail.AutoBattle, detail.TurnEndAlert, detail.MapEffect));
        Assert.Equal((1, 0), (Part("AutoBattleTabBox").Get<TabBox>()!.m_nSelect, Part("TurnEndAlertTabBox").Get<TabBox>()!.m_nSelect));
    }

    [Fact]
    public void FewerSettingsBringTheMapsWeatherBack()
    {
        var weather = Screen.MapScreen!.Object.GetAllBelow<Boat>()[0].Object.Parent!;
        Options.DetailSetting!.MapEffect = false;
        // The detailed mode comes first, as the weather must be off before it can come back.
        // Opening the window is enough to apply the mode; MapEffect stays false throughout, but
        // the simple mode does not heed it.
        foreach (var isDetailed in new[] { true, false })
        {
            Options.CommonSetting!.DetailSettingMode = isDetailed;
            Open().Object.Destroy();
            Assert.Equal(!isDetailed, weather.Active);
        }
    }

    [Fact]
    public void WhatTheWindowShowsTwiceAgrees()
    {
        Options.CommonSetting!.DetailSettingMode = true;
        Open();
        Player.PressTab(Part("TabBox"), 3);
        Pass(1);
        Assert.Equal(("All effects", "Normal speed", 0, 1), Shown());
        // Both options are changed once by tab and once by button, so each control has to follow
        // the other: effects off by tab and on by button, speed up by button and down by tab.
        Player.PressTab(Part("PrintBattleEffectTabBox"), 1);
        Player.Press<NewSettingWnd>("FastBattleBtn");
        Assert.Equal(("Few effects", "Fast", 1, 0), Shown());
        Player.PressTab(Part("BattleSpeedTabBox"), 1);
        Player.Press<NewSettingWnd>("LightBattleBtn");
        Assert.Equal(("All effects", "Normal speed", 0, 1), Shown());
        Assert.Equal((true, false), (Options.ShowsBattleEffects, Options.DetailSetting!.BattleSpeed));

        static (string, string, int, int) Shown() =>
            (Player.Read<NewSettingWnd>("LightBattleBtn"), Player.Read<NewSettingWnd>("FastBattleBtn"),
                Part("PrintBattleEffectTabBox").Get<TabBox>()!.m_nSelect, Part("BattleSpeedTabBox").Get<TabBox>()!.m_nSelect);
    }

    [Fact]
    public void TheSimpleResetLeavesTheMutesAndTheBattlesAlone()
    {
        Open();
        Choose("VoiceBtns", 0);
        Player.Press<NewSettingWnd>("VoiceMute");
        Player.Press<NewSettingWnd>("LightBattleBtn");
        // Set directly, as it has no control on this page. The reset takes it back to 0 all the
        // same, while the mute and the battle effects, which are changed on this page, stay.
        Options.SimpleSetting!.IllustratedBookMonsterNowSort = 2;
        Assert.Equal((0.25f, true, false), (SoundManager.VoiceVolume, SoundManager.VoiceMute, Options.ShowsBattleEffects));
        Player.Press<NewSettingWnd>("RefuseBtn");
        Assert.Equal((1, true, false), (SoundManager.VoiceVolume, SoundManager.VoiceMute, Options.ShowsBattleEffects));
        Assert.Equal((3, 0), (Choices("VoiceBtns").Selected, Options.SimpleSetting!.IllustratedBookMonsterNowSort));
    }

    [Fact]
    public void TheTextSpeedIsShownByAnExample()
    {
        Open();
        var sample = Part("SimpleSettingArea").Find("SampleText")!.Get<Text>()!;
        Pass(0.5f);
        // The sample appears letter by letter: after half a second some of it must be there, but
        // not too much.
        Assert.InRange(sample.Content.Length, 3, 12);
        Choose("WordSpeedBtns", 0);
        // The first button shows the whole text at once; no time is passed before the check.
        Assert.EndsWith("Shall we?", sample.Content);
    }

    /// <summary>
    /// Removing the old window first makes sure that the one found afterwards is new.
    /// </summary>
    private static NewSettingWnd Open()
    {
        Scenes.FindComponent<NewSettingWnd>()?.Object.Destroy();
        NewSettingWnd.Open();
        return Scenes.FindComponent<NewSettingWnd>()!;
    }

    /// <summary>
    /// Needs an open window and a part of that name; otherwise the test ends with a null reference.
    /// </summary>
    private static SceneObject Part(string name) => Scenes.FindComponent<NewSettingWnd>()!.Object.Find(name)!;

    private static ToggleGroup Choices(string name) => Part(name).Get<ToggleGroup>()!;

    /// <summary>
    /// Also finds a slider whose area is hidden at the moment.
    /// </summary>
    private static Slider Slider(string name) => Part(name).GetBelow<Slider>(includeInactive: true)!;

    private static void Choose(string row, int choice) => Player.Press(Part(row).GetAllBelow<Toggle>()[choice]);
}
