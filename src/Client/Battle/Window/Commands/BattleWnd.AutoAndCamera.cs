using System.Numerics;
using GameCore.BattleGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The buttons that command no unit: automatic play, speed and the view.
public sealed partial class BattleWnd
{
    private int m_NowCameraZoom;

    public void onClickAutoBtn()
    {
        var battle = m_battleBase;
        // The AI finishes what it has begun: until then it needs no second start, and the player must not come between.
        var isAiAtWork = !IsControllableTurn || battle.IsPlayedByAi;
        m_AutoButtonSelect.Object.Active = m_IsAutoMode = !m_IsAutoMode;
        battle.SetAutoMode(m_IsAutoMode);
        if (IsDeploying)
        {
            battle.m_IsAutoMode = m_IsAutoMode;
            return;
        }
        // What is under way frees the screen at its own end.
        var isUnderWay = isAiAtWork || IsCarryingOut || battle.ctrlState is CtrlState.Skilling or CtrlState.FloorObjTriggering or CtrlState.BattleEnd;
        LockClickInput(m_IsAutoMode || isUnderWay);
        if (isUnderWay)
            return;
        if (m_IsAutoMode)
            ClickAutoEvent();
        else
            battle.CloseBaseAutoMode();
    }

    public void setAutoBtn()
    {
        m_AutoButtonSelect.Object.Active = m_IsAutoMode;
        m_battleBase.SetAutoMode(m_IsAutoMode);
        if (m_IsAutoMode)
            ClickAutoEvent();
    }

    /// <summary>Drops what the player was in the middle of. What can't be dropped hands over at its own end.</summary>
    public void ClickAutoEvent()
    {
        var isPlayers = IsConfirming || m_battleBase.ctrlState is CtrlState.None or CtrlState.ViewMove or CtrlState.ViewSkill;
        if (!IsControllableTurn || IsCarryingOut || !isPlayers)
            return;
        DropPlan();
        HandOverToAi();
    }

    public void onClickSpeedUpBtn()
    {
        if (TimeScale is NORMAL_SPEED or FAST_SPEED)
            TimeScale = TimeScale == NORMAL_SPEED ? FAST_SPEED : NORMAL_SPEED;
        setSpeedUpBtn();
    }

    public void setSpeedUpBtn()
    {
        if (TimeScale is NORMAL_SPEED or FAST_SPEED)
            m_SpeedButtonSelect.Object.Active = TimeScale == FAST_SPEED;
    }

    public void OpenTurnCameraBtn(bool Open) =>
        m_CameraButtonObj.Active = Open && !IsArena && (m_BattleType != BattleType.Normal || m_battleBase is null or { m_NowTurn: TurnType.PLAYER });

    public void OnClickTurnCamera(bool bLeft) => m_battleBase.CamereRotation(bLeft);

    public void OnClickCameraZoom()
    {
        if (IsDeploying && FindAgain(m_battleBase.m_PlayerCells))
            return;
        m_NowCameraZoom = (m_NowCameraZoom + 1) % m_CameraZooms.Length;
        m_battleBase.SetCameraZoom(m_CameraZooms[m_NowCameraZoom]);
    }

    public void onClickCameraReset() => StartRoutine(m_battleBase.CameraReset());

    public void DragFloor(Vector2 delta)
    {
        if (IsDeploying || (!IsDeafToTaps && m_battleBase.ctrlState is not (CtrlState.MovingCheck or CtrlState.ATKCheck or CtrlState.SkillCheck)))
            m_battleBase.MoveWorldCamera(delta);
    }

    private void CloseWndForClickAuto()
    {
        CloseAllWndAni();
        OpenTurnCameraBtn(true);
    }

    private void HandOverToAi()
    {
        CloseWndForClickAuto();
        Buttons2TweenPosAnim(true);
        m_battleBase.SetCtrlState(CtrlState.None);
        ClearMarks();
        m_battleBase.AIEnd();
    }
}
