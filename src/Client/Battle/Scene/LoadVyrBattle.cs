using System.Collections;
using Assets.Modules.Battle;
using Vyr.Engine;

namespace BattleSpace;

/// <summary>Makes a battle of a scene: puts its land in order and brings the battle's window.</summary>
public sealed class LoadVyrBattle : Component
{
    /// <summary>The root of a battle's scene that holds its scenery.</summary>
    public const string MapName = "map";

    private const string WindowPath = "Assets/Bundles/GUI/Battle/newBattleWnd";

    protected override void OnStart() => StartRoutine(Load());

    private IEnumerator Load()
    {
        var loading = LoadingCanvas.Instance;
        Object.GetBelow<Camera>(includeInactive: true)?.Enabled = true;
        loading?.SetLoad(0, 100);
        EngineLog.Info("LoadVyrBattle start");
        foreach (var root in Object.Scene.Roots)
            root.SetLayerOfAll(Constants.BATTLEMAP_LAYER);
        Object.Scene.FindRoot(BattleBase.SceneCameraName)?.LocalPosition = default;
        var map = Object.Scene.FindRoot(MapName);
        map?.LocalPosition = default;
        var scenery = map?.GetAllBelow<SetObjAlpha>(includeInactive: true) ?? [];
        if (!GData.Instance.GetRequiredService<PlayerSetting>().ShowsBattleEffects)
            map?.FindAndCloseBattleEffect(false);
        // A tool that shows the scene has no battle to play.
        if (GData.Instance.GetRequiredService<BattleManager>().StageID == 0)
            yield break;

        var load = Asset.LoadAsync<Template>(WindowPath);
        loading?.SetLoad(25, 100);
        yield return load;
        loading?.SetLoad(50, 100);
        if (load.Result?.Copy<BattleWnd>() is { } window)
            (window.m_SetObjAlphaList, window.m_BattleMap) = (scenery, map);
    }
}
