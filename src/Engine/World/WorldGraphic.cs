using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// A graphic that can stand in the world by itself. There it sorts by layer and order, then by the distance along the
/// camera's axis. Below a canvas it is drawn at its place among the siblings, until it is given a layer or an order.
/// </summary>
public abstract class WorldGraphic : Graphic
{
    private SortingLayer? _sortingLayer;
    private int? _order;

    protected WorldGraphic()
    {
        IsPointerTarget = false;
    }

    public SortingLayer SortingLayer
    {
        get => _sortingLayer ?? Object.GetAbove<Canvas>()?.SortingLayer ?? SortingLayer.Default;
        set => Set(ref _sortingLayer, value);
    }

    public int Order
    {
        get => _order ?? 0;
        set => Set(ref _order, value);
    }

    internal override bool SortsAlone => _order != null || _sortingLayer != null;

    /// <summary>The point whose distance from the camera sorts it.</summary>
    protected internal virtual Vector3 SortPlace => Object.Position;

    private void Set<T>(ref T? field, T value)
        where T : struct
    {
        if (EqualityComparer<T?>.Default.Equals(field, value))
            return;
        field = value;
        Changes.Structure++;
    }
}
