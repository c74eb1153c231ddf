/*
 * Loads, rebuilds and saves the map. OnClickLoadMap asks about unsaved work and starts
 * OnClickLoadMapCon, which makes a new board, has SetBattleInfoData read the file or begin a
 * default map, and ends in Rebuild; a new grid joins that path at Rebuild through CreateCells.
 * Both run as _loading, and while IsLoading holds, further loads, new grids and saves are turned
 * away. Board is null until a map has its data, and most actions start by checking it. WriteMap
 * turns the present state into text for saving and is also what _mapFile is given when it is set
 * up.
 */
using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Battle.Ground;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>The map as a whole: its file, its grid, and the turns that it forbids the camera.</remarks>
public sealed partial class MapEditor
{
    /// <summary>Every cell is a dozen objects; beyond this the editor would crawl.</summary>
    private const int MaxSide = 50;

    private const string BadIdText = "關卡編號格式錯誤 (the id must be a number)";

    /// <summary>
    /// The text of a cell with nothing set, against which HasDrawnCells compares.
    /// </summary>
    private static readonly string BlankCell = new BattlePoint().PointDataToStr();

    [Wired] private BattleInfoLoader BattleInfoLoader = null!;
    [Wired] private InputField MapNameInput = null!, m_ExportBattleInfoInput = null!, m_SizeX = null!, m_SizeY = null!;
    [Wired] private InputField[] m_OffsetAreaV3 = null!;
    [Wired] private Button m_ExportBattleInfo = null!, m_CreateCellBtn = null!;

    // Both by CameraRote.
    [Wired("CameraLock")] private Button[] _lockButtons = null!;
    /// <summary>
    /// The editor's own copy. The map's data receives it only in WriteMap.
    /// </summary>
    private readonly bool[] m_CameraLocks = new bool[4];

    private OpenFile _mapFile = null!;
    private Routine? _loading;
    /// <summary>
    /// Set when a load begins. It tells whether the next load is another map or the same one again.
    /// </summary>
    private string _mapId = "";

    /// <summary>None before the first map, and while another one loads.</summary>
    private BattleBase? Board => m_battleBase is { m_InfoData: not null } ? m_battleBase : null;

    private string[] UnsavedMap => Board != null && _mapFile.HasUnsaved ? ["map"] : [];

    public bool IsLoading => _loading is { IsRunning: true };

    /// <summary>
    /// An id that is no valid name is reported, but a request during a load is dropped without a
    /// word.
    /// </summary>
    public void OnClickLoadMap(string id)
    {
        EngineLog.Info("OnClickLoadMap : " + id);
        if (!ToolFolder.IsName(id))
            m_LogPrint.Content = BadIdText;
        else if (!IsLoading)
            AskBeforeLosing(UnsavedMap, "Load", () => _loading = StartRoutine(OnClickLoadMapCon(id)));
    }

    /// <summary>Shifts the grid over its land for a look; the file keeps its offset.</summary>
    public void onAreaOffsetChange(Vector3 step) => Board?.m_AreaOffset.LocalPosition += step;

    /// <summary>
    /// Its size of 1 by 1 must agree with the empty grid that SetBattleInfoData creates beside it.
    /// </summary>
    private static BattleInfo DefaultMap(string id) =>
        new() { uID = id, MeshMap = "map10003", CellOffsetX = 0.12f, CellOffsetY = -24.55f, CellOffsetZ = 34.75f, PointSizeX = 1, PointSizeY = 1 };

    private void SetUpMapFile()
    {
        _mapFile = new(ToolFolders.Maps, WriteMap);
        BattleInfoLoader.OnClickLoad += OnClickLoadMap;
        (m_ExportBattleInfo.Clicked, m_CreateCellBtn.Clicked) = (ExportBattleInfo, OnClickCreateCellBtn);
        m_ExportBattleInfoInput.Changed = _ => ShowWarnings();
        foreach (var input in m_OffsetAreaV3)
            input.Changed = _ => onChangeOffsetInput();
        foreach (var (turn, button) in _lockButtons.Index())
        {
            // Each round of the loop has its own turn, so every button keeps its own index.
            button.Clicked = () => SetCameraLock(turn, !m_CameraLocks[turn]);
            SetCameraLock(turn, false);
        }
    }

    private IEnumerator OnClickLoadMapCon(string id)
    {
        // The selection points at cells of the board that is about to be replaced.
        ClearSelection();
        // On another map, a stage is another one.
        if (id != _mapId)
            _stageFile.Leave();
        yield return LoadBoard(_mapId = id);
        // Only after LoadBoard has finished does m_battleBase stand for the new board, so the
        // handler can't be added sooner.
        m_battleBase!.OnClickbattleCell += ClickFloor;
        // One that is only begun is no choice for the next start, and another may have come since this one.
        if (ToolFolders.Maps.Has(id))
        {
            BattleInfoLoader.ReloadAndBuildOptions(id);
            BattleInfoLoader.SaveSelection();
        }

        yield return SetBattleInfoData(m_battleBase, id);
    }

