using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using Assets.Modules.Dialog;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Story;

// A battle map behind the talk: its scene, an empty board on it, and the camera.
public sealed partial class DialogWnd
{
    private const float CameraTime = 0.33f;

    /// <summary>From a cell to the camera's rig.</summary>
    private static readonly Vector3 RigOffset = new(0, -2, 0);

    private static Routine? _mapLoad;

    private readonly HashSet<string> _missingMaps = [];

    /// <summary>The battle map behind the talk; empty while there has been none.</summary>
    private string m_NowMapScene { get; set; } = "";

    /// <summary>Cleared when a map has replaced the scene in which the talk began.</summary>
    private bool m_SceneIsVyrMain { get; set; } = true;

    /// <summary>The map that arrives is only scenery, even if a battle is pending.</summary>
    public static bool IsLoadingMap => _mapLoad is { IsRunning: true };

    /// <summary>The board; it goes with its map's scene.</summary>
    public BattleBase? m_battleBase { get => field.OrNone(); private set; }

    private static string SceneOf(string map) => $"{Constants.BundleAssetPathPrefix}BattleMap/map{map}/map{map}";

    private bool HasMap(string map)
    {
        if (string.IsNullOrEmpty(map))
            return false;
        var isThere = Asset.Exists<Template>(SceneOf(map));
        if (!isThere && _missingMaps.Add(map))
            EngineLog.Warning($"The talk goes on without its map {map}.");
        return isThere;
    }

    /// <summary>Without a map, the figures go and the picture stays.</summary>
    private IEnumerator LoadMapAndSD(string map, List<DialogSDHeroInfo> figures)
    {
        if (!HasMap(map))
        {
            ClearFigures();
            yield break;
        }

        yield return LoadVyrCon(map);
        BGBackPic.Object.Active = false;
        yield return LoadBattleSD(figures);
    }

    private IEnumerator LoadVyrCon(string map)
    {
        if (map == m_NowMapScene)
            yield break;
        m_NowMapScene = map;
        yield return LoadMapScene(map);
        yield return MakeBoard(map);
    }

    // The change can't be called back, so it goes on by itself and is noted beforehand: the talk may be skipped meanwhile.
    private Routine LoadMapScene(string map)
    {
        ClearFigures();
        m_SceneIsVyrMain = false;
        return _mapLoad = Routine.StartFree(Change());

        IEnumerator Change()
        {
            yield return AssetLoader.LoadSceneAsync(SceneOf(map));
        }
    }

    private IEnumerator MakeBoard(string map)
    {
        var load = Asset.LoadAsync<Template>(BattleBase.TemplatePath);
        yield return load;
        m_battleBase = load.Result?.Copy().Get<BattleBase>();
        if (m_battleBase != null)
            yield return SetBattleInfoData(m_battleBase, map);
        else
            EngineLog.Warning(load.Result == null ? $"Dialog PreLoad BattleBase Failed. Path = {BattleBase.TemplatePath}" : "Dialog GetComponent BattleBase Failed.");
    }

    private static IEnumerator SetBattleInfoData(BattleBase board, string map)
    {
        // The new scene's objects start meanwhile.
        yield return Wait.FixedStep;
        var load = Asset.LoadAsync<TextAsset>($"{Constants.BATTLEVYR_PATH}{map}.txt");
        yield return load;
        if (load.Result is not { } file)
            yield break;
        var isRead = BattleMapFile.TryRead(file.Text, board.m_BattleMap, out var info);
        if (info != null)
            board.SetBattleInfo(info);
        if (!isRead)
            yield break;
        board.m_SetObjAlphaList = board.Object.Scene.FindRoot(LoadVyrBattle.MapName)?.GetAllBelow<SetObjAlpha>(includeInactive: true) ?? [];
        yield return board.RebuildWorld(editor: true);
        board.ChangeAllCellSettingForEditor(false);
        board.ResetCellsStatus();
    }

    /// <summary>A size of two digits jumps to the first and zooms to the second; one of a single digit only zooms.</summary>
    private IEnumerator CameraAction()
    {
        if (m_NowMapScene.Length == 0 || m_battleBase is not { } board)
            yield break;
        var (focus, goal, size) = (PlayingInfo.aCameraFocusPos, PlayingInfo.aCameraMovePos, PlayingInfo.aCameraSizeChange);
        JumpToCameraSize();
        PlaceCamera(focus);
        if ((IsGiven(focus) && RigPlaceOver(focus) == null) || (IsGiven(goal) ? RigPlaceOver(goal) == null : size == 0))
            yield break;
        if (RigPlaceOver(goal) is { } place)
            TweenPosition.Begin(board.m_BCameraObj, CameraTime, place).ResetToPlay();
        // A camera of the size 0 would see nothing.
        if (size % 10 > 0)
        {
            foreach (var camera in CamerasOf(board))
                TweenOrthoSize.Begin(camera.Object, CameraTime, size % 10).ResetToPlay();
        }

        yield return Wait.Seconds(CameraTime);

        static bool IsGiven(GridPos cell) => cell is { x: >= 0, y: >= 0 };
    }

    /// <summary>The board's camera, and the one for the bubbles over the figures' heads.</summary>
    private static IEnumerable<Camera> CamerasOf(BattleBase board) => new[] { board.m_BCamera, board.m_BInfoCamera }.OfType<Camera>();

    private void JumpToCameraSize()
    {
        if (PlayingInfo.aCameraSizeChange > 10)
            m_battleBase?.SetCameraSize(PlayingInfo.aCameraSizeChange / 10);
    }

    /// <summary>Puts the camera over the cell, if the board has it.</summary>
    private void PlaceCamera(GridPos cell)
    {
        if (RigPlaceOver(cell) is { } place)
            m_battleBase!.m_BCameraObj.GetOrAdd<TweenPosition>().StopAt(place);
    }

    private Vector3? RigPlaceOver(GridPos cell) => m_battleBase?.PosToCell(cell)?.Object.Position + RigOffset;
}
