namespace Vyr.Engine;

/// <summary>How parts of an object change over some seconds.</summary>
public sealed class AnimationClip(string name)
{
    /// <summary>Frames a second of clips that show no sprites.</summary>
    private const float StandardRate = 30;

    public string Name { get; } = name;

    /// <summary>In seconds.</summary>
    public float Length { get; internal set; }

    /// <summary>Whether it begins anew at its end.</summary>
    public bool Loops { get; internal set; }

    /// <summary>Frames a second, for those who count in frames.</summary>
    public float FrameRate => Tracks.OfType<FramesTrack>().FirstOrDefault()?.Rate ?? StandardRate;

    internal List<AnimationTrack> Tracks { get; } = [];

    /// <summary>Methods that are called at their moments.</summary>
    internal List<(float Time, string Method)> Events { get; } = [];

    /// <summary>Whether a method is called before the end, where another state may follow.</summary>
    internal bool Calls(string method) => Events.Exists(call => call.Method == method && call.Time <= Length);

    public override string ToString() => Name;
}
