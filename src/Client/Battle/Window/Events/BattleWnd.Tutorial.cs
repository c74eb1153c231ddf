using System.Collections;
using System.Numerics;
using Assets.Modules.Battle;
using GameCore.BattleGameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;
using static BattleSpace.BattleBase;

namespace BattleSpace;

// The battle's side of the tutorials: the overlay shows a step, and the window does what it stands for.
public sealed partial class BattleWnd : ITutorialHost
{
    // The units and cells that the first lessons are written for.
    private const uint Hero1 = 10001;
    private const uint Hero2 = 10002;
    private const uint Support1 = 12010105;
    private const uint Support2 = 12010103;
    private static readonly GridPos Cell1_1 = new(5, 4), Cell1_2 = new(5, 4), Cell1_3 = new(4, 4);
    private static readonly GridPos Cell2_1 = new(9, 4), Cell2_2 = new(7, 4), Cell2_3 = new(8, 5), Cell2_4 = new(7, 2);

    private const string DarkPowerEffect = "Particle/14Story/000/StoryParticle_01";
    private const int LessonAoyi = 100;
    private const uint StepAfterParty = 526;

    [Wired] private CanvasGroup BarsArea = null!;
    [Wired] private CanvasGroup CommandsArea = null!;
    [Wired("AutoSpeedTweenPos")] private CanvasGroup AutoSpeedArea = null!;
    [Wired("EditPartyArea")] private CanvasGroup DeploymentArea = null!;

    public TutorialHost TutorialHost => TutorialHost.Battle;

    /// <summary>The group and step of the main tutorial that is shown, and the round.</summary>
    private (uint Group, uint Step, int Round)? Lesson =>
        TutorialWnd.Instance is { Kind: TutorialKind.Main } overlay ? (overlay.TutorialGroupId, overlay.TutorialId, m_battleBase.m_nRound) : null;

    /// <summary>The first lesson leaves no choice, so there is no way back from its commands.</summary>
    private bool IsLedByHand => Lesson is (1, _, _);

    /// <summary>The lesson goes on to the next walker, also if this one could walk further.</summary>
    private bool IsTeachingMoves => Lesson is (2, 212 or 214 or 222, _);

    public void SetTutorialDefault(TutorialKind kind, uint groupId)
    {
        if (TutorialHosts.OfGroup(kind, groupId) != TutorialHost.Battle)
            return;
        m_AutoBtnLock.Active = true;
        WhenAtRest(() =>
        {
            if (groupId == 1)
                m_LeftInfoAoyiSkillLock.Active = true;
            if (groupId == 2)
                SortHeros.Reverse();
            SetTutorialDefaultHero(groupId);
            if (groupId is 2 or 3)
                WhenAtRest(LaunchForLesson);
            else
                NextGuide();
        });
    }

    public void SetTutorialEvent(TutorialSetting tutorial) => WhenAtRest(() =>
    {
        if (DoStep(tutorial))
            NextGuide();
    });

    public Vector2? FindPlace(TutorialSetting step) =>
        CellOf(step) is { } pos && m_battleBase.GetBattleCell(pos) is { } cell ? m_battleBase.m_BCamera.ToScreen(cell.Object.Position).AsVector2() : null;

    /// <summary>The first lesson ends before its enemy has fallen.</summary>
    public void EndTutorial(uint group)
    {
        if (group == (uint)TutorialGroup.Battle1)
            BattleWinEvent();
    }

    /// <summary>Selects whom the lesson is about, or else who can still act and is nearest to the fight.</summary>
    public void ClickFirstOne()
    {
        var battle = m_battleBase;
        if (!IsControllableTurn)
            return;
        var unit = GetTutorialFirstOneUnit() ?? battle.GetForemostUnit(m_BattleType, battle.m_NowTurn) ?? battle.m_NowFocusUnit;
        if (unit != null)
        {
            var keepsView = IsOpeningView(unit);
            ClickPlayerUnit(unit);
            // The blows before have drawn the camera near.
            if (!keepsView)
                battle.CameraToFight(unit, battle.m_OldCameraSize);
        }
        CheckNextTutorial();
    }

