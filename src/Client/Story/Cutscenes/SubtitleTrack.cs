using Vyr.Engine;

namespace Vyr.Story;

/// <summary>
/// Writes the subtitles of its track into the text that it is bound to. The group around that text shows only while there is
/// something to read, unless the text's name ends with "Name".
/// </summary>
public sealed class SubtitleTrack : TimelineMixer
{
    private const float Half = 0.5f;

    protected override void Mix(IEnumerable<TimelineClip> clips, SceneObject? binding)
    {
        if (binding?.Get<Text>() is not { } field)
            return;
        var (text, color, alpha) = ("", Color.Black, 0f);
        foreach (var clip in clips.OfType<SubtitleData>().Where(clip => clip.Weight > Half))
            (text, color, alpha) = (clip.text, clip.color, alpha + 2 * clip.color.A * (clip.Weight - Half));
        if (text.Length > 0)
            (field.Content, field.Color) = (text, color.WithAlpha(alpha));
        if (!binding.Name.EndsWith("Name", StringComparison.Ordinal))
            binding.Parent?.Get<CanvasGroup>()?.Alpha = text.Length > 0 ? 1 : 0;
    }
}
