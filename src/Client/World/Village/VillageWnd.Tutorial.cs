/*
 * Runs the tutorial group of the first village inside the village window. Show reads NeedsTutorial
 * once, opens the tutorial before the street is built and leaves the enter flag alone. The
 * callback handed to the tutorial window starts EndTutorial, which clears that flag and plays the
 * entry talk. Single steps are handled by SetTutorialEvent and FindPlace.
 */
using System.Collections;
using System.Numerics;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;

namespace MapSpace;

// The first village shows how to talk to people.
public sealed partial class VillageWnd
{
    private const uint VillageId = 1;
    private const uint NPCHeroId = 102;
    private const uint TutorialGroup = (uint)DispersionTutorialGroup.Village;
    private const uint TapStep = 10108;
    private const uint TalkStep = 10109;
    private const uint DeclineStep = 10120;
    private const uint LastTalkStep = 10121;

    /// <summary>Puts the one to talk to under the tutorial's finger.</summary>
    private const float TutorialRoadX = -608.9f;

    private static readonly Vector2 MiddleOfNpc = new(0, 155);

    /// <summary>
    /// Besides the unset flag, the settings must hold a step of this group, or a tutorial would
    /// open with nothing to show.
    /// </summary>
    private bool NeedsTutorial => m_VillageSetting.Id == VillageId && !_character.HaveTFlag((int)TutorialGroup)
        && Settings.TutorialS.Any(IsVillageStep);

    public void SetTutorialEvent(TutorialSetting step)
    {
        if (!IsVillageStep(step) || TutorialWnd.Instance is not { } tutorial)
            return;
        if (step.Id == DeclineStep)
        {
            WindowHost.Find<VillageQuestWnd>()?.VillageTutorial();
            tutorial.NextGuide();
        }
        else if (step.Id == TapStep)
        {
            // Without this NPC there is nothing to tap, so the guide goes on by itself.
            if (m_AllNPCs.Find(npc => npc.HeroId == NPCHeroId) is { } npc)
                ClickOnNpc(npc);
            else
                tutorial.NextGuide();
        }
    }

    /// <summary>The middle of the one to talk to: a village grows with the height of the screen.</summary>
    public Vector2? FindPlace(TutorialSetting step) =>
        step.Id == TapStep && m_AllNPCs.Find(npc => npc.HeroId == NPCHeroId) is { } npc ? Pointer.ToScreen(npc.Object, MiddleOfNpc) : null;

    private static bool IsVillageStep(TutorialSetting step) => step is { Kind: TutorialKind.Dispersion, GroupId: TutorialGroup };

    private static void CheckNextTutorial()
    {
        // Show ends with this when no entry talk is due. DeclineStep is not in the list, so a
        // tutorial at that step stays there.
        if (TutorialWnd.Instance is { TutorialId: 0 or TapStep or TalkStep or LastTalkStep } tutorial)
            tutorial.NextGuide();
    }

    private IEnumerator OpenTutorial() =>
        TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, TutorialGroup, 0, () => this.OrNone()?.StartRoutine(EndTutorial()));

    /// <summary>The story has waited for the tutorial.</summary>
    private IEnumerator EndTutorial()
    {
        // 0 means that no talk is due, and then the loading cover isn't raised either.
        var talk = ClearEnterFlag();
        if (talk == 0)
            yield break;
        yield return Loading.Cover();
        yield return PlayEntryTalk(talk);
    }

    private void SetTutorialVillageInitialPosition() => SlideTo(TutorialRoadX);
}
