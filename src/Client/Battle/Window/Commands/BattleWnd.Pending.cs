using Vyr.Engine;

namespace BattleSpace;

// PENDING(commands): what the rest of the window uses of the commands and their panels. Move each into a file of yours and delete this one.
// The fields' types may change with the layout; then mend the lines that use them.
public sealed partial class BattleWnd
{
    [Wired] private SceneObject m_BottomInfo = null!;
    [Wired] private TweenPosition m_BottomInfoTweenPosiition = null!;
    [Wired] private SceneObject m_LeftInfo = null!;
    [Wired] private SceneObject m_PreviewInfoObj = null!;
    [Wired] private SceneObject m_CmdSkillBtnArea = null!;
    [Wired] private SceneObject m_CmdPicObj = null!;
    [Wired] private Button m_CmdStop = null!;
    [Wired] private SceneObject m_TacticsArea = null!;
    [Wired] private Image m_TacticsBar = null!;
    [Wired] private SceneObject m_TacticPoint = null!;
    [Wired] private SceneObject m_BottomTipSkillObj = null!;
    [Wired] private TweenAlpha m_BottomTipSkillTwnA = null!;
    [Wired] private SceneObject BottomBattleSkillInfoObj = null!;
    [Wired] private TweenAlpha m_BottomTipAlertTwnA = null!;
    [Wired] private Button m_BottomTipAlertBack = null!;
    [Wired] private Button m_BottomTipAlertOK = null!;
    [Wired] private TweenAlpha m_SkillTipTwnA = null!;

    public BattleUnit? m_BottomUnit { get; set; }

    public BattleUnit? m_LeftUnit { get; set; }

    /// <summary>At the start, with the stage known but no controller yet: the clicks of the panels' buttons. Hides the aoyi skill's lock.</summary>
    private void SetUpCommands() { }

    /// <summary>
    /// Hands over the combo counter and hears OnDragbattleCell, OnClickbattleCell, OnLongPressBattleCell, OnClickLowerBox, OnClickPlayerUnit,
    /// OnUpdateBattleWndInfo, OnSetBattleWndInfoUnit, OnUnitSkillPos, UpdateSkillBtns and OnUpdateEndMoveBtn.
    /// </summary>
    private void ConnectCommands(BattleBase battle) => battle.OnDragbattleCell += battle.MoveWorldCamera;

    public void OpenTurnCameraBtn(bool Open) => m_CameraButtonObj.Active = Open;

    public void OnClickTurnCamera(bool bLeft) { }

    public void OnClickCameraZoom() { }

    public void onClickAutoBtn() { }

    public void onClickSpeedUpBtn() { }

    public void setAutoBtn() => m_AutoButtonSelect.Object.Active = m_IsAutoMode;

    public void setSpeedUpBtn() => m_SpeedButtonSelect.Object.Active = TimeScale == FAST_SPEED;

    public void onClickAlertOK() { }

    public void ClickHasUnitEvent(UnitType side, BattleUnit aClickUnit, BattleCell aBattleCell) { }

    public void ShowWnd_ClickPlayerUnit() => ShowDefaultCmd();

    public void SetBottomInfo(BattleUnit unit) { }

    public void ShowPreviewInfo(bool bOpen, bool bSkill, int uBeforeRap, int uAfterRap) { }

    private void ShowMovingEndCheck(int before, int after) { }
}
