/*
 * Slides a block of background by setting both ends on its wired tween, and only then restarting
 * it, so that it plays between them.
 */
using System.Numerics;
using Vyr.Engine;

namespace Vyr.Tools;

/// <summary>A block of background that slides.</summary>
public sealed class Background : Component
{
    public const string Layout = "GUI/Main/Background";

    [Wired] public TweenPosition BgBlockTween = null!;

    public void MoveBgBlock(Vector3 start, Vector3 end, bool destroy)
    {
        (BgBlockTween.from, BgBlockTween.to) = (start, end);
        BgBlockTween.ResetToPlay();
        if (destroy)
            Object.Destroy();
    }
}