    /// <summary>The cell that a step taps.</summary>
    private static GridPos? CellOf(TutorialSetting step) => step.Id switch
    {
        117 => Cell1_1,
        123 => Cell1_2,
        128 => Cell1_3,
        211 => Cell2_2,
        213 => Cell2_3,
        221 => Cell2_4,
        _ => null,
    };

    /// <summary>Who comes back after a retreat brings the party of the first try, and is not made to choose another.</summary>
    private uint FirstStepOfLesson => NowTutorialStep == (byte)TutorialGroup.Battle4 && Party.Count > 0 ? StepAfterParty : 0;

    /// <summary>Buttons that a lesson keeps from the player look switched off.</summary>
    private void ShowWhatLessonsCover()
    {
        var lesson = TutorialWnd.Instance;
        BarsArea.IsInteractable = AutoSpeedArea.IsInteractable = lesson is not { CoversUnseen: true };
        // What such a lesson frames is found among these.
        DeploymentArea.IsInteractable = CommandsArea.IsInteractable = lesson is not { CoversUnseen: true, HasFrame: false };
    }

    private static void NextGuide() => TutorialWnd.Instance?.NextGuide();

    /// <summary>While something moves the window ignores commands, and the guide would wait for ever for what they lead to.</summary>
    private void WhenAtRest(Action command)
    {
        // The end of a turn stops the window's own routines.
        (TutorialWnd.Instance ?? (Component)this).StartRoutine(Run());

        IEnumerator Run()
        {
            while (!IsReady || m_bIsAniming || IsBusy || IsCarryingOut)
                yield return null;
            command();
        }
    }

    private void SetTutorialDefaultHero(uint groupId)
    {
        if (groupId == 3)
            onClickAutoSetPartyBtn();
        if (groupId is not (1 or 2) || EditHeros.Find(hero => hero.uHeroID == (groupId == 1 ? Hero1 : Hero2)) is not { } pupil
            || m_battleBase.m_PlayerCells.FirstOrDefault() is not { } cell)
        {
            return;
        }
        m_battleBase.SetPlayerUnit(cell, pupil, 0, null, playVoice: false);
        DropIn(m_battleBase.m_NowEditUnit);
        ShowNewParty();
        m_battleBase.ShowEditPartyCell(false, null, false, true);
    }

    /// <summary>The question about a small party would open below the overlay, where nobody can answer it.</summary>
    private void LaunchForLesson()
    {
        if (Party.Count > 0)
            ReadyToBattleStart();
        else
            onClickLaunchBtn();
    }

    private void FillAoyiForLesson()
    {
        m_LeftInfoAoyiSkillLock.Active = false;
        if (m_battleBase.m_NowFocusUnit is not { m_BHero: { } hero } unit)
            return;
        unit.UpdateAoyiPower(LessonAoyi);
        m_Skills[0].SetData(Settings, hero, m_Skills[0].m_BSkill, hero.m_RAP, hero.m_AoyiPower, null, null);
    }

