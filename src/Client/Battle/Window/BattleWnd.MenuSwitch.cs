/*
 * Swaps the board for the stage menu and back again. Opening closes the unit panels, drops what
 * was being planned, remembers the camera's size and hides the board. Going back restores the
 * board and camera, waits for the menu to slide away, and then hands control on according to the
 * state of the battle. m_bIsStageInfoing stays true from the opening until that slide is over, and
 * IsDeafToTaps reads it. SetUpMenu has to run first, since it connects the menu's own buttons, the
 * way back among them.
 */
using System.Collections;
using Vyr.Engine;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The menu takes the place of the board, which rests meanwhile.
public sealed partial class BattleWnd
{
    private const float MenuCameraSize = 12;

    [Wired] private BattleSettingWnd m_StageBigInfoArea = null!;
    [Wired] private SceneObject m_BattleBaseCanvasObj = null!;

    /// <summary>
    /// Overwritten at each opening of the menu and read on the way back.
    /// </summary>
    private float m_TempSize = 5;

    public bool m_bIsStageInfoing { get; private set; }

    public void onClickShowStageInfo()
    {
        var battle = m_battleBase;
        // This also holds while the menu is open, so a second tap can't store MenuCameraSize in
        // m_TempSize and lose the board's real size.
        if (IsDeafToTaps)
            return;
        m_bIsStageInfoing = true;
        m_EditPartyArea.Active = false;
        InfoAnim(bBottom: true, bOpen: false);
        InfoAnim(bBottom: false, bOpen: false);
        m_BottomTipSkillObj.Active = false;
        SetCmdAnim(false);
        Buttons2TweenPosAnim(false);
        m_StageBigInfoArea.Object.Active = true;
        MenuBarPosAnim(false);
        StartRoutine(StageInfoShowAnim(bOpen: true, bDontMoveBack: false));

        if (IsDeploying)
        {
            // During deployment the control state is left as it is; in the fight, the marked
            // cells, the plan and the state are all reset.
            DropChoice();
        }
        else
        {
            battle.ResetCellsStatus(false, false);
            DropPlan();
            battle.SetCtrlState(CtrlState.None);
        }
        battle.m_NowFocusUnit = null;
        (m_TempSize, battle.m_BCamera.Size) = (battle.m_BCamera.Size, MenuCameraSize);
        ShowBoard(false);
    }

    public void OnClickStageInfoBack()
    {
        // Going back needs an open menu and no running slide, so a double tap doesn't start the
        // way back twice.
        if (!m_bIsAniming && m_bIsStageInfoing)
            StartRoutine(OnClickStageInfoBackAnim(null));
    }

    /// <param name="endDo">Takes the place of going on with the fight.</param>
    public IEnumerator OnClickStageInfoBackAnim(Action? endDo)
    {
        ShowBoard(true);
        m_battleBase.ReCheckAllUnitFace();
        m_battleBase.m_BCamera.Size = m_TempSize;
        if (!IsDeploying)
            SetCmdAnim(true);
        MenuBarPosAnim(true);
        Buttons2TweenPosAnim(true);
        // The flag and the menu's object are switched off only after this wait, so the menu is
        // seen leaving and taps stay without effect meanwhile.
        yield return StageInfoShowAnim(bOpen: false, bDontMoveBack: false);

        m_bIsStageInfoing = false;
        m_StageBigInfoArea.Object.Active = false;
        // The order counts: endDo comes before all else, and deployment before automatic play, so
        // a fight isn't resumed while units are still being placed.
        if (endDo != null)
            endDo();
        else if (IsDeploying)
            m_EditPartyArea.Active = true;
        else if (m_IsAutoMode)
            ClickAutoEvent();
        else
            ClickFirstOne();
    }

    /// <summary>The menu makes room for the options.</summary>
    public void OnClickSettingBtn()
    {
        // The return button's tween is left out here, so it stays in place while the page slides
        // off for the options.
        if (!m_bIsAniming)
            StartRoutine(StageInfoShowAnim(bOpen: false, bDontMoveBack: true));
    }

    public void OnClickSettingBtnBack()
    {
        if (!m_bIsAniming)
            StartRoutine(StageInfoShowAnim(bOpen: true, bDontMoveBack: false));
    }

    private void SetUpMenu()
    {
        var menu = m_StageBigInfoArea;
        menu.SetStageInfo(m_BattleType, m_StageSetting, m_AllBattleEventExList);
        menu.OnClickRetreatBtn = OnClickRetreatBtn;
        menu.OnClickStageInfoBack = OnClickStageInfoBack;
        menu.OnClickSettingBtn = OnClickSettingBtn;
        menu.OnClickSettingBtnBack = OnClickSettingBtnBack;
    }

    /// <summary>
    /// No iterator itself: the tweens start at the call. The returned routine only keeps taps from
    /// counting for SlideTime, and does so only if the caller runs it.
    /// </summary>
    private IEnumerator StageInfoShowAnim(bool bOpen, bool bDontMoveBack)
    {
        m_StageBigInfoArea.ShowFirstPage();
        m_StageBigInfoArea.StageInfoAreaTwnP.Play(bOpen);
        if (!bDontMoveBack)
            m_StageBigInfoArea.m_ReturnBtnTwnP.Play(bOpen);
        return Undisturbed(Wait.Seconds(SlideTime));
    }

    private void ShowBoard(bool isShown)
    {
        m_BattleMap?.Active = isShown;
        m_battleBase.Object.Active = isShown;
        m_battleBase.m_BInfoCamera?.Object.Active = isShown;
        m_battleBase.m_BCamera.Clear = isShown ? CameraClear.Sky : CameraClear.Depth;
        // Always the opposite of the board: this object shows exactly while the board is hidden.
        m_BattleBaseCanvasObj.Active = !isShown;
        OpenTurnCameraBtn(isShown);
    }
}
