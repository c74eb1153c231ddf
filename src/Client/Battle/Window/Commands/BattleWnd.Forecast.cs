/*
 * Opens, fills and closes the panel that forecasts what a planned action will do. Ask first fills
 * it through SetPreviewInfo, then slides it in with ShowPreviewInfo, which also clears the command
 * bars away and shows the question. The routine in _forecastMoves finishes a slide, and both steps
 * stop it before they go on, so the end of an earlier closing can't hide a panel that has just
 * been filled.
 */
using System.Collections;
using Assets.Modules.Battle;
using GameCore;
using Vyr.Engine;

namespace BattleSpace;

// The forecast comes and goes with the question whether to act.
public sealed partial class BattleWnd
{
    [Wired] private SceneObject m_PreviewInfoObj = null!;
    [Wired("PreviewInfoObj")] private ForecastPanel _forecast = null!;

    private Routine? _forecastMoves;

    /// <summary>
    /// For a single defender: its cell is marked as the endangered one and doubles as the target
    /// cell. Off the board, nothing is shown or marked.
    /// </summary>
    public void SetPreviewInfo(BattleUnit atkUnit, DefenderInfo defUnitInfo, BSkill aBSkill)
    {
        if (m_battleBase.GetBattleCell(defUnitInfo.Control!.m_Pos) is not { } cell)
            return;
        cell.ClearCell();
        cell.IsDanger = true;
        cell.ShowFocusCell(true);
        SetPreviewInfo(atkUnit, [defUnitInfo], cell, aBSkill);
    }

    /// <param name="defUnitInfos">At least one. The target on <paramref name="targetCell"/> is shown large.</param>
    public void SetPreviewInfo(BattleUnit atkUnit, DefenderInfo[] defUnitInfos, BattleCell targetCell, BSkill aBSkill)
    {
        _forecastMoves?.Stop();
        m_PreviewInfoObj.Active = true;
        // The unit keeps its cell while only its figure has walked, so the forecast is built
        // inside AsIfWalked, along the way in m_UseFMD.
        _forecast.Show(m_battleBase.AsIfWalked(atkUnit, m_UseFMD, () => new Forecast(m_battleBase, atkUnit, aBSkill, defUnitInfos, targetCell.m_Pos)));
    }

    /// <inheritdoc cref="SetBottomTipAlert"/>
    public void ShowPreviewInfo(bool bOpen, bool bSkill, int uBeforeRap, int uAfterRap) =>
        ShowPreviewInfo(bOpen, bSkill ? SkillPlan.UseSkillString : AttackPlan.AttackString, uBeforeRap, uAfterRap);

    private void ShowPreviewInfo(bool bOpen, uint words, int uBeforeRap, int uAfterRap)
    {
        _forecastMoves?.Stop();
        BottomTipSkillTweenAlpha(false);
        if (bOpen)
        {
            SetBottomTipAlert(true, Settings.GetString(words), uBeforeRap, uAfterRap);
            BottomTipAlertTweenAlpha(true);
            SetCmdAnim(false);
            InfoAnim(bBottom: true, bOpen: false);
            Buttons2TweenPosAnim(false);
            MenuBarPosAnim(false);
            m_PreviewInfoObj.Active = true;
        }
        _forecast.Slide(bOpen);
        _forecastMoves = StartRoutine(Undisturbed(ShowPreviewInfoEnd(bOpen)));
    }

    public IEnumerator ShowPreviewInfoEnd(bool bOpen)
    {
        try
        {
            yield return Wait.Seconds(SlideTime);
        }
        finally
        {
            // The end of a turn cuts this off, too.
            if (!bOpen)
                m_PreviewInfoObj.Active = false;
        }
    }

    /// <summary>
    /// A closing panel stays active for SlideTime, so Active alone doesn't tell that it is open.
    /// The words and the two -1 go unused when closing.
    /// </summary>
    private void CloseForecastIfOpen()
    {
        if (m_PreviewInfoObj.Active && _forecast.IsOpen)
            ShowPreviewInfo(false, false, -1, -1);
    }
}
