using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>The dot of one banner; the one that is shown is filled.</summary>
public sealed class MainBannerPagePoint : Component
{
    [Wired] private SceneObject SelectObj = null!;

    public bool Select
    {
        get => SelectObj.Active;
        set => SelectObj.Active = value;
    }
}
