using System.Numerics;
using GameCore;
using GameCore.BattleGameCore;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The buttons that command no unit: automatic play, speed and the view.
public sealed partial class BattleWnd
{
    private int m_NowCameraZoom;

    public void onClickAutoBtn()
    {
        if (m_AutoBtnLock.Active)
        {
            TellWhenAutoOpens();
            return;
        }
        playerSetting.DetailSetting!.AutoBattle = !m_IsAutoMode;
        playerSetting.SavePref();
        // The AI finishes what it has begun, and hands back then.
        var isAiAtWork = !IsControllableTurn || m_battleBase.IsPlayedByAi;
        setAutoBtn();
        if (!m_IsAutoMode && !isAiAtWork)
            m_battleBase.CloseBaseAutoMode();
    }

    /// <summary>The last lesson in a battle opens it.</summary>
    private void TellWhenAutoOpens()
    {
        Settings.TryGetSysVal(SysValSetting.ID.TutorialStage5, out uint lastLesson);
        if (Settings.Stages.Find(lastLesson) is { } stage)
            SimpleTipObj.Create(Settings.Strings.Format(SharedStrings.WinFirst, stage.Name));
    }

    /// <summary>Lets the battle follow the player's choice.</summary>
    public void setAutoBtn()
    {
        m_AutoButtonSelect.Object.Active = m_IsAutoMode = WantsAuto;
        m_battleBase.SetAutoMode(m_IsAutoMode);
        if (IsDeploying)
            UpdateEditPartyInfoTittle(Party);
        if (m_IsAutoMode)
            ClickAutoEvent();
    }

    /// <summary>Drops what the player was in the middle of. What can't be dropped hands over at its own end.</summary>
    public void ClickAutoEvent()
    {
        if (!IsControllableTurn || IsBusy || IsDeploying || IsCarryingOut || m_bIsStageInfoing || m_battleBase.IsPlayedByAi)
            return;
        DropPlan();
        HandOverToAi();
    }

    public void onClickSpeedUpBtn()
    {
        // Nobody means a button that has not faded in yet.
        if (BattleCanvasTwnA.value < 1 || TimeScale is not (NORMAL_SPEED or FAST_SPEED))
            return;
        playerSetting.DetailSetting!.BattleSpeed = TimeScale == NORMAL_SPEED;
        playerSetting.SavePref();
        setSpeedUpBtn();
    }

    /// <inheritdoc cref="setAutoBtn"/>
    public void setSpeedUpBtn()
    {
        TimeScale = ChosenSpeed;
        m_SpeedButtonSelect.Object.Active = TimeScale == FAST_SPEED;
    }

    public void OpenTurnCameraBtn(bool Open) =>
        m_CameraButtonObj.Active = Open && !IsArena && (m_BattleType != BattleType.Normal || m_battleBase is null or { IsPlayersTurn: true });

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
        if (IsDeploying || !(IsDeafToTaps || m_battleBase.HoldsView))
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
