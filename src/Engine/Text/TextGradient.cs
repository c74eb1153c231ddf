namespace Vyr.Engine;

/// <summary>Colours from the top to the foot of each line; they are multiplied with the text's own colour.</summary>
public sealed record TextGradient(Color Top, Color Middle, Color Bottom)
{
    public TextGradient(Color top, Color bottom)
        : this(top, Color.Mix(top, bottom, 0.5f), bottom)
    {
    }

    /// <summary>Leaves nothing of the text's own colour but its alpha.</summary>
    public bool ReplacesColor { get; init; }

    /// <summary>The colour at a share of the way down.</summary>
    internal Color At(float share) => share < 0.5f
        ? Color.Mix(Top, Middle, Math.Max(share, 0) * 2)
        : Color.Mix(Middle, Bottom, Math.Min(share, 1) * 2 - 1);
}
