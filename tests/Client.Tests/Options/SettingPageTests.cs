using Assets.Modules.Setting;
using Client.Tests.Hub;
using SettingSpace;
using Vyr.Engine;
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
        var window = Open();
        Assert.Equal((3, 2), (Choices("BGMBtns").Selected, Choices("WordSpeedBtns").Selected));
        Choices("BGMBtns").Selected = 0;
        Assert.Equal((0.125f, 0.125f), (Options.SimpleSetting!.BGMVol, SoundManager.BgmVolume));

        Click("DetailSettingBtn");
        Pass(1);
        Assert.Equal((7, 0.75f), (Slider("BgmVolSlider").Value, SoundManager.BgmVolume));
        Click("BgmVolSlider", "MoreBtn");
        Click("BgmVolSlider", "LessBtn");
        Click("SEVolSlider", "MoreBtn");
        Assert.Equal((0.7f, 1), (Options.DetailSetting!.BGMVol, Options.DetailSetting.SEVol));

        Click("DetailSettingBtn");
        Pass(1);
        Assert.Equal(0.125f, SoundManager.BgmVolume);
        window.Close();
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
                Choices(row).Selected = choice;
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
        Part("AutoBattleTabBox").Get<TabBox>()!.ClickTab(0);
        Part("TurnEndAlertTabBox").Get<TabBox>()!.ClickTab(1);
        Part("MapEffectTabBox").Get<TabBox>()!.ClickTab(1);
        Assert.Equal((true, false, false), (detail.AutoBattle, detail.TurnEndAlert, detail.MapEffect));
        Click("BattleAreaRefuseBtn");
        Assert.Equal((false, true, false), (detail.AutoBattle, detail.TurnEndAlert, detail.MapEffect));
        Assert.Equal((1, 0), (Part("AutoBattleTabBox").Get<TabBox>()!.m_nSelect, Part("TurnEndAlertTabBox").Get<TabBox>()!.m_nSelect));
    }

    [Fact]
    public void TheTextSpeedIsShownByAnExample()
    {
        Open();
        var sample = Part("SimpleSettingArea").Find("SampleText")!.Get<Text>()!;
        Pass(0.5f);
        Assert.InRange(sample.Content.Length, 3, 12);
        Choices("WordSpeedBtns").Selected = 0;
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

    private static void Click(params string[] path) =>
        path.Skip(1).Aggregate(Part(path[0]), (part, name) => part.Find(name)!).Get<Button>()!.Click();
}
