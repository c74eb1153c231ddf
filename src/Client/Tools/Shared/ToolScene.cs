using System.Collections;
using System.Numerics;
using Assets.GameStartLoadSpace;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using Vyr.Ui;
using CellInfoType = BattleSpace.BattleBase.CellInfoType;

namespace Vyr.Tools;

/// <summary>A tool that a run starts with. It stands on the scene's canvas, which stays while maps replace the scene.</summary>
public abstract class ToolScene : GameComponent
{
    private static readonly (Key Key, CellInfoType Labels)[] LabelKeys =
        [(Key.F5, CellInfoType.None), (Key.F6, CellInfoType.Pos), (Key.F7, CellInfoType.FourWay), (Key.F4, CellInfoType.Height)];

    [Wired] private SceneObject LoadingShow = null!, Content = null!;
    [Wired] private SceneObject? NoMapHint;

    /// <summary>None before the first map.</summary>
    public BattleBase? m_battleBase { get => field.OrNone(); private set; }

    /// <summary>What the designer would lose if the tool ended now, such as "map".</summary>
    protected virtual IEnumerable<string> Unsaved => [];

    /// <summary>Game data and pictures are there; the content shows next.</summary>
    protected abstract void SetUp();

    protected sealed override void OnStart()
    {
        Object.Survive();
        StartRoutine(StartUp());
    }

    /// <summary>Changes to a map's scene, or to a bare one if it has none that can be built, and puts an empty board there.</summary>
    protected IEnumerator LoadBoard(string mapId)
    {
        m_battleBase = null;
        NoMapHint?.Active = false;
        // Its ground may have been added since the start.
        if (!HasScene(mapId))
            Asset.Refresh();
        var before = Scenes.Current;
        if (HasScene(mapId))
            yield return AssetLoader.LoadSceneAsync(SceneOf(mapId));
        // Its land may have a mistake.
        if (Scenes.Current == before)
            Scenes.Load($"map{mapId}", () => { });
        yield return null;
        m_battleBase = Layouts.Open<BattleBase>(BattleBase.TemplatePath);
        m_battleBase.OnDragbattleCell += m_battleBase.MoveWorldCamera;
    }

    /// <summary>Fills the board from its map file; false if that is missing or can't be read.</summary>
    protected static bool ReadMap(BattleBase board, string mapId)
    {
        if (ToolFolders.Maps.Read(mapId) is not { Length: > 0 } text)
            return false;
        var isRead = BattleMapFile.TryRead(text, board.m_BattleMap, out var info);
        if (info != null)
            board.SetBattleInfo(info);
        return isRead;
    }

    protected static IEnumerator BuildBoard(BattleBase board)
    {
        FindScenery(board);
        yield return board.RebuildWorld(editor: true);
    }

    protected static void FindScenery(BattleBase board) =>
        board.m_SetObjAlphaList = board.Object.Scene.FindRoot(LoadVyrBattle.MapName)?.GetAllBelow<SetObjAlpha>(includeInactive: true) ?? [];

    protected static bool HasScene(string mapId) => Asset.Exists<Template>(SceneOf(mapId));

    /// <summary>Goes on if nothing would be lost by it, or if the designer says so.</summary>
    /// <param name="unsaved">Some of <see cref="Unsaved"/>.</param>
    /// <param name="answer">Names what goes on, such as "Load".</param>
    protected static void AskBeforeLosing(IEnumerable<string> unsaved, string answer, Action goOn)
    {
        if (!AsksAbout(unsaved, answer, goOn))
            goOn();
    }

    protected static GridPos MiddleOf(BattleBase board) => new((board.MapSize.x + 1) / 2, (board.MapSize.y + 1) / 2);

    /// <summary>Brings the whole board into view, as far as the camera can draw back.</summary>
    protected static void LookAtBoard(BattleBase board)
    {
        if (board.AllCells is not [var first, ..])
            return;
        var middle = Vector3.Lerp(first.Object.Position, board.AllCells[^1].Object.Position, 0.5f);
        board.MoveCameraObj(middle - Vector3.UnitY * 2);
        board.SetCameraSize(Math.Clamp((board.MapSize.x + board.MapSize.y) * 0.8f, 4, 10));
    }

    /// <summary>Lets a mark point to where the camera has turned.</summary>
    protected void ShowCameraTurn(SceneObject mark) => mark.LocalAngles = new Vector3(0, 0, 45 + 90 * (int)(m_battleBase?.m_CameraRotationType ?? default));

    /// <summary>For each frame: F4 to F7 choose what is written on the cells.</summary>
    protected void ShowLabelsByKeys()
    {
        foreach (var (key, labels) in LabelKeys)
        {
            if (!Keyboard.IsHeld(key))
                continue;
            m_battleBase?.SetCellsInfo(labels);
            break;
        }
    }

    private static string SceneOf(string mapId) => $"Assets/Bundles/BattleMap/map{mapId}/map{mapId}";

    private void AskBeforeClosing()
    {
        // What was typed last counts only then.
        InputField.Current?.Leave();
        if (AsksAbout(Unsaved, "Close", Loop.Quit))
            Loop.StayOpen();
    }

    /// <summary>Asks if something is unsaved, and then leaves the rest to the designer.</summary>
    private static bool AsksAbout(IEnumerable<string> unsaved, string answer, Action goOn) =>
        string.Join(" and the ", unsaved) is { Length: > 0 } names
        && (WindowHost.Find<AlertYesNo>() != null
            || AlertYesNo.Create(null, $"You have not saved the {names}.", answer, "Go back", goOn, redText: "Your changes would be lost.") != null);

    private IEnumerator StartUp()
    {
        (LoadingShow.Active, Content.Active) = (true, false);
        yield return new GameStartLoad().Run(this, new ToolStartInfo());
        yield return LoadingCanvas.AddLoadingCanvasInService();
        LoadingShow.Active = false;
        SetUp();
        Listen(Loop.Closing, AskBeforeClosing);
        LoadingCanvas.Instance?.SetLoad(100, 100);
        Content.Active = true;
    }
}
