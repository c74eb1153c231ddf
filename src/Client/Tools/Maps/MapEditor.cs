/*
 * Wires up the editor's scene, switches between its map page and its stage page, and reads the
 * keys for the selected cells. SetUp prepares each area before it calls SwitchMode, which
 * refreshes the marks and warnings that draw on them. After that the work is done in the handlers
 * of buttons and fields.
 */
using Vyr.Engine;
using Vyr.Ui;
using CellInfoType = BattleSpace.BattleBase.CellInfoType;

namespace Vyr.Tools;

/// <summary>The map editor: the cells of a battle map on one page, and what a stage puts on them on the other.</summary>
public sealed partial class MapEditor : ToolScene
{
    [Wired] private SceneObject m_MapEditorArea = null!, m_StageEditorArea = null!, m_TurnCameraButtonBG = null!;
    [Wired] private Toggle m_MapEditorSwitchBtn = null!, m_StageEditorSwitchBtn = null!;
    [Wired] private Button m_LeftCamera = null!, m_RightCamera = null!, m_ShowCellInfoPos = null!, m_ShowCellInfoWayType = null!;
    [Wired] private Text m_LogPrint = null!;

    private bool m_IsStageMode;
    private CellInfoType m_NowCellInfo;

    protected override IEnumerable<string> Unsaved => [.. UnsavedMap, .. UnsavedStage];

    protected override void SetUp()
    {
        // The map toggle passes the opposite of its state, so turning one toggle on and the other
        // off ask for the same mode.
        m_MapEditorSwitchBtn.Changed = isOn => SwitchMode(isStageMode: !isOn);
        m_StageEditorSwitchBtn.Changed = SwitchMode;
        (m_LeftCamera.Clicked, m_RightCamera.Clicked) = (() => ChacgeCameraRotation(true), () => ChacgeCameraRotation(false));
        m_ShowCellInfoPos.Clicked = () => onClickSetCellInfo(CellInfoType.Pos);
        m_ShowCellInfoWayType.Clicked = () => onClickSetCellInfo(CellInfoType.FourWay);
        SetUpMapFile();
        SetUpPassage();
        SetUpShape();
        SetResultConditionArea();
        SetUpStageFile();
        SetUpBirths();
        SetUpEvents();
        m_LogPrint.Content = "";
        SwitchMode(isStageMode: false);
    }

    protected override void OnUpdate()
    {
        // Keys typed into a field or under a popup must not move or change cells. ReadCellKeys
        // takes the last selected cell unchecked, so the selection may not be empty.
        if (InputField.Current == null && WindowHost.Find<Popup>() == null && m_FocusCells.Count > 0)
            ReadCellKeys();
        ShowLabelsByKeys();
    }

    private void SwitchMode(bool isStageMode)
    {
        (m_IsStageMode, m_StageEditorArea.Active, m_MapEditorArea.Active) = (isStageMode, isStageMode, !isStageMode);
        UpdateCellState();
    }

    /// <summary>
    /// Asking for the kind already shown hides it: Pos twice ends at None. Without a board the
    /// argument isn't evaluated, so m_NowCellInfo keeps its value.
    /// </summary>
    private void onClickSetCellInfo(CellInfoType type) => m_battleBase?.SetCellsInfo(m_NowCellInfo = m_NowCellInfo == type ? CellInfoType.None : type);

    private void ChacgeCameraRotation(bool bLeft)
    {
        m_battleBase?.CamereRotation(bLeft, bEditor: true);
        ShowCameraTurn(m_TurnCameraButtonBG);
        // A turn takes the markers of events away.
        UpdateCellState();
    }
}
