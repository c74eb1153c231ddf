using System.Collections;
using Assets.GameStartLoadSpace;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>A tool that a run starts with. It stands on the scene's canvas, which stays while maps replace the scene.</summary>
public abstract class ToolScene : GameComponent
{
    [Wired] private SceneObject LoadingShow = null!, Content = null!;

    /// <summary>None before the first map.</summary>
    public BattleBase? m_battleBase { get => field.OrNone(); private set; }

    /// <summary>Game data and pictures are there; the content shows next.</summary>
    protected abstract void SetUp();

    protected sealed override void OnStart()
    {
        Object.Survive();
        StartRoutine(StartUp());
    }

    /// <summary>Changes to a map's scene, or to a bare one if it has none, and puts an empty board there.</summary>
    protected IEnumerator LoadBoard(uint mapId)
    {
        m_battleBase = null;
        var scene = $"Assets/Bundles/BattleMap/map{mapId}/map{mapId}";
        if (Asset.Exists<Template>(scene))
            yield return AssetLoader.LoadSceneAsync(scene);
        else
            Scenes.Load($"map{mapId}", () => { });
        yield return null;
        m_battleBase = Layouts.Open<BattleBase>(BattleBase.TemplatePath);
        m_battleBase.OnDragbattleCell += m_battleBase.MoveWorldCamera;
    }

    /// <summary>Fills the board from its map file; false if that is missing or can't be read.</summary>
    protected static bool ReadMap(BattleBase board, uint mapId)
    {
        var file = $"{Constants.BATTLEVYR_PATH}{mapId}.txt";
        if (!Asset.Exists<TextAsset>(file))
            return false;
        var isRead = BattleMapFile.TryRead(Asset.Load<TextAsset>(file)?.Text ?? "", board.m_BattleMap, out var info);
        if (info != null)
            board.SetBattleInfo(info);
        return isRead;
    }

    protected static IEnumerator BuildBoard(BattleBase board)
    {
        board.m_SetObjAlphaList = board.Object.Scene.FindRoot(LoadVyrBattle.MapName)?.GetAllBelow<SetObjAlpha>(includeInactive: true) ?? [];
        yield return board.RebuildWorld(editor: true);
    }

    private IEnumerator StartUp()
    {
        (LoadingShow.Active, Content.Active) = (true, false);
        yield return new GameStartLoad().Run(this);
        yield return LoadingCanvas.AddLoadingCanvasInService();
        LoadingShow.Active = false;
        SetUp();
        LoadingCanvas.Instance?.SetLoad(100, 100);
        Content.Active = true;
    }
}
