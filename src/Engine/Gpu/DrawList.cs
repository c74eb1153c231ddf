namespace Vyr.Engine;

/// <summary>
/// What one view shows, in drawing order: by layer, then order, then distance, far things first; equals keep the order
/// in which they were added.
/// </summary>
internal sealed class DrawList
{
    private const int DepthBits = 28;
    private const int StepsPerUnit = 1024;
    private const long HalfDepth = 1L << (DepthBits - 1);

    private long[] _ranks = new long[256];
    private int[] _things = new int[256];

    public int Count { get; private set; }

    /// <summary>The number under which the thing was added.</summary>
    public int this[int index] => _things[index];

    public void Clear() => Count = 0;

    public void Add(SortingLayer layer, int order, float distance, int thing)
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

    public void Sort() => Array.Sort(_ranks, _things, 0, Count);
}
