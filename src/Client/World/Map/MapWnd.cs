using Vyr.Engine;

namespace MapSpace;

/// <summary>The world map's window: the map itself, which is part of the world, and what stands around it on the screen.</summary>
public sealed partial class MapWnd : Component
{
    [Wired] private Template World = null!;

    /// <summary>Lets touches through to the map; off while a page is dragged over it.</summary>
    [Wired(".")] public CanvasGroup MapGraphicRaycaster { get; private set; } = null!;

    public MapScreen MapScreen { get; private set; } = null!;

    public bool IsInitFinish { get; private set; }

    protected override void OnCreated() => MapScreen = World.Copy<MapScreen>();

    protected override void OnStart() => IsInitFinish = true;

    protected override void OnDestroyed() => MapScreen.Object.Destroy();
}
