using System.Numerics;
using Vyr.Engine;

namespace HeroSpace;

/// <summary>The ring behind a hero or monster. It whirls open with each tab, and away when the tab goes.</summary>
public sealed class GrowthRing : Component
{
    private const float Time = 0.25f;

    [Wired(".")] private TweenRotation CycleTwnR = null!;
    [Wired(".")] private TweenScale CycleTwnS = null!;
    [Wired(".")] private TweenAlpha CycleTwnA = null!;

    public void ShowCycle()
    {
        CycleTwnA.StopAt(1);
        CycleTwnS.PlayOnce(Vector3.UnitZ, Vector3.One, Time);
        CycleTwnR.ResetToPlay();
    }

    public void HideCycle()
    {
        CycleTwnA.PlayOnce(1, 0, Time);
        CycleTwnS.PlayOnce(Vector3.One, new Vector3(2), Time);
        CycleTwnR.ResetToPlay();
    }
}
