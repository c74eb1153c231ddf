using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// The rectangle of a user-interface object, in design units, y up. Anchors are shares of the parent's rectangle; where
/// they lie apart, the box stretches with it.
/// </summary>
public sealed class Box : Component
{
    private Vector2 _anchorMin = new(0.5f);
    private Vector2 _anchorMax = new(0.5f);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _sizeDelta = new(100);
    private Vector2 _anchoredPosition;
    private Vector2 _size;

    /// <summary>Raised when a read shows another size than the read before.</summary>
    public event Action? SizeChanged;

    internal bool IsOld { get; set; } = true;

    /// <summary>Whether it keeps its own place in a row, column or grid, as a background does.</summary>
    public bool StandsFree { get; set; }

    public Vector2 AnchorMin
    {
        get => _anchorMin;
        set => Set(ref _anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => _anchorMax;
        set => Set(ref _anchorMax, value);
    }

    /// <summary>The point, as a share of the box, that sits at its position and about which it turns.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The size beyond what the anchors span: the size itself where they lie together.</summary>
    public Vector2 SizeDelta
    {
        get => _sizeDelta;
        set => Set(ref _sizeDelta, value);
    }

    /// <summary>The pivot's place against the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => _anchoredPosition;
        set => Set(ref _anchoredPosition, value);
    }

    public Vector2 Size
    {
        get
        {
            if (IsOld)
            {
                var size = ParentRect.Size * (_anchorMax - _anchorMin) + _sizeDelta;
                IsOld = false;
                if (size != _size)
                {
                    _size = size;
                    SizeChanged?.Invoke();
                }
            }

            return _size;
        }
        set => SizeDelta = value - ParentRect.Size * (_anchorMax - _anchorMin);
    }

    /// <summary>The lower left corner against the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => _anchoredPosition - _sizeDelta * _pivot;
        set
        {
            var move = value - OffsetMin;
            SizeDelta -= move;
            AnchoredPosition += move * (Vector2.One - _pivot);
        }
    }

    /// <summary>The upper right corner against the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => _anchoredPosition + _sizeDelta * (Vector2.One - _pivot);
        set
        {
            var move = value - OffsetMax;
            SizeDelta += move;
            AnchoredPosition += move * _pivot;
        }
    }

    /// <summary>The box in its object's own space, in which the pivot is the origin.</summary>
    public Rect Rect
    {
        get
        {
            var size = Size;
            return new Rect(-_pivot * size, size);
        }
    }

    /// <summary>The pivot in the parent's space.</summary>
    internal Vector2 PlaceInParent
    {
        get => Anchor + _anchoredPosition;
        set => AnchoredPosition = value - Anchor;
    }

    private Vector2 Anchor
    {
        get
        {
            var parent = ParentRect;
            return parent.Min + parent.Size * (_anchorMin + (_anchorMax - _anchorMin) * _pivot);
        }
    }

    private Rect ParentRect => Object.Parent?.Box?.Rect ?? default;

    /// <summary>Fills the parent but for the given margins.</summary>
    public void Fill(float left = 0, float right = 0, float top = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
    }

    /// <summary>Stands as another box does against its parent.</summary>
    public void TakePlaceOf(Box other)
    {
        (AnchorMin, AnchorMax, Pivot) = (other.AnchorMin, other.AnchorMax, other.Pivot);
        (SizeDelta, AnchoredPosition) = (other.SizeDelta, other.AnchoredPosition);
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Object.InvalidatePlace();
    }
}
