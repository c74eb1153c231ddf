/*
 * Starts the tutorial window at one step over the main screen. Derived samples mostly override
 * just Step, from which the group follows. The market step belongs to the Dispersion kind, so it
 * stands outside that family and passes its own group and step.
 */
using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Hub;
using Vyr.Social;
using Vyr.Tutorial;
using Vyr.Ui;

namespace Vyr.Tools.Preview;

/// <summary>A step of the main tutorial; those that derive from it show others.</summary>
internal class TutorialTalkStepSample : VyrMainSample
{
    protected virtual uint Step => 1007;

    /// <summary>
    /// Follows the overridden Step: 602 and 603 give Map_Event_Point, while 1001 and 1006 to 1008
    /// give Mail. A new step from another group needs a case here.
    /// </summary>
    private TutorialGroup Group => Step < 700 ? TutorialGroup.Map_Event_Point : TutorialGroup.Mail;

    protected override void Go(MainScreen screen) => screen.StartRoutine(
        TutorialWnd.CreateSingleton(screen.StatusAreaWnd, TutorialKind.Main, (uint)Group, Step, null));
}

internal sealed class TutorialPictureStepSample : TutorialTalkStepSample
{
    protected override uint Step => 602;
}

internal sealed class TutorialStaminaStepSample : TutorialTalkStepSample
{
    protected override uint Step => 603;
}

internal sealed class TutorialMailStepSample : TutorialTalkStepSample
{
    protected override uint Step => 1001;
}

internal sealed class TutorialTakeStepSample : TutorialTalkStepSample
{
    protected override uint Step => 1006;

    protected override void Go(MainScreen screen)
    {
        // The mail window's routine starts before the tutorial's, so that the step has the window
        // to work on.
        screen.StartRoutine(MailWnd.Create(screen.StatusAreaWnd));
        base.Go(screen);
    }
}

internal sealed class TutorialCloseStepSample : TutorialTalkStepSample
{
    protected override uint Step => 1008;
}

internal sealed class TutorialMarketStepSample : VyrMainSample
{
    protected override void Go(MainScreen screen) => screen.StartRoutine(
        TutorialWnd.CreateSingleton(screen.StatusAreaWnd, TutorialKind.Dispersion, (uint)DispersionTutorialGroup.Shop, 10208, null));
}
