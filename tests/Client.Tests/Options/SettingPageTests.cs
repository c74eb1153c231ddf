using Assets.Modules.Setting;
using Client.Tests.Hub;
using SettingSpace;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Runtime;
using Vyr.Sound;
using Vyr.Ui.Tabs;

namespace Client.Tests.Options;

public sealed class SettingPageTests : MainScreenTest
{
    private static PlayerSetting Options => Get<PlayerSetting>();

    [Fact]
    public void EachModeHasItsOwnVolumes()
    {
        Open();
        Assert.Equal((3, 2), (Choices("BGMBtns").Selected, Choices("WordSpeedBtns").Selected));
        Choose("BGMBtns", 0);
        Assert.Equal((0.125f, 0.125f), (Options.SimpleSetting!.BGMVol, SoundManager.BgmVolume));

        Player.Press<NewSettingWnd>("DetailSettingBtn");
        Pass(1);
        Assert.Equal((7, 0.75f), (Slider("BgmVolSlider").Value, SoundManager.BgmVolume));
        Player.Press<NewSettingWnd>("BgmVolSlider/MoreBtn");
        Player.Press<NewSettingWnd>("BgmVolSlider/LessBtn");
        Player.Press<NewSettingWnd>("SEVolSlider/MoreBtn");
        Assert.Equal((0.7f, 1), (Options.DetailSetting!.BGMVol, Options.DetailSetting.SEVol));

        Player.Press<NewSettingWnd>("DetailSettingBtn");
        Pass(1);
        Assert.Equal(0.125f, SoundManager.BgmVolume);
        Player.Press<TopStatusBar>("ReturnBtn");
        Pass(1);
        Assert.NotNull(Scenes.FindComponent<OptionWnd>());
        Assert.Contains("0.125", Preferences.GetText(Options.CharaId + SimpleSettingInfo.PlayerPrefPath));
    }

    [Fact]
    public void EveryChoiceFindsItsButtonAgain()
    {
        string[] rows = ["BGMBtns", "SEBtns", "VoiceBtns", "WordSpeedBtns"];
        for (var choice = 0; choice < 4; choice++)
        {
            Open();
            foreach (var row in rows)
                Choose(row, choice);
            Open();
            Assert.All(rows, row => Assert.Equal(choice, Choices(row).Selected));
        }

        Options.CommonSetting!.DetailSettingMode = true;
        string[] sliders = ["BgmVolSlider", "PlayVoiceBgmVolSlider", "WordSpeedSlider"];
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
        var detail = Options.DetailSetting!;
        Player.PressTab(Part("TabBox"), 2);
        Player.PressTab(Part("MapEffectTabBox"), 1);
        Player.PressTab(Part("TabBox"), 3);
        Player.PressTab(Part("AutoBattleTabBox"), 0);
        Player.PressTab(Part("TurnEndAlertTabBox"), 1);
        Assert.Equal((true, false, false), (detail.AutoBattle, detail.TurnEndAlert, detail.MapEffect));
        Player.Press<NewSettingWnd>("BattleAreaRefuseBtn");
        Assert.Equal((false, true, false), (detail.AutoBattle, detail.TurnEndAlert, detail.MapEffect));
        Assert.Equal((1, 0), (Part("AutoBattleTabBox").Get<TabBox>()!.m_nSelect, Part("TurnEndAlertTabBox").Get<TabBox>()!.m_nSelect));
    }

    [Fact]
    public void DetailedOptionsHoldOnlyInTheirMode()
    {
        Options.CommonSetting!.DetailSettingMode = true;
        Open();
        Player.Press<NewSettingWnd>("PlayVoiceBgmVolSlider/LessBtn");
        Player.PressTab(Part("TabBox"), 3);
        Pass(1);
        Choose("ScreenQualityBtns", 2);
        Player.PressTab(Part("PrintBattleEffectTabBox"), 1);
        Assert.Equal((0.9f, PictureQuality.High, false), InForce());

        Player.Press<NewSettingWnd>("DetailSettingBtn");
        Pass(1);
        Assert.Equal((1, PictureQuality.Normal, true), InForce());
        Player.Press<NewSettingWnd>("LightBattleBtn");
        Assert.False(Options.ShowsBattleEffects);

        static (float, PictureQuality, bool) InForce() => (SoundManager.BgmUnderVoice, GameWindow.Quality, Options.ShowsBattleEffects);
    }

    [Fact]
    public void TheTextSpeedIsShownByAnExample()
    {
        Open();
        var sample = Part("SimpleSettingArea").Find("SampleText")!.Get<Text>()!;
        Pass(0.5f);
        Assert.InRange(sample.Content.Length, 3, 12);
        Choose("WordSpeedBtns", 0);
        Assert.EndsWith("Shall we?", sample.Content);
    }

    private static NewSettingWnd Open()
    {
        Scenes.FindComponent<NewSettingWnd>()?.Object.Destroy();
        NewSettingWnd.Open();
        return Scenes.FindComponent<NewSettingWnd>()!;
    }

    private static SceneObject Part(string name) => Scenes.FindComponent<NewSettingWnd>()!.Object.Find(name)!;

    private static ToggleGroup Choices(string name) => Part(name).Get<ToggleGroup>()!;

    private static Slider Slider(string name) => Part(name).GetBelow<Slider>(includeInactive: true)!;

    private static void Choose(string row, int choice) => Player.Press(Part(row).GetAllBelow<Toggle>()[choice]);
}
