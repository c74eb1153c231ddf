namespace Vyr.Engine;

/// <summary>How much work goes into smooth edges.</summary>
public enum PictureQuality
{
    Low,
    Normal,
    High,
}
