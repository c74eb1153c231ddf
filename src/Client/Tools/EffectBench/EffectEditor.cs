/*
 * Sets up the bench, loads its maps and handles the camera and the cell labels. SetUp hooks up the
 * buttons and then calls the set-up of units, skill and ids. A click on load runs LoadMap, which
 * clears the old board's units and choices, waits for the new board, connects it to NormalClick
 * and fills it with the map's data. Nearly everything else works on m_battleBase and does nothing,
 * or says what is missing, until a board is there.
 */
using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;
using CellInfoType = BattleSpace.BattleBase.CellInfoType;

namespace Vyr.Tools;

/// <summary>The effect bench: plays any skill's timeline between test units on any map, without a battle.</summary>
public sealed partial class EffectEditor : ToolScene
{
    private const string ComboLayout = "GUI/Battle/Hud/ComboHit";
    private const string SetUpUnitsText = "設置人物";

    [Wired(".")] private CanvasGroup CanvasGroup = null!;
    [Wired] private BattleInfoLoader BattleInfoLoader = null!;
    [Wired] private Text m_LogText = null!;
    [Wired] private Button m_LeftCamera = null!, m_RightCamera = null!, m_ResetCamera = null!, m_ShowCellInfoRadio = null!, ResetButton = null!;
    [Wired] private SceneObject m_TurnCameraButtonBG = null!, ComboArea = null!;

    private ComboHitAnim? m_ComboAnim;
    private CellInfoType m_NowCellType;
    private Routine? _loading;
    /// <summary>
    /// Holds cells of one board, so LoadMap replaces it with each new one.
    /// </summary>
    private CellSelection _selection = new();

    public void OnClickLoadMap(string text)
    {
        EngineLog.Info("OnClickLoadMap : " + text);
        m_LogText.Content = SetUpUnitsText;
        // A text that is no number is ignored, and so is a click while a map still loads. Writing
        // the number back drops leading zeros: 007 loads map 7.
        if (uint.TryParse(text, out var mapId) && _loading is not { IsRunning: true })
            _loading = StartRoutine(LoadMap($"{mapId}"));
    }

    protected override void SetUp()
    {
        BattleInfoLoader.OnClickLoad += OnClickLoadMap;
        (m_LeftCamera.Clicked, m_RightCamera.Clicked, m_ResetCamera.Clicked) = (() => TurnCamera(true), () => TurnCamera(false), ResetCamera);
        (m_ShowCellInfoRadio.Clicked, ResetButton.Clicked) = (ChangeCellInfo, reset);
        // Made once and handed to each board that LoadMap brings. It stays null if the layout
        // can't be loaded.
        m_ComboAnim = Asset.Load<Template>(ComboLayout)?.Copy<ComboHitAnim>(ComboArea);
        m_ComboAnim?.Object.Active = false;
        SetUpUnits();
        SetUpSkill();
        SetUpIds();
        m_LogText.Content = "讀取Vyr檔(地圖)";
    }

    protected override void OnUpdate()
    {
        // Swaps 1 and 0, so the same key hides the panel and brings it back.
        if (Keyboard.WasPressed(Key.BackQuote))
            CanvasGroup.Alpha = 1 - CanvasGroup.Alpha;
        PlayNote.Content = m_UseSKill.IsInteractable || _playing is { IsRunning: true } ? "" : WhyNotPlay();
        ShowLabelsByKeys();
    }

    private IEnumerator LoadMap(string mapId)
    {
        // Must come before LoadBoard: Remove takes the units out of the lists of the board that
        // m_battleBase holds at that moment.
        reset();
        (_selection, m_NowCellType) = (new CellSelection(), CellInfoType.None);
        ForgetSkillCell();
        yield return LoadBoard(mapId);
        var board = m_battleBase!;
        board.OnClickbattleCell += NormalClick;
        board.m_ComboHitObj = m_ComboAnim;
        BattleInfoLoader.SaveSelection();
        yield return SetBattleInfoData(board, mapId);
    }

    private IEnumerator SetBattleInfoData(BattleBase board, string mapId)
    {
        if (!ReadMap(board, mapId))
        {
            // Leaves the board with an empty map and stops before BuildBoard, so the camera isn't
            // moved either.
            board.m_BattleMap.InitEmptyMap(new GridPos(1, 1));
            m_LogText.Content = "無對應資料 (no such map)";
            yield break;
        }

        yield return BuildBoard(board);
        board.CameraToFocusCell(MiddleOf(board));
        ShowCameraTurn(m_TurnCameraButtonBG);
    }

    private void TurnCamera(bool left)
    {
        m_battleBase?.CamereRotation(left, bEditor: true);
        ShowCameraTurn(m_TurnCameraButtonBG);
    }

    private void ResetCamera()
    {
        if (m_battleBase is not { } board)
            return;
        board.m_BCamera.Object.LocalPosition = board.m_DefauleCameraV3;
        board.CameraToFocusCell(MiddleOf(board));
        ShowCameraTurn(m_TurnCameraButtonBG);
    }

    private void ChangeCellInfo()
    {
        if (m_battleBase is not { } board)
            return;
        // Counts up from None through the labels to Height and then starts again at None. This
        // relies on the enum's values following each other without gaps.
        m_NowCellType = m_NowCellType == CellInfoType.Height ? CellInfoType.None : m_NowCellType + 1;
        // The last step is no label: it shows the cells as players see them.
        if (m_NowCellType is CellInfoType.Height or CellInfoType.None)
            board.ChangeAllCellSettingForEditor(m_NowCellType == CellInfoType.None);
        // Height shows no label here; its step has just switched the look of the cells, and the
        // step back to None switches it back.
        board.SetCellsInfo(m_NowCellType == CellInfoType.Height ? CellInfoType.None : m_NowCellType);
    }
}
