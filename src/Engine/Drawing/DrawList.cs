using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// What one view shows, in drawing order: by layer, then order, then distance, far things first; equals keep the order
/// in which they were added. The pointer walks it backwards, so that it hits what is seen.
/// </summary>
internal sealed class DrawList
{
    private const int DepthBits = 28;
    private const int StepsPerUnit = 1024;
    private const long HalfDepth = 1L << (DepthBits - 1);

    private long[] _ranks = new long[256];
    private int[] _things = new int[256];

    public int Count { get; private set; }

    /// <summary>The thing's place in <see cref="CanvasOrder.Loose"/>, or, inverted, in <see cref="CanvasOrder.Canvases"/>.</summary>
    public int this[int index] => _things[index];

    /// <summary>The first place after one that holds another layer or order.</summary>
    public int EndOfOrder(int index)
    {
        var order = _ranks[index] >> (DepthBits + 16);
        while (index < Count && _ranks[index] >> (DepthBits + 16) == order)
            index++;
        return index;
    }

    /// <summary>Lists what a camera sees, or, without one, what stands on the screen itself.</summary>
    public void Collect(Camera? camera)
    {
        Count = 0;
        var (eye, forward) = camera == null ? (Vector3.Zero, Vector3.UnitZ) : (camera.Object.Position, camera.Object.Forward);
        var canvases = CanvasOrder.Canvases;
        for (var i = 0; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            if (IsSeen(canvas, canvas.Object, camera))
                Add(canvas.SortingLayer, canvas.Order, Vector3.Dot(canvas.Object.Position - eye, forward), ~i);
        }

        var loose = CanvasOrder.Loose;
        for (var i = 0; i < loose.Count; i++)
        {
            var item = loose[i];
            if (item.IsSeen && item.Graphic is WorldGraphic graphic && IsSeen(item.Canvas, graphic.Object, camera))
                Add(graphic.SortingLayer, graphic.Order, Vector3.Dot(graphic.SortPlace - eye, forward), i);
        }

        Array.Sort(_ranks, _things, 0, Count);
    }

    private static bool IsSeen(Canvas? canvas, SceneObject target, Camera? camera) => canvas?.Kind switch
    {
        CanvasKind.Screen => camera == null,
        CanvasKind.Camera => camera == canvas.Camera,
        _ => camera != null && camera.Draws(target.Layer),
    };

    private void Add(SortingLayer layer, int order, float distance, int thing)
    {
        if (Count == _ranks.Length)
        {
            Array.Resize(ref _ranks, Count * 2);
            Array.Resize(ref _things, Count * 2);
        }

        // In steps, so that figures side by side do not change places with every rounding.
        var near = HalfDepth - 1 - (long)Math.Clamp(MathF.Round(distance * StepsPerUnit), -HalfDepth, HalfDepth - 1);
        var rank = ((long)layer << 16) + Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue;
        _ranks[Count] = (rank << (DepthBits + 16)) | (near << 16) | (long)(ushort)Count;
        _things[Count++] = thing;
    }
}
