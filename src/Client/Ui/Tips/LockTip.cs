using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Covers what is not open to the player and says so when it is touched.</summary>
public sealed class LockTip : Component
{
    private const uint LockedString = 3;

    [Wired] private Button Button = null!;

    protected override void OnCreated() => Button.Clicked = () => AlertMessage.Create(LockedString);
}
