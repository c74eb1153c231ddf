using Vyr.Engine;

namespace GuildSpace;

/// <summary>The choice whether everybody may come in, or only who is accepted.</summary>
public sealed class JoinModeChoice : Component
{
    [Wired] private Toggle FreeJoinToggle = null!;
    [Wired] private Toggle NeedAgreeToggle = null!;

    public bool IsFree
    {
        get => FreeJoinToggle.IsOn;
        set => (value ? FreeJoinToggle : NeedAgreeToggle).IsOn = true;
    }
}
