using System.Collections;
using System.Numerics;
using Assets.Modules.Pvp;
using Vyr.Engine;

namespace PvpSpace;

/// <summary>Base of the arena's four pages, which slide in from the right and out again.</summary>
public abstract class PvpTabPage : GameComponent
{
    public const float SlideTime = 0.25f;

    /// <summary>Far enough to be out of sight.</summary>
    public static readonly Vector3 Aside = new(1280, 0, 0);

    protected readonly PvpManager m_PvpManager = Service<PvpManager>();

    [Wired] private TweenPosition TwnP = null!;

    public IEnumerator ShowAni(bool forward)
    {
        TwnP.Object.Active = true;
        yield return TwnP.RunTweenAni(Aside, Vector3.Zero, SlideTime, 1, forward);
        TwnP.Object.Active = forward;
    }

    public void ResetPage() => TwnP.StopAt(Aside);

    protected override void OnCreated() => ResetPage();
}
