using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>
/// What a chain of masks leaves to see. The edges of their boxes are planes in the world, against which corners are cut
/// before they reach the GPU: this costs no drawing call, whatever is turned or nested.
/// </summary>
internal sealed class Clip
{
    private readonly List<Vector4> _planes = [];
    private Corner[] _kept = new Corner[32];
    private Corner[] _spare = new Corner[32];
    private Mask? _mask;
    private bool _isSet;

    /// <summary>The picture of the nearest shaped mask.</summary>
    public Texture2D? Shape { get; private set; }

    /// <summary>From a place in the world to the shape's picture, across and down.</summary>
    public Vector4 ShapeAcross { get; private set; }

    public Vector4 ShapeDown { get; private set; }

    public void Clear() => (_isSet, _mask) = (false, null);

    public void Set(Mask? mask)
    {
        if (_isSet && mask == _mask)
            return;
        (_isSet, _mask, Shape) = (true, mask, null);
        _planes.Clear();
        for (; mask != null; mask = mask.Above)
        {
            if (mask.IsRunning)
                Add(mask);
        }
    }

    /// <summary>Cuts the corners of a flat shape; what is left is valid until the next call.</summary>
    public ReadOnlySpan<Corner> Cut(ReadOnlySpan<Corner> corners)
    {
        foreach (var plane in _planes)
        {
            var inside = 0;
            foreach (var corner in corners)
            {
                if (Side(plane, corner) >= 0)
                    inside++;
            }

            if (inside == 0)
                return [];
            if (inside < corners.Length)
                corners = Cut(corners, plane);
        }

        return corners;
    }

    private static float Side(Vector4 plane, in Corner corner) => Vector4.Dot(plane, new Vector4(corner.Place, 1));

    private ReadOnlySpan<Corner> Cut(ReadOnlySpan<Corner> corners, Vector4 plane)
    {
        // The corners may be the result of the cut before, so this one goes to the other array.
        (_kept, _spare) = (_spare, _kept);
        if (_kept.Length <= corners.Length)
            _kept = new Corner[corners.Length * 2];
        var count = 0;
        var before = corners[^1];
        var sideBefore = Side(plane, before);
        foreach (var corner in corners)
        {
            var side = Side(plane, corner);
            if (side >= 0 != sideBefore >= 0)
                _kept[count++] = Corner.Mix(before, corner, sideBefore / (sideBefore - side));
            if (side >= 0)
                _kept[count++] = corner;
            (before, sideBefore) = (corner, side);
        }

        return _kept.AsSpan(0, count);
    }

    private void Add(Mask mask)
    {
        var toLocal = mask.Object.ToLocal;
        var across = new Vector4(toLocal.M11, toLocal.M21, toLocal.M31, toLocal.M41);
        var up = new Vector4(toLocal.M12, toLocal.M22, toLocal.M32, toLocal.M42);
        var rect = mask.Box.Rect;
        _planes.Add(across - new Vector4(0, 0, 0, rect.Min.X));
        _planes.Add(new Vector4(0, 0, 0, rect.Max.X) - across);
        _planes.Add(up - new Vector4(0, 0, 0, rect.Min.Y));
        _planes.Add(new Vector4(0, 0, 0, rect.Max.Y) - up);
        if (Shape != null || !mask.IsShaped || mask.ShapePicture is not Texture2D shape || rect.Width <= 0 || rect.Height <= 0)
            return;
        Shape = shape;
        ShapeAcross = (across - new Vector4(0, 0, 0, rect.Min.X)) / rect.Width;
        ShapeDown = (new Vector4(0, 0, 0, rect.Max.Y) - up) / rect.Height;
    }
}
