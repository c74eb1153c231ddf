namespace Vyr.Engine;

/// <summary>Changes how a graphic is drawn. One object can serve many graphics. Costs no drawing call of its own.</summary>
public sealed class GraphicEffect
{
    /// <summary>Takes the colour out: 0 full colour, 1 grey.</summary>
    public float Grey { get; set; }

    /// <summary>Covers the shape with this colour; alpha is the strength. For flashes and shadows.</summary>
    public Color Flash { get; set; } = Color.Clear;

    /// <summary>Eats the shape away in spots: 0 whole, 1 gone.</summary>
    public float Dissolve { get; set; }

    /// <summary>The width of a line around the shape, in the graphic's units; 0 for none.</summary>
    public float OutlineWidth { get; set; }

    public Color OutlineColor { get; set; } = Color.White;

    /// <summary>What grey and flash make of a plain colour.</summary>
    internal Color Apply(Color color)
    {
        var grey = (0.299f * color.R) + (0.587f * color.G) + (0.114f * color.B);
        return Color.Mix(Color.Mix(color, new Color(grey, grey, grey), Grey), Flash, Flash.A) with { A = color.A };
    }
}