    private IEnumerator SetBattleInfoData(BattleBase board, string id)
    {
        yield return Wait.FixedStep;
        // When the read fails, grid and data are both filled from the defaults, so the steps below
        // run the same way in either case.
        var isRead = ReadMap(board, id);
        if (!isRead)
        {
            board.m_BattleMap.InitEmptyMap(new GridPos(1, 1));
            board.SetBattleInfo(DefaultMap(id));
        }

        var info = board.m_InfoData!;
        MapNameInput.Text = info.MeshMap;
        // A file with fewer locks than turns leaves the remaining ones open.
        for (var turn = 0; turn < m_CameraLocks.Length; turn++)
            SetCameraLock(turn, info.LockRotes.ElementAtOrDefault(turn));
        // Comes after the locks are set, because WriteMap takes them from the editor. A map that
        // wasn't read is opened without an id.
        _mapFile.Open(isRead ? id : null);
        // A map that exists but couldn't be read gets the message without "no such map yet".
        m_LogPrint.Content = isRead ? $"載入資料 {id}.txt (loaded)"
            : $"無對應資料 載入預設地圖 ({(ToolFolders.Maps.Has(id) ? "" : "no such map yet: ")}a new one was begun)";
        Warn("");
        yield return Rebuild(board);

        // Set silently, or the first box would run onChangeOffsetInput while the other two still
        // hold old values. Axes 0, 1 and 2 are x, y and z.
        foreach (var (axis, input) in m_OffsetAreaV3.Index())
            input.SetSilently($"{board.m_AreaOffset.LocalPosition[axis]}");
        (m_SizeX.Text, m_SizeY.Text) = ($"{board.MapSize.x}", $"{board.MapSize.y}");
        yield return Wait.FixedStep;
        ShowCameraTurn(m_TurnCameraButtonBG);
        m_ExportBattleInfoInput.Text = id;
    }

    private void OnClickCreateCellBtn()
    {
        // A size that is no number ends the click silently; one out of range is explained below.
        if (Board is not { } board || IsLoading || m_SizeX.ToInt() is not { } x || m_SizeY.ToInt() is not { } y)
            return;
        if (x is < 1 or > MaxSide || y is < 1 or > MaxSide)
            m_LogPrint.Content = $"A grid has 1 to {MaxSide} cells each way.";
        else
            AskBeforeLosing(HasDrawnCells(board) ? UnsavedMap : [], "New grid", () => _loading = StartRoutine(CreateCells(board, x, y)));
    }

    /// <summary>
    /// A grid of untouched cells is replaced without a question, as nothing drawn is lost.
    /// </summary>
    private static bool HasDrawnCells(BattleBase board) => board.m_BattleMap.GetPointInfo().Split(';').Any(cell => cell != BlankCell);

    private IEnumerator CreateCells(BattleBase board, int x, int y)
    {
        m_LogPrint.Content = $"A new grid of {x} × {y} cells.";
        ClearSelection();
        // The size is kept in the grid and in the map's data, and both must change together.
        board.m_BattleMap.InitEmptyMap(new GridPos(x, y));
        (board.m_InfoData!.PointSizeX, board.m_InfoData.PointSizeY) = ((uint)x, (uint)y);
        yield return Rebuild(board);
    }

    private IEnumerator Rebuild(BattleBase board)
    {
        // The land is grown from the cells before the board is built; cell display, camera and
        // selection state follow once the board is there.
        RegrowLand(board);
        yield return BuildBoard(board);
        board.SetCellsInfo(m_NowCellInfo);
        LookAtBoard(board);
        UpdateCellState();
    }

    private static BattleGround? LandOf(BattleBase board) => board.Object.Scene.FindRoot(LoadVyrBattle.MapName)?.Get<BattleGround>();

    /// <summary>The land grows from the cells, so it shows what the game will make of them.</summary>
    private static void RegrowLand(BattleBase board)
    {
        // Without land in the scene nothing grows. Growth comes first so that the scenery search
        // and the alpha check meet the new land.
        LandOf(board)?.Grow(board.m_BattleMap);
        FindScenery(board);
        board.CheckMapObjAlpha();
    }

    private void onChangeOffsetInput()
    {
        // All three boxes must hold numbers. While one is half typed, such as a lone minus sign,
        // the offset stays as it is.
        if (Board is not { m_InfoData: { } info } board || m_OffsetAreaV3.Select(input => input.ToFloat()).ToArray() is not [{ } x, { } y, { } z])
            return;
        (info.CellOffsetX, info.CellOffsetY, info.CellOffsetZ) = (x, y, z);
        // The data above is what gets saved; this moves the visible grid to match.
        board.m_AreaOffset.LocalPosition = new Vector3(x, y, z);
        // A board that has left the view can't be dragged back.
        if (board.GetBattleCell(MiddleOf(board)) is { } middle && !middle.IsInView(middle.Object.Position))
            LookAtBoard(board);
        ShowWarnings();
    }

    private void SetCameraLock(int turn, bool isLocked)
    {
        m_CameraLocks[turn] = isLocked;
        _lockButtons[turn].Caption = isLocked ? "<color=#AA0000>X</color>" : "<color=#FFFFFF>O</color>";
    }

    private void ExportBattleInfo()
    {
        // The file is named after the parsed number, so 007 is saved as 7.
        if (m_ExportBattleInfoInput.ToUInt() is not { } id)
        {
            m_LogPrint.Content = BadIdText;
            return;
        }

        // Without a map, or during a load, the click does nothing.
        if (Board != null && !IsLoading)
            _mapFile.Save($"{id}", WriteMap, Saved, failure => m_LogPrint.Content = failure);

        // Runs only when the save succeeds; a failure goes to the log line instead.
        void Saved()
        {
            m_LogPrint.Content = $"{id}.battleinfo 匯出完成 (saved)";
            // The options are rebuilt with the id of the loaded map, which can differ from the one
            // just saved.
            BattleInfoLoader.ReloadAndBuildOptions(_mapId);
            Warn("");
        }
    }

    /// <summary>Empty without a map.</summary>
    private string WriteMap()
    {
        if (Board is not { m_InfoData: { } info } board)
            return "";
        // The locks enter the data here, so text written by any other way would miss recent
        // clicks.
        info.LockRotes = [.. m_CameraLocks];
        return BattleMapFile.Write(info, board.m_BattleMap);
    }
}
