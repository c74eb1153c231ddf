using Vyr.Engine;

namespace Vyr.Story;

/// <summary>Gives the image that its track is bound to the picture of the last clip that plays. Between clips the picture stays.</summary>
public sealed class ImageTrack : TimelineMixer
{
    protected override void Mix(IEnumerable<TimelineClip> clips, SceneObject? binding)
    {
        if (clips.OfType<ImageData>().LastOrDefault(clip => clip.Weight > 0)?.sprite is { } sprite)
            binding?.Get<Image>()?.Sprite = sprite;
    }
}
