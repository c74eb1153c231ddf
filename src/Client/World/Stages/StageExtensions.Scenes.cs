using System.Collections;
using Assets.Modules.Maps;
using GameCore;
using GameCore.BattleGameCore;
using GameCore.MapGameCore;
using Vyr.Engine;
using Vyr.Hub;

namespace Vyr.World;

// What lies on the way into a battle, from the main screen or from the result of the last one.
public static partial class StageExtensions
{
    public static string ScenePath(this StageSetting stage) => $"Bundles/BattleMap/map{stage.BattleInfo}/map{stage.BattleInfo}";

    /// <summary>The talk that leads into the stage: the first time, and again for those who want to hear it each time.</summary>
    public static uint? FindTalkBefore(this StageSetting stage)
    {
        var skipsKnown = Service<PlayerSetting>().DetailsInForce.ReadedSkip;
        if (string.IsNullOrEmpty(stage.firstOpenTalk) || (Service<MapManager>().StageIsPass(stage.Id) && skipsKnown))
            return null;
        if (uint.TryParse(stage.firstOpenTalk, out var talk))
            return talk;
        EngineLog.Error($"Parse dialog id fail: {stage.firstOpenTalk}");
        return null;
    }

    /// <summary>For those who have nowhere to stay: if the map is missing, the player is told so in the main scene.</summary>
    public static IEnumerator LoadSceneOrGoHome(string scene)
    {
        var (loading, here) = (Service<LoadingCanvas>(), Scenes.Current);
        yield return loading.LoadScene(scene);
        if (Scenes.Current != here)
            yield break;
        yield return loading.LoadScene(MainScreen.SceneName);
        CheckStageDo(BattleStartResult.StageNotOpen);
    }

    /// <summary>The music outside of battles, which changes when the player has come far enough.</summary>
    public static string HomeBgm() =>
        uint.TryParse(Service<GameSettingContext>().SysValS.Find((uint)SysValSetting.ID.ChangeBGM_PreStage)?.pSpVal, out var stage)
        && Service<MapManager>().GetStage(stage) is { Rate: not 0 } ? "vyr04" : "vyr03";
}
