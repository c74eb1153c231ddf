using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>The dot of one banner; the one that is shown is filled.</summary>
public sealed class MainBannerPagePoint : Component
{
    [Wired] private Image SelectObj = null!;

    // Switching the object instead would have the whole screen sorted anew at each banner.
    public bool Select
    {
        get => SelectObj.Color.A > 0;
        set => SelectObj.SetAlpha(value ? 1 : 0);
    }
}
