using Vyr.Engine;

namespace MapSpace;

/// <summary>The world map's window: the map and what stands around it on the screen.</summary>
public sealed partial class MapWnd : Component
{
    /// <summary>What takes the map's touches; off while a page is dragged over it.</summary>
    [Wired(".")] public CanvasGroup MapGraphicRaycaster { get; private set; } = null!;

    [Wired] public MapScreen MapScreen { get; private set; } = null!;

    public bool IsInitFinish { get; private set; }

    protected override void OnStart() => IsInitFinish = true;
}
