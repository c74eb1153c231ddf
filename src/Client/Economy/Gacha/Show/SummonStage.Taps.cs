using System.Collections;
using Vyr.Engine;

namespace DrawCardSpace;

// What the player does during the show. The window runs these, so that they outlive the stage.
public abstract partial class SummonStage
{
    /// <summary>A touch: answers the circle, cuts something short, or leads to the next hero.</summary>
    public IEnumerator CheckResult()
    {
        if (!MainAnimator.GetSwitch("onClick"))
        {
            MainAnimator.SetSwitch("onClick", true);
            ParentWnd.ParentSetTipTwnA(false);
            BeginMagic();
            yield break;
        }

        if (bAnim)
        {
            EndWait();
            yield break;
        }

        TalkVoice?.Stop();
        if (bInIntroduce)
        {
            EndIntroduction();
            if (isPlayNewAni)
                ShowNext(introduces: false);
            yield break;
        }

        if (Results.Count > 0)
            Results.RemoveAt(0);
        if (Results.Count > 0)
            ShowNext(introduces: true);
        else
            yield return End();
    }

    public IEnumerator SkipToResult()
    {
        TalkVoice?.Stop();
        return End();
    }

    /// <summary>The first touch.</summary>
    protected virtual void BeginMagic()
    {
    }

    private IEnumerator End()
    {
        ParentWnd.ParentSetDrawCardBG(true);
        yield return Wait.EndOfFrame;
        // Two touches may have come at once.
        if (!this.Alive())
            yield break;
        ParentWnd.ParentOpenResult(NowDrawCardResult);
        ParentWnd.ParentSetDrawCardAnimArea(false);
        Object.Destroy();
    }
}
