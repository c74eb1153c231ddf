/*
 * Carries out what a step of the story or a tutorial asks of the map. TellStory reports whether it
 * had something to tell, which lets a tap on an area go on if not. A dialog takes the lock, and
 * ExitDialog gives it back after CheckDispersionTutorial has had its turn. The tutorial methods
 * match the guide's kind, group and step against fixed numbers and move it on with NextGuide.
 */
using System.Collections;
using GameCore;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Story;
using Vyr.Tutorial;

namespace MapSpace;

// What the story tells on the map, and what tutorials ask of it.
public sealed partial class MapWnd
{
    private const float DrawCardPause = 0.3f;

    /// <summary>For layouts that let the player enter a town's story by hand.</summary>
    [Wired] private Button MainFlagBtn = null!;

    /// <summary>Tells what goes with a step of the story; false if that is nothing.</summary>
    public bool TellStory(MainFlagSetting flag)
    {
        switch (flag)
        {
            case { OtherEvent: OtherEventType.ShowText }:
                AlertMessage.Create(flag.EventValue);
                return true;
            // A dialog with an EventValue of 0 falls to the default and counts as nothing told, so
            // no lock is taken.
            case { OtherEvent: OtherEventType.ShowDialog, EventValue: not 0 }:
                SetLock(true);
                Service<LoadingCanvas>().ShowLoading();
                StartRoutine(DialogWnd.Create(flag.EventValue, () => Bar?.Hide(), ExitDialog));
                return true;
            default:
                return false;
        }
    }

    public void SetTutorialEvent(TutorialSetting? step)
    {
        // Without a guide even the stage is not opened.
        if (TutorialWnd.Instance is not { } guide)
            return;
        switch (step)
        {
            case { Kind: TutorialKind.Dispersion, GroupId: 7, Id: 10710 }:
                // With an empty list this passes null, which ClickStageObj ignores; the guide
                // still moves on.
                ClickStageObj(m_StageSettings.FirstOrDefault());
                break;
            case { Kind: TutorialKind.Main, GroupId: 4, Id: 420 }:
                LaunchForGuide(SysValSetting.ID.TutorialStage4);
                break;
            case { Kind: TutorialKind.Main, GroupId: 6, Id: 617 }:
                LaunchForGuide(SysValSetting.ID.TutorialStage5);
                break;
            default:
                // Returns instead of breaking, so a step that is not listed here does not advance
                // the guide.
                return;
        }

        guide.NextGuide();
    }

    public IEnumerator MoveToPointOfDrawCard()
    {
        yield return Wait.Until(() => IsInitFinish);
        yield return Wait.Seconds(DrawCardPause);
        // Started but not waited for: this routine ends while the map's movement may still be
        // running.
        StartRoutine(MapScreen.MoveToPointOfDrawCard());
    }

    private static void LaunchForGuide(SysValSetting.ID id)
    {
        if (Settings.TryGetSysVal(id, out uint stageId) && Settings.Stages.Find(stageId) is { } stage)
            LaunchWnd.Open(stage)?.StayForGuide();
    }

    /// <summary>Two side tutorials wait for the page.</summary>
    private static void CheckNextTutorial()
    {
        // Runs after every completed page movement, in or out. The kind must be Dispersion for
        // both pairs: group 7 at step 0, or group 4 at step 10401.
        if (TutorialWnd.Instance is { Kind: TutorialKind.Dispersion } guide
            && guide is { TutorialGroupId: 7, TutorialId: 0 } or { TutorialGroupId: 4, TutorialId: 10401 })
            guide.NextGuide();
    }

    private void ClickMainFlagBtn()
    {
        if (m_NowClickStageArea is { } area && Service<PlayerSetting>().CheckMainFlagClear(TriggerActionType.EnterTown, area.Id, out var flag))
            TellStory(flag!);
    }

    private void ExitDialog()
    {
        // The dialog may end after this window is gone, and then there is nothing left to unlock.
        if (this.Alive())
        {
            StartRoutine(CheckDispersionTutorial(() =>
            {
                Bar?.Show();
                SetLock(false);
            }));
        }
    }

    /// <summary>Begins the side tutorials that the story has opened; each starts the next.</summary>
    private IEnumerator CheckDispersionTutorial(Action? endAction = null)
    {
        // A missing hub or a group of 0 means that no tutorial waits. The follow-up routine gets
        // no endAction, so the action given here runs once, and not again for each tutorial in the
        // chain.
        if (TutorialWnd.Instance == null && Hub?.GetDispersionTutorialGroupId() is { } group and not 0)
            yield return TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, group, 0, () => StartRoutine(CheckDispersionTutorial()));
        endAction?.Invoke();
    }
}
