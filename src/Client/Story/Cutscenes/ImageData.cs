using Vyr.Engine;

namespace Vyr.Story;

/// <summary>A picture on an <see cref="ImageTrack"/>.</summary>
public sealed class ImageData : TimelineClip
{
    public Sprite? sprite;
}
