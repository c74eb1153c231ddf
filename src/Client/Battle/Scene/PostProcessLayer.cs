using Vyr.Engine;

namespace BattleSpace;

/// <summary>What is laid over a camera's finished picture. Slow machines can do without it.</summary>
public sealed class PostProcessLayer : Component
{
    [Wired] private Canvas Overlay = null!;

    protected override void OnEnabled() => Overlay.Enabled = true;

    protected override void OnDisabled() => Overlay.Enabled = false;
}
