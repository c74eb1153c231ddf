/*
 * Checks how a character's options are loaded, kept apart, saved and replaced when unreadable, and
 * how the next step of the story is found. Each test makes its own client modules and a
 * PlayerSetting, and SetPref then makes one character's options the current ones.
 */
using Engine.Tests;
using GameCore.CharactersGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Sound;

namespace Client.Tests.Runtime;

public sealed class PlayerSettingTests : EngineTest
{
    private readonly CharacterData anna = new() { Id = Guid.Parse("00000000-0000-0000-0000-00000000000a") };
    private readonly CharacterData ben = new() { Id = Guid.Parse("00000000-0000-0000-0000-00000000000b") };

    [Fact]
    public void EachCharacterHasOptionsOfItsOwn()
    {
        using var game = new ClientModules();
        var setting = new SceneObject("Options").Add<PlayerSetting>();
        setting.SetPref(anna);
        Assert.Equal((0.5f, 1f), (SoundManager.BgmVolume, SoundManager.VoiceVolume));
        setting.CommonSetting!.DetailSettingMode = true;
        setting.CommonSetting.HeroOrderSetDatas.Add(new() { cValue = 7 });
        // Going to ben and back proves that anna's options outlive the change and don't show up in
        // his.
        setting.SetPref(ben);
        Assert.False(setting.CommonSetting.DetailSettingMode);
        setting.SetPref(anna);
        Assert.True(setting.CommonSetting.DetailSettingMode);
        Assert.Equal(7, Assert.Single(setting.CommonSetting.HeroOrderSetDatas).cValue);
        // The volume was 0.5 at first; it is 0.75 now that her DetailSettingMode is on.
        Assert.Equal(0.75f, SoundManager.BgmVolume);
    }

    [Fact]
    public void AChangeIsKeptWithoutWaitingForTheEnd()
    {
        using var game = new ClientModules();
        var setting = new SceneObject("Options").Add<PlayerSetting>();
        setting.SetPref(anna);
        InputFeed.Press();
        Step();
        setting.CommonSetting!.BadgeSortType = 7;
        InputFeed.Release();
        Step();
        // Lets 25 seconds pass in a single step. The character hasn't changed and nothing has been
        // shut down, so the text found below can only come from a save made during play.
        Step(seconds: 25);
        Step();
        Assert.Contains("\"BadgeSortType\":7", Preferences.GetText(anna.Id + "COMMON_SETTING_INFO"));
    }

    [Fact]
    public void DamagedOptionsBeginAnew()
    {
        using var game = new ClientModules();
        // Cut-off JSON under the key that SetPref reads. It must lead to default options and not
        // to an exception.
        Preferences.Set(anna.Id + "SIMPLE_SETTING_INFO", "{ oops");
        var setting = new SceneObject("Options").Add<PlayerSetting>();
        setting.SetPref(anna);
        Assert.Equal(1, setting.SimpleSetting!.SEVol);
    }

    [Fact]
    public void KnowsWhereTheStoryGoesOn()
    {
        // The flags form a chain by pre_mainflag: 1, then 2, then 3.
        using var game = new ClientModules(
            ("main_flag.xml", """
                <main_flag id="1" trigger_action="IntoStageArea" trigger_value="9" />
                <main_flag id="2" trigger_action="EnterTown" trigger_value="5" show_hero_icon="7" pre_mainflag="1" />
                <main_flag id="3" trigger_action="ExitTown" trigger_value="5" pre_mainflag="2" />
                """));
        var setting = new SceneObject("Options").Add<PlayerSetting>();
        // With flag 1 reached only flag 2 may follow, since flag 3 still waits for 2.
        anna.MainTalkFlag = 1;
        setting.SetPref(anna);
        Assert.Equal(2u, Assert.Single(setting.NextMainFlagLists).Id);
        uint icon = 0;
        // The call comes before icon in the tuple, so the 7 it writes by reference is what gets
        // compared.
        Assert.Equal((5u, 7u), (setting.GetNextStageAreaID(ref icon), icon));
        Assert.False(setting.CheckMainFlagClear(TriggerActionType.EnterTown, 6, out _));
        Assert.True(setting.CheckMainFlagClear(TriggerActionType.EnterTown, 5, out _));
        // Exactly one message proves that the failed check for town 6 sent nothing, and that the
        // one for town 5 asked for flag 2.
        Assert.Equal(2u, Assert.IsType<C2M_ChangeCharacterData>(Assert.Single(game.Network.Sent)).ChangeId);
    }
}
