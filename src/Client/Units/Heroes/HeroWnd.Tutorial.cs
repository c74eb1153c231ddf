/*
 * Lets tutorials drive the hero window: BeginTutorial runs when the window starts and advances or
 * opens a guide, and SetTutorialEvent carries out the step that a guide asks for.
 */
using System.Collections;
using Assets.Modules.Characters;
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Tutorial;

namespace HeroSpace;

// What tutorials ask of the window.
public sealed partial class HeroWnd : ITutorialHost
{
    /// <summary>The hero with whom players learn to grow heroes.</summary>
    private const uint GuideHero = 10002;

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.Hero;

    public void SetTutorialEvent(TutorialSetting step)
    {
        switch (step.Id)
        {
            case 813 or 10408:
                // Goes through the list's own click handler, as a player's click would. If the
                // guide hero isn't in the list, nothing is clicked.
                if (SelectHeroPage.Heros.FirstOrDefault(hero => hero.uHeroID == GuideHero) is { } hero)
                    SelectHeroPage.ClickOnHeroListObj(hero);
                break;
            case 823 or 824:
                TopStatusBar.Instance.OrNone()?.PlayReturnAction();
                break;
        }

        // Reached for every step, also those without a case above, so the guide doesn't wait on
        // this window.
        TutorialWnd.Instance?.NextGuide();
    }

    private static IEnumerator BeginTutorial()
    {
        var character = Service<Character>();
        // A guide waiting at either of these ids moves on. The fragment tutorial starts only if no
        // guide is open, the character needs none and its flag isn't set; any other open guide is
        // left alone.
        if (TutorialWnd.Instance is { TutorialId: 811 or 10407 } overlay)
            overlay.NextGuide();
        else if (TutorialWnd.Instance == null && !character.NeedTutorial && !character.HaveTFlag((int)DispersionTutorialGroup.HeroFrag))
            yield return TutorialWnd.CreateSingleton(WindowHost.Popups, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.HeroFrag, 0, null);
    }
}
