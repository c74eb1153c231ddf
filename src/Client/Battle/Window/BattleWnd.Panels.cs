using System.Collections;
using Vyr.Engine;

namespace BattleSpace;

// How the panels come and go. Their tweens play forward to show; while one moves, taps don't count.
public sealed partial class BattleWnd
{
    private const float FadeTime = 0.5f;
    private const float SlideTime = 0.33f;

    [Wired] private TweenAlpha BattleCanvasTwnA = null!;
    [Wired] private TweenPosition m_MenuBarTweenPos = null!;
    [Wired] private TweenAlpha m_HeightBarTweenAlpha = null!;
    [Wired] private TweenPosition m_AutoSpeedTweenPos = null!;

    /// <summary>Closes all that belongs to a command, between turns and battles.</summary>
    public void CloseAllWnd()
    {
        CloseCommandPanels();
        m_TacticsArea.Active = false;
    }

    /// <summary>Puts a panel out of sight, from where it can slide in.</summary>
    private static void Park(UITweener tween)
    {
        tween.ResetToBeginning(true);
        tween.IsForward = false;
    }

    /// <summary>A panel that is there already, or on its way, does not start again.</summary>
    private static void Slide(UITweener tween, bool bOpen)
    {
        if (tween.IsForward != bOpen)
            tween.Play(bOpen);
    }

    private void CreatePanels()
    {
        foreach (var tween in (UITweener[])[m_MenuBarTweenPos, m_HeightBarTweenAlpha, m_AutoSpeedTweenPos, m_BottomInfoTweenPosiition, m_EditPartyRightTwnP])
            Park(tween);
        m_BottomInfo.Active = m_LeftInfo.Active = m_PreviewInfoObj.Active = m_TacticsArea.Active = m_FakeTacticsArea.Active = false;
        m_BottomTipAlertBack.Object.Active = m_BottomTipAlertOK.Object.Active = false;
        m_TacticsBar.FillAmount = 0;
    }

    private void BattleCanvasTweenAlpha(float from, float to, float duration)
    {
        BattleCanvasTwnA.value = from;
        TweenAlpha.Begin(BattleCanvasTwnA.Object, duration, to);
    }

    /// <summary>The bar stays away while the battle plays itself.</summary>
    private void MenuBarPosAnim(bool bOpen)
    {
        if (bOpen && !IsDeploying && m_battleBase.m_IsAutoMode)
            return;
        Slide(m_MenuBarTweenPos, bOpen);
        Slide(m_HeightBarTweenAlpha, bOpen);
    }

    /// <param name="bBottom">The unit's panel at the bottom, or else its details on the left.</param>
    private void InfoAnim(bool bBottom, bool bOpen)
    {
        if (!bBottom)
        {
            m_LeftInfo.Active = bOpen;
            if (bOpen || m_LeftUnit == null || m_battleBase.GetBattleCell(m_LeftUnit.m_Pos) is not { } cell)
                return;
            cell.ShowFocusCell(false);
            m_battleBase.ResetAllCellFocus();
        }
        else if (bOpen || m_BottomInfoTweenPosiition.IsForward)
        {
            PlayAndWait(m_BottomInfoTweenPosiition, bOpen);
        }
    }

    private void SetCmdAnim(bool open) => m_CmdSkillBtnArea.Active = open;

    private void BottomTipSkillTweenAlpha(bool bOpen)
    {
        var fade = m_BottomTipSkillTwnA;
        if (bOpen)
        {
            if (fade is { IsForward: true, value: >= 1, Object.Active: true })
                return;
            fade.Object.Active = true;
            fade.ResetToPlay();
        }
        else if (fade is { value: > 0, Object.IsActiveInScene: true })
        {
            fade.Play(false);
        }
        else
        {
            fade.Enabled = false;
            Park(fade);
        }
    }

    /// <summary>The bar fades in, but goes at once. False if it was so already.</summary>
    private bool BottomTipAlertTweenAlpha(bool bOpen)
    {
        var fade = m_BottomTipAlertTwnA;
        if (fade.Object.Active == bOpen)
            return false;
        fade.Object.Active = bOpen;
        if (bOpen)
            fade.ResetToPlay();
        else
            Park(fade);
        return true;
    }

    private void EditPartyRightTweenPosAnim(bool bOpen) => PlayAndWait(m_EditPartyRightTwnP, bOpen);

    private void EditPartyInfoTweenAlpha(bool bOpen) => PlayAndWait(m_EditPartyInfoTwnA, bOpen);

    private void Buttons2TweenPosAnim(bool bOpen)
    {
        m_AutoSpeedTweenPos.Object.Active = bOpen;
        if (bOpen)
            Slide(m_AutoSpeedTweenPos, true);
    }

    /// <summary>What a player sees who has picked a unit and nothing else yet.</summary>
    private void ShowDefaultCmd()
    {
        AwaitSlide();
        SetCmdAnim(true);
        BottomTipSkillTweenAlpha(false);
        BottomTipAlertTweenAlpha(false);
        MenuBarPosAnim(true);
    }

    /// <summary>Clears the screen for a confirmed action.</summary>
    private void CloseAllWndAni()
    {
        AwaitSlide();
        CloseCommandPanels();
    }

    private void CloseCommandPanels()
    {
        MenuBarPosAnim(false);
        ShowPreviewInfo(false, false, -1, -1);
        BottomTipAlertTweenAlpha(false);
        BottomTipSkillTweenAlpha(false);
        InfoAnim(bBottom: false, bOpen: false);
        InfoAnim(bBottom: true, bOpen: false);
        SetCmdAnim(false);
        OpenTurnCameraBtn(false);
    }

    private void PlayAndWait(UITweener tween, bool bOpen)
    {
        tween.Play(bOpen);
        AwaitSlide();
    }

    private void AwaitSlide() => StartRoutine(Undisturbed(Wait.Seconds(SlideTime + 0.05f)));
}
