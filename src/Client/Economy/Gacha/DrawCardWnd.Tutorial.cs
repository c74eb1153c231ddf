using GameCore.TalkRelatedGameCore;
using Vyr.Engine;
using Vyr.Tutorial;

namespace DrawCardSpace;

// The tutorial of the first draw.
public sealed partial class DrawCardWnd : ITutorialHost
{
    private const uint OpenStep = 407;
    private const uint AskStep = 412;
    private const uint ConfirmStep = 413;

    /// <summary>The tutorial has sent its draw.</summary>
    private bool DrawLock;

    TutorialHost ITutorialHost.TutorialHost => TutorialHost.DrawCard;

    public void SetTutorialEvent(TutorialSetting tutorial)
    {
        if (TutorialWnd.Instance is not { TutorialGroupId: (uint)TutorialGroup.Draw_Card } overlay)
            return;
        if (tutorial.Id == AskStep)
        {
            GetDraw(DrawType.MULTI_DRAW);
            overlay.NextGuide();
        }
        else if (tutorial.Id == ConfirmStep && !DrawLock)
        {
            DrawLock = true;
            DrawCheckAlert.OrNone()?.SendDraw();
        }
    }

    protected override void OnStart() => CheckTutorial();

    /// <summary>The window is there, or the heroes are: the tutorial goes on.</summary>
    private static void CheckTutorial()
    {
        if (TutorialWnd.Instance is { TutorialGroupId: (uint)TutorialGroup.Draw_Card, TutorialId: OpenStep or ConfirmStep } overlay)
            overlay.NextGuide();
    }

    /// <summary>The heroes may have been kept by a request whose answer was lost. If not, the guide has nothing to praise.</summary>
    private void GoOnAfterRefusal()
    {
        if (Character.TStep >= (byte)TutorialGroup.Draw_Card)
            TutorialWnd.Instance?.NextGuide();
        else
            TutorialWnd.Instance?.DrawCardEndThenSkipTutorial();
    }

    private void Leave()
    {
        Object.Destroy();
        if (TutorialWnd.Instance is not { } overlay)
            return;
        if (Character.IsSkipTutorial)
            overlay.DrawCardEndThenSkipTutorial();
        else
            overlay.NextGuide();
    }
}
