using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Shows a <see cref="Engine.Skeleton"/> at its object's place and plays its clips, one on each track, in scaled time.
/// The movements of all tracks add up; of pictures and colours, the highest track's count.
/// </summary>
public sealed class SkeletonView : WorldGraphic
{
    public const int TrackCount = 10;

    private readonly SkeletonTrack[] _tracks = new SkeletonTrack[TrackCount];
    private Skeleton? _skeleton;
    private SkeletonPose? _pose;
    private bool _hasRun;

    /// <summary>Raised with the track whose clip has played to its end; for one that loops, after each round.</summary>
    public event Action<int>? Completed;

    /// <summary>Another skeleton begins at rest.</summary>
    public Skeleton? Skeleton
    {
        get => _skeleton;
        set
        {
            (_skeleton, _pose) = (value, value == null ? null : new SkeletonPose(value));
            Rest();
        }
    }

    public float Speed { get; set; } = 1;

    public bool Has(string clip) => _skeleton?.Has(clip) == true;

    /// <summary>Seconds that a clip lasts, or 0 if there is none.</summary>
    public float LengthOf(string clip) => Find(clip)?.Length ?? 0;

    /// <summary>The name of the track's clip, or empty.</summary>
    public string ClipOn(int track) => _tracks[track].Clip?.Name ?? "";

    public float TimeOn(int track) => _tracks[track].Time;

    /// <summary>The picture that a slot shows now.</summary>
    public Sprite? SpriteIn(string slot) =>
        _skeleton?.Slots.FindIndex(own => own.Name == slot) is { } found and >= 0 ? Pose().Slots[found].Sprite : null;

    /// <summary>Plays a clip from its beginning. One that doesn't loop keeps its last pose; an unknown one changes nothing.</summary>
    public void Play(int track, string clip, bool loops = true)
    {
        if (Find(clip) is { } found)
            _tracks[track].Begin(found, loops, _hasRun);
        else
            Asset.Warn($"The skeleton '{_skeleton}' has no clip '{clip}'.");
    }

    public void Seek(int track, float seconds) => _tracks[track].Seek(seconds);

    /// <summary>Ends the track's clip; what it changed goes back to rest.</summary>
    public void Clear(int track) => _tracks[track].Begin(null, false, _hasRun);

    /// <summary>Ends all clips at once.</summary>
    public void Rest()
    {
        Array.Clear(_tracks);
        _hasRun = false;
    }

    protected override void OnUpdate()
    {
        _hasRun = true;
        for (var track = 0; track < TrackCount; track++)
        {
            if (_tracks[track].Advance(Clock.Delta * Speed))
                Completed?.Invoke(track);
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (_skeleton == null)
            return;
        var pose = Pose();
        var units = Matrix3x2.CreateScale(Object.GetAbove<Canvas>() == null ? 1 / SpriteView.UnitsPerWorldUnit : 1);
        for (var i = 0; i < pose.Slots.Length; i++)
        {
            var slot = _skeleton.Slots[i];
            if (pose.Slots[i] is ({ } sprite, { A: > 0 } color))
                Draw(painter, sprite, Matrix3x2.CreateTranslation(slot.Place) * pose.Places[slot.Bone] * units, color * ShownColor);
        }
    }

    private static void Draw(Painter painter, Sprite sprite, Matrix3x2 place, Color color)
    {
        var (first, opposite) = (Corner(0, 0), Corner(1, 1));
        painter.Draw(sprite.Picture, [first, Corner(0, 1), opposite, first, opposite, Corner(1, 0)]);

        Vertex Corner(float x, float y) => new(
            Vector2.Transform((new Vector2(x, y) - sprite.Pivot) * sprite.Size, place),
            sprite.Source.Min + (new Vector2(x, 1 - y) * sprite.Source.Size),
            color);
    }

    private SkeletonClip? Find(string clip) => _skeleton != null && _skeleton.Clips.TryGetValue(clip, out var found) ? found : null;

    private SkeletonPose Pose()
    {
        _pose!.Rest();
        for (var track = 0; track < TrackCount; track++)
            _tracks[track].Apply(_pose);
        _pose.Join();
        return _pose;
    }
}
