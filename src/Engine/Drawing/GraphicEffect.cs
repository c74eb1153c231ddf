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
}
