/*
 * Lets the attacker play the chosen timeline on the board and keeps the play button in step with
 * what is ready. CheckCanUseSkill asks for an attacker, a cell to aim at and a timeline that was
 * found; changed roles, clicks on the board and the end of a timeline lead to it. onClickUseSkill
 * switches the button off, starts the timeline as a routine of the board and then AwaitTimeLine as
 * one of the bench, which checks the button again when the timeline is over. While the button is
 * off and nothing plays, WhyNotPlay names the first thing that is missing.
 */
using System.Collections;
using Assets.Modules.Battle;
using BattleSpace;
using Vyr.Engine;

namespace Vyr.Tools;

/// <remarks>Playing the timeline.</remarks>
public sealed partial class EffectEditor
{
    /// <summary>The seconds after which a timeline that never started is given up.</summary>
    private const float Patience = 10;

    [Wired] private Button m_UseSKill = null!, m_TargetISPlayer = null!, m_TargetISEnemy = null!;
    [Wired] private InputField m_DmgText = null!;
    [Wired] private Toggle toggleButton = null!;
    [Wired] private Image SwitchImage = null!;
    [Wired] private Text LeftLabel = null!, RightLabel = null!, PlayNote = null!;

    /// <summary>Targets are taken from the attacker's own side.</summary>
    private bool m_NowTargetForceIsPlayer;

    private Routine? _playing;

    private void SetUpSkill()
    {
        m_DmgText.Text = "10000";
        m_UseSKill.Clicked = onClickUseSkill;
        m_TargetISPlayer.Clicked = m_TargetISEnemy.Clicked = onClickTargetChange;
        toggleButton.Changed = onToggleChanged;
    }

    private void onClickTargetChange()
    {
        m_NowTargetForceIsPlayer = !m_NowTargetForceIsPlayer;
        (m_TargetISPlayer.Object.Active, m_TargetISEnemy.Object.Active) = (m_NowTargetForceIsPlayer, !m_NowTargetForceIsPlayer);
        CheckCanUseSkill();
    }

    private void onToggleChanged(bool isSettingUp)
    {
        SwitchImage.FillDirection = isSettingUp ? FillDirection.Right : FillDirection.Left;
        (LeftLabel.Color, RightLabel.Color) = isSettingUp ? (Color.Black, Color.White) : (Color.White, Color.Black);
        // Outside of setting up, this names the next role to fill, attacker before target. With
        // both filled it shows the attacker and the first target.
        m_LogText.Content = isSettingUp ? SetUpUnitsText
            : m_UseSkillUnit == null ? "選擇攻擊者"
            : m_UseSkillTarget is not [var target, ..] ? "選擇目標"
            : $"{m_UseSkillUnit.m_BHero!.fakeID}→{target.m_BHero!.fakeID}";
        // If a role is still empty when setting up ends, the button keeps the state it had.
        if (isSettingUp || (m_UseSkillUnit != null && m_UseSkillTarget.Count > 0))
            m_UseSKill.IsInteractable = !isSettingUp && IsTimeLineFound;
    }

    private void CheckCanUseSkill()
    {
        var lacks = (m_UseSkillUnit == null ? NoAttackerText + "   " : "") + (m_UseSkillCell == null ? "無對應TimeLine   " : "");
        // The ids are remembered only if they exist, so the last timeline would play for one that is missing.
        m_UseSKill.IsInteractable = lacks.Length == 0 && IsTimeLineFound;
        if (lacks.Length > 0)
            m_LogText.Content = lacks;
    }

    /// <summary>
    /// The tests follow the order of work on the bench, so each answer can take the earlier steps
    /// as done. When all are passed, only the cell is left to ask for.
    /// </summary>
    private string WhyNotPlay() =>
        m_battleBase == null ? "Load a map first."
        : m_MakingUnit.Count == 0 ? "Click a cell, then put a figure there."
        : m_UseSkillUnit == null ? "Nobody attacks: click a figure, then \"Attacks: no\"."
        : !int.TryParse(m_DmgText.Text, out _) ? "The damage must be a whole number."
        : !IsTimeLineFound ? "There is no such timeline. New ones count after a restart."
        : "Click the cell to aim at.";

    private void onClickUseSkill()
    {
        // Switched off before the checks: after a damage that is no whole number it stays off, and
        // OnUpdate then shows the reason.
        m_UseSKill.IsInteractable = false;
        // A click on the board frees the button while a timeline still plays.
        if (_playing is { IsRunning: true } || !int.TryParse(m_DmgText.Text, out var damage) || m_battleBase is not { } board || m_UseSkillUnit is not { } attacker)
            return;
        (FolderIDString, TimeLineIDString) = (Preferences.GetText(FolderKey, "0010099"), Preferences.GetText(SkillKey, "1009905"));
        // Read from left to right: (same side as the attacker) == flag. For a Player attacker,
        // true keeps the Player units among the targets and false keeps the others.
        var targets = m_UseSkillTarget.FindAll(unit => unit.UnitType == attacker.UnitType == m_NowTargetForceIsPlayer);
        EngineLog.Info("SkillUseCtrl");
        // Since it was last played, the timeline may have been saved anew, or the row that it grows from.
        Asset.Refresh();
        board.m_NowFocusUnit = attacker;
        board.StartRoutine(board.UnitSkillPosOnlyTimeLine(
            attacker, targets, TimeLinePath(FolderIDString, TimeLineIDString), damage, board, m_UseSkillCell, null, false, null));
        _playing = StartRoutine(AwaitTimeLine(board));
    }

    private IEnumerator AwaitTimeLine(BattleBase board)
    {
        var limit = Clock.Time + Patience;
        // If nothing has started within the 10 seconds, the next wait finds no timeline and ends
        // at once, so the button isn't blocked for good.
        yield return Wait.Until(() => board.nowPlayingTL != null || !board.Alive() || Clock.Time >= limit);
        yield return Wait.Until(() => board.nowPlayingTL == null);
        CheckCanUseSkill();
    }
}
