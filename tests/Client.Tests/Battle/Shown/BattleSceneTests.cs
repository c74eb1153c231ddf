/*
 * Checks how battle scenes come up and what can be switched off in them: land, particles, water
 * and haze. The constructor sets up a sample battle on stage 100202, and the tests load scenes or
 * call BattlePerformance around it. Settings and the pending stage have to be in place before a
 * scene is loaded, and Step then runs the frames in which its objects start.
 */
using Assets.Modules.Battle;
using BattleSpace;
using GameCore.BattleGameCore;
using Norv.Services;
using Vyr.Battle.Ground;
using Vyr.Engine;
using Vyr.Runtime;
using Vyr.Tools.Preview;

namespace Client.Tests.Battle.Shown;

public sealed class BattleSceneTests : StageTest
{
    private readonly SampleBattle _sample;

    public BattleSceneTests() => _sample = new SampleBattle(100202);

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_common_scene_brings_the_land_of_the_stage_with_or_without_effects(bool wantsEffects)
    {
        SamplePlayer.SignIn();
        GData.Instance.GetRequiredService<PlayerSetting>().DetailSetting!.PrintBattleEffect = wantsEffects;
        var scene = Layouts.LoadScene("Scenes/VyrBattle");
        Step(2);

        var map = scene.FindRoot("map")!;
        Assert.Equal(_sample.Stage.BattleInfo, map.GetBelow<BattleGround>()!.Map);
        Assert.Equal(Layers.BattleMap, map.Find("land")!.Layer);
        Assert.Equal(wantsEffects, map.GetBelow<Particles>() != null);
    }

    [Theory]
    [InlineData(100202u, true)]
    [InlineData(0u, false)]
    public void A_map_becomes_a_battle_only_when_a_stage_is_pending(uint stageId, bool isBattle)
    {
        Services.BeforeSceneLoad();
        Scenes.Load("VyrTitle", () => { }, SceneMode.First);
        Step();
        GData.Instance.GetRequiredService<BattleManager>().SetSrtting(new M2C_BattleStart { uStageID = stageId });
        LoadVyrBattle? loader = null;
        // The loader is caught as the scene loads and switched off at once, so it can't go on to
        // build the battle before the cameras are counted. Without a pending stage there is none
        // to catch.
        Scenes.Loaded += (scene, _) => (loader = scene.FindRoot("SceneCamera")!.Get<LoadVyrBattle>())?.Enabled = false;
        Layouts.LoadScene("BattleMap/map10003/map10003");
        Step();

        // The camera rests until the loader begins.
        Assert.Equal((isBattle, isBattle), (loader != null, Camera.All.Count == 0));
    }

    [Fact]
    public void The_sixteenth_hit_opens_switches_for_water_and_haze()
    {
        var window = new SceneObject("window").Add<Canvas>();
        for (var hit = 0; hit < 16; hit++)
        {
            // Checked before each hit, so fifteen hits must still have opened nothing.
            Assert.Empty(window.Object.Children);
            BattlePerformance.Hit(window);
        }
        Step();
        // CloseBtn comes last, since it takes the other buttons away with it.
        foreach (var button in (string[])["WaterBtn", "PostProcessBtn", "CloseBtn"])
            Player.Press(window, button);

        Assert.False(Scenes.FindRoot("map")!.Find("water")!.Active);
        Assert.False(_sample.Battle.m_BCamera.Object.GetBelow<Canvas>()!.Enabled);
        Assert.Empty(window.Object.Children);
    }

    [Theory]
    [InlineData("iPhone9,2", true)]
    [InlineData("iPhone10,3", false)]
    [InlineData("iPad7,5", false)]
    public void Only_old_phones_go_without_haze(string model, bool isOld)
    {
        // The return value tells whether the model was recognised, and the haze layer is off
        // exactly in that case.
        Assert.Equal(isOld, BattlePerformance.TryIPhone7PlusOptimize(model));
        Assert.Equal(!isOld, _sample.Battle.m_BCamera.Get<PostProcessLayer>()!.Enabled);
    }

    [Fact]
    public void Loaded_scenery_replaces_the_one_before()
    {
        var battle = _sample.Battle;
        _sample.Run(battle.Load3DPrefab("ground10001"));
        _sample.Run(battle.Load3DPrefab("ground10002"));
        Assert.Equal("10002", Assert.Single(battle.m_BBackgrounds3D.GetAllBelow<BattleGround>()).Map);
        // A name that can't be found also clears the old scenery and leaves the holder empty.
        _sample.Run(battle.Load3DPrefab("nowhere"));
        Assert.Empty(battle.m_aBattle3DMap!.Object.Children);
    }
}
