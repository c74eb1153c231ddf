namespace Vyr.Engine;

/// <summary>
/// Plays a film in the image of its object, without sound and over and over, from its beginning whenever it is shown. The
/// image is off until the first frame is there, and stays off for a film that can't be played.
/// </summary>
public sealed class VideoPlayer : Component
{
    private const float FrameTime = 1f / VideoDecoder.FramesInSecond;

    private VideoDecoder? _decoder;
    private Picture? _frame;
    private float _untilNext;

    /// <summary>The pixels of a frame, whatever the film's own are.</summary>
    public int Width { get; set; } = 1280;

    /// <inheritdoc cref="Width"/>
    public int Height { get; set; } = 720;

    public VideoClip? Clip
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (IsRunning)
                Begin();
        }
    }

    private Image Image => Object.GetOrAdd<Image>();

    protected override void OnEnabled() => Begin();

    protected override void OnDisabled() => Stop();

    protected override void OnUpdate()
    {
        if (_decoder == null || (_untilNext -= Clock.UnscaledDelta) > 0)
            return;
        if (_decoder.HasFailed)
        {
            EngineLog.Warning($"The film '{Clip}' can't be decoded.");
            Stop();
        }
        else if (_decoder.TryTake(_frame!.Pixels))
        {
            _frame.MarkChanged();
            Image.Enabled = true;
            // What a slow machine has lost is not made up for by a rush.
            _untilNext = Math.Max(_untilNext, -FrameTime) + FrameTime;
        }
    }

    private void Begin()
    {
        Stop();
        if (Clip == null)
            return;
        _frame ??= new Picture(Width, Height, new byte[Width * Height * 4]);
        Image.Sprite = new Sprite($"{Clip}", _frame, new Rect(0, 0, _frame.Width, _frame.Height));
        if ((_decoder = VideoDecoder.Start(Clip, _frame.Width, _frame.Height)) == null)
            EngineLog.Warning($"The film '{Clip}' needs ffmpeg, which this machine lacks.");
    }

    private void Stop()
    {
        _decoder?.Dispose();
        (_decoder, _untilNext, Image.Enabled) = (null, 0, false);
    }
}
