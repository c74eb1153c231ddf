using GameCore;
using Vyr.Engine;

namespace Vyr.Story;

/// <summary>A line that is typed evenly over the clip, or a speaker's name that shows whole.</summary>
public sealed class SubtitleData : TimelineClip
{
    /// <summary>So near to its end, the timeline waits for the reader.</summary>
    private const float LastMoment = 0.001f;

    /// <summary>The line among the game's data; 0 for the <see cref="talk"/> that the layout gives.</summary>
    public uint dialogSetting;

    public bool isName;
    public Color color = Color.White;
    public string talk = "";

    /// <summary>The part that shows now.</summary>
    public string text { get; private set; } = "";

    /// <summary>Seconds for a character.</summary>
    public float ShowTalkDuration { get; private set; }

    protected override void OnGraphStart()
    {
        if (dialogSetting != 0)
        {
            if (GData.Instance.GetService<GameSettingContext>()?.Dialog is not { } lines)
                return;
            if (lines.Find(dialogSetting) is { } line)
                talk = isName ? line.TalkName : line.Content;
            else
                EngineLog.Warning($"The subtitle {dialogSetting} has no line.");
        }

        ShowTalkDuration = Duration / Math.Max(talk.Length, 1);
    }

    protected override void OnClipStart() => text = isName ? talk : "";

    protected override void OnClipFrame()
    {
        // One character a frame falls behind on a slow machine, and nobody should wait before half a line.
        if (Duration - Time < LastMoment)
            text = talk;
        else if (text.Length < talk.Length && Time >= ShowTalkDuration * text.Length)
            text = talk[..(text.Length + 1)];
    }
}