    /// <summary>True if the guide goes on at once. The other steps lead to a state that <see cref="CheckNextTutorial"/> waits for.</summary>
    private bool DoStep(TutorialSetting step)
    {
        switch (step.Kind, step.GroupId, step.Id)
        {
            case (TutorialKind.Dispersion, 8, 10821):
                OnClickEditActionConfirmBtn();
                return true;
            case (TutorialKind.Dispersion, 8, 10819):
                OnClickHideActionBtn();
                return true;
            case (TutorialKind.Dispersion, 3, 10308) or (TutorialKind.Main, 3, 312):
                onClickShowStageInfo();
                return true;
            case (TutorialKind.Dispersion, 3, 10313) or (TutorialKind.Main, 3, 317):
                OnClickStageInfoBack();
                return true;
            case (TutorialKind.Main, 1, 108):
                LaunchForLesson();
                return false;
            case (TutorialKind.Main, 1, 113) or (TutorialKind.Main, 2, 205):
                onClickBottomDetailBtn();
                return true;
            case (TutorialKind.Main, 1, 115) or (TutorialKind.Main, 2, 207):
                WindowHost.Find<UnitInfoWnd>()?.ShowWndAni(false);
                return true;
            case (TutorialKind.Main, 1, 117 or 123 or 128):
                TapForLesson(step);
                return true;
            case (TutorialKind.Main, 1, 118 or 124 or 129):
                onClickAlertOK();
                return false;
            case (TutorialKind.Main, 1, 120 or 125):
                onClickSkillBtn(m_Skills[step.Id == 120 ? 1 : 2]);
                return true;
            case (TutorialKind.Main, 1, 136):
                FillAoyiForLesson();
                return true;
            case (TutorialKind.Main, 1, 137):
                CloseAllWnd();
                StartRoutine(DarkPowerGushAni(m_battleBase.m_NowFocusUnit));
                return false;
            case (TutorialKind.Main, 2, 202):
                m_battleBase.CameraToFocusCell(Cell2_1);
                return true;
            case (TutorialKind.Main, 2, 210):
                m_battleBase.ResetCellsStatus(true, true);
                if (m_battleBase.TutorialGetPlayerBattleUnit(Support1) is { } support)
                    ClickPlayerUnit(support);
                return true;
            case (TutorialKind.Main, 2, 211 or 213 or 221):
                return !TapForLesson(step);
            case (TutorialKind.Main, 2, 212 or 214 or 222):
                onClickCmdEndMoveBtn();
                return false;
            case (TutorialKind.Main, 2, 226):
                TurnEnd();
                return false;
            case (TutorialKind.Main, 3, 329):
                if (m_battleBase.TutorialUseTacticsSkill())
                    CloseAllWndAni();
                return false;
            case (TutorialKind.Main, 5, 501):
                if (EditHeroObjs.ElementAtOrDefault(1) is { } slot)
                    ClickOnEditPartyObj(slot);
                return true;
            case (TutorialKind.Main, 5, 521 or 524):
                StartRoutine(SwitchListAni());
                return true;
            case (TutorialKind.Main, 5, 525):
                onClickAutoSetPartyBtn();
                return true;
            default:
                return false;
        }
    }

    /// <summary>Moves the guide on if the battle has come to what its step waits for.</summary>
    private void CheckNextTutorial()
    {
        if (Lesson is (3, 320, _))
        {
            // The enemy's last blow may end when the next turn has begun, but nobody is chosen in it yet.
            if (m_battleBase.ctrlState == CtrlState.ChangeTurning)
                return;
            m_battleBase.m_TeamTactics = m_battleBase.m_TacticsLimit;
            UpdateTactics();
            if (m_battleBase.m_NowFocusUnit is { } pupil)
                ShowTacticsOf(pupil);
        }
        if (Lesson is (1, 108 or 124, _) or (1, 118, 2) or (1, 129, 3)
            or (2, 0 or 211 or 212 or 213 or 214 or 221 or 222 or 227, _) or (2, 226, 2)
            or (3, 0 or 320, _) or (3, 319, 2)
            or (7, 701, _))
        {
            NextGuide();
        }
    }

    private BattleUnit? GetTutorialFirstOneUnit() => Lesson switch
    {
        (3, 320, 2) or (2, 0 or 212, _) => m_battleBase.TutorialGetPlayerBattleUnit(Hero2),
        (2, 214, _) => m_battleBase.TutorialGetPlayerBattleUnit(Support2),
        (2, 227, 2) => m_battleBase.TutorialGetPlayerBattleUnit(Support1),
        _ => null,
    };

    /// <summary>False if the board has no such cell.</summary>
    private bool TapForLesson(TutorialSetting step)
    {
        if (CellOf(step) is not { } pos || m_battleBase.GetBattleCell(pos) is not { } cell)
            return false;
        ClickFloor(cell);
        return true;
    }

    private IEnumerator DarkPowerGushAni(BattleUnit? unit)
    {
        if (unit == null)
        {
            NextGuide();
            yield break;
        }
        var load = Asset.LoadAsync<Template>(DarkPowerEffect);
        yield return load;
        if (load.Result is { } effect)
        {
            var gush = PutAbove(effect, unit.Object);
            yield return Wait.Seconds(1);
            gush.Destroy();
        }
        PlayAoyiSkill(unit, m_battleBase);
    }
}
