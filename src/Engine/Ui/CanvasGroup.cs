namespace Vyr.Engine;

/// <summary>Acts on all graphics and controls on its object and below it.</summary>
public sealed class CanvasGroup : Component
{
    /// <summary>How much of them shows, from 0 to 1; multiplied with the groups above.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Whether controls react.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether the pointer hits them; else it reaches what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>For those of the graphics that have no effect of their own; the nearest group's counts.</summary>
    public GraphicEffect? Effect { get; set; }

    internal CanvasGroup? Above { get; set; }

    internal GraphicEffect? ShownEffect => (IsRunning ? Effect : null) ?? Above?.ShownEffect;

    internal float TotalAlpha => (IsRunning ? Alpha : 1) * (Above?.TotalAlpha ?? 1);

    internal bool AllBlockPointer => (!IsRunning || BlocksPointer) && Above is null or { AllBlockPointer: true };

    /// <summary>Whether the groups on and above an object let its controls react.</summary>
    internal static bool LetsReact(SceneObject target)
    {
        for (var at = target; at != null; at = at.Parent)
        {
            if (at.Get<CanvasGroup>() is { IsRunning: true, IsInteractable: false })
                return false;
        }

        return true;
    }
}
