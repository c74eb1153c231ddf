/*
 * Plays the Show state: the figure falls to its place while it fades in, holds a landing frame,
 * and goes over to Wait. SetAniState starts it through BeginShow.
 */
using System.Collections;
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Units;

public sealed partial class ImageHeroAni
{
    private const float DropHeight = 200;
    private const float DropTime = 0.25f;
    private const float LandingTime = 0.1f;

    private Routine? _show;

    private void BeginShow()
    {
        _show?.Stop();
        // While this can't run, State stays Show, and OnEnabled starts the drop later.
        if (IsRunning)
            _show = StartRoutine(DropIn());
    }

    private IEnumerator DropIn()
    {
        var place = Object.LocalPosition;
        try
        {
            ShowShadow(false);
            // The animator would draw over the frames set by hand; SetAniState(Wait) turns it on
            // again.
            Animator!.Enabled = false;
            ShowFrame("jf-2");
            // The height follows the scale: at 0.5 the fall starts 99.98 above the place.
            RunTweenPosition(place + new Vector3(0, (Object.LocalScale.Y * DropHeight) - 0.02f, 0), place, DropTime, 1);
            RunTweenAlpha(0, 1, DropTime, 1);
            yield return Wait.Seconds(DropTime);
            ShowFrame("jf-1");
            yield return Wait.Seconds(LandingTime);
        }
        finally
        {
            // Cut off in the air, it would take that height for its place the next time.
            if (this.Alive())
            {
                // A tween that has since been given another target is left running.
                if (TwnP.Enabled && TwnP.to == place)
                    Object.LocalPosition = place;
                TwnP.Enabled &= TwnP.to != place;
                ShowShadow(IsShowShadow);
            }
        }

        ShowFrame("wf-1");
        SetAniState(AniState.Wait);
    }

    private void ShowFrame(string name)
    {
        HeroPic?.Sprite = Array.Find(AllSprites, sprite => sprite.Name.Contains(name, StringComparison.Ordinal));
        HeroPic?.SetNativeSize();
    }
}
