using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// The root of a piece of user interface. Switched off, it and all below it are neither drawn nor hit, but live on.
/// A canvas below another draws where it stands, until it is given a layer or an order of its own.
/// </summary>
public sealed class Canvas : Component
{
    private CanvasKind _kind;
    private SortingLayer? _sortingLayer;
    private int? _order;
    private Camera? _camera;
    private float _distance = 100;

    /// <summary>Where it stands; decided by the topmost canvas for all below it.</summary>
    public CanvasKind Kind
    {
        get => Above is { } above ? above.Kind : _kind;
        set
        {
            _kind = value;
            Place();
        }
    }

    /// <summary>
    /// The camera whose view a canvas of kind <see cref="CanvasKind.Camera"/> fills, and through which the pointer
    /// reaches one that stands in the world. Without one, it is the last camera that draws the canvas's layer.
    /// </summary>
    public Camera? Camera
    {
        get => Above is { } above ? above.Camera : _camera.OrNone() ?? Engine.Camera.LastOf(Object.Layer);
        set
        {
            _camera = value;
            Place();
        }
    }

    /// <summary>How far before its camera a canvas of kind <see cref="CanvasKind.Camera"/> stands.</summary>
    public float Distance
    {
        get => _distance;
        set
        {
            _distance = value;
            Place();
        }
    }

    public SortingLayer SortingLayer
    {
        get => _sortingLayer ?? Above?.SortingLayer ?? SortingLayer.Default;
        set
        {
            if (_sortingLayer == value)
                return;
            _sortingLayer = value;
            Changes.Structure++;
        }
    }

    /// <summary>Canvases with higher orders are drawn, and hit, above those with lower ones.</summary>
    public int Order
    {
        get => _order ?? Above?.Order ?? 0;
        set
        {
            if (_order == value)
                return;
            _order = value;
            Changes.Structure++;
        }
    }

    /// <summary>
    /// In a window of another shape, the topmost canvas grows until <see cref="Screen.Reference"/> covers the window, instead of
    /// showing all of it.
    /// </summary>
    public bool CoversScreen
    {
        get;
        set
        {
            if (field && !value)
                Object.LocalScale = Vector3.One;
            field = value;
            Place();
        }
    }

    /// <summary>Whether the pointer can hit what stands on it.</summary>
    public bool IsPointerTarget { get; set; } = true;

    /// <summary>Whether it is sorted by itself instead of with the canvas above it.</summary>
    internal bool SortsAlone => _order != null || _sortingLayer != null || Above == null;

    /// <summary>The nearest canvas above, if any.</summary>
    public Canvas? Above => Object.Parent?.GetAbove<Canvas>();

    /// <summary>What it draws, first to last. Kept by <see cref="CanvasOrder"/>.</summary>
    internal List<CanvasItem> Items { get; } = [];

    /// <summary>Gives up the layer and order of its own.</summary>
    public void SortWithAbove()
    {
        _sortingLayer = null;
        _order = null;
        Changes.Structure++;
    }

    protected override void OnEnabled()
    {
        Changes.Structure++;
        Screen.Resized += Place;
        Place();
    }

    protected override void OnDisabled()
    {
        Changes.Structure++;
        Screen.Resized -= Place;
    }

    /// <summary>Fills the window or the camera's view. Cameras move, so drawing calls this too.</summary>
    internal void Place()
    {
        if (_kind == CanvasKind.World || Above != null)
            return;
        var zoom = CoversScreen ? MathF.Max(Screen.Size.X / Screen.Reference.X, Screen.Size.Y / Screen.Reference.Y) : 1;
        if (_kind == CanvasKind.Screen)
        {
            Box.Size = Screen.Size / zoom;
            Object.LocalPosition = default;
            if (CoversScreen)
                Object.LocalScale = new Vector3(zoom);
        }
        else if (Camera is { } camera)
        {
            Box.Size = Screen.Size / zoom * camera.Viewport.Size;
            var seen = camera.Object;
            Object.Rotation = seen.Rotation;
            Object.Scale = new Vector3(camera.HeightAt(_distance) / Box.Size.Y);
            Object.Position = seen.Position + seen.Forward * _distance;
        }
    }
}
