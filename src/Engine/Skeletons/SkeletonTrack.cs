namespace Vyr.Engine;

/// <summary>Plays one clip of a skeleton after another, and eases from the movements of one into those of the next.</summary>
internal struct SkeletonTrack
{
    private const float BlendTime = 0.25f;

    private bool _loops;
    private bool _isOver;
    private SkeletonClip? _former;
    private float _formerTime;

    /// <summary>The share that the former clip still has.</summary>
    private float _formerShare;

    public SkeletonClip? Clip { get; private set; }

    public float Time { get; private set; }

    /// <param name="blends">False for a figure that nobody has seen yet.</param>
    public void Begin(SkeletonClip? clip, bool loops, bool blends)
    {
        // A clip that had hardly begun, such as one that is replaced in the same frame, leaves the way out to the one before.
        if (_formerShare < 0.5f)
            (_former, _formerTime, _formerShare) = (Clip, Time, blends ? 1 : 0);
        (Clip, Time, _loops, _isOver) = (clip, 0, loops, false);
    }

    public void Seek(float time)
    {
        var length = Clip?.Length ?? 0;
        Time = _loops && length > 0 ? Math.Max(time, 0) % length : Math.Clamp(time, 0, length);
        _isOver = false;
    }

    /// <summary>True when the clip has come to its end, or to that of a round.</summary>
    public bool Advance(float seconds)
    {
        _formerShare = Math.Max(0, _formerShare - (seconds / BlendTime));
        if (Clip == null || _isOver)
            return false;
        var ends = Time + seconds >= Clip.Length;
        Seek(Time + seconds);
        _isOver = ends && (!_loops || Clip.Length == 0);
        return ends;
    }

    public readonly void Apply(SkeletonPose pose)
    {
        var share = Ease.Smooth.At(_formerShare);
        if (_former != null && share > 0)
            pose.Move(_former, _formerTime, share);
        if (Clip == null)
            return;
        pose.Move(Clip, Time, 1 - share);
        pose.Dress(Clip, Time);
    }
}
