using System.Numerics;

namespace Vyr.Engine;

/// <summary>A component that draws into its object's box and can be hit by the pointer.</summary>
public abstract class Graphic : Component
{
    public Color Color { get; set; } = Color.White;

    /// <summary>What the state of a control lays over the colour: darker while pressed, paler while switched off.</summary>
    internal Color Tint { get; set; } = Color.White;

    /// <summary>What a control that is switched off lays over graphics without an effect of their own.</summary>
    internal GraphicEffect? StateEffect { get; set; }

    /// <summary>The effect to draw with.</summary>
    internal GraphicEffect? ShownEffect => Effect ?? StateEffect ?? Material?.Effect;

    /// <summary>The colour to draw with.</summary>
    protected Color ShownColor => Color * Tint;

    /// <summary>Whether the pointer hits it; what lies behind is then out of reach.</summary>
    public bool IsPointerTarget { get; set; } = true;

    /// <summary>Grey, flash, dissolve or outline, if any.</summary>
    public GraphicEffect? Effect { get; set; }

    /// <summary>How it is drawn; without one it covers what lies behind.</summary>
    public Material? Material { get; set; }

    /// <summary>Whether it is sorted among the canvases by itself instead of with its siblings.</summary>
    internal virtual bool SortsAlone => false;

    /// <summary>Called for each frame in which the graphic is seen.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>Whether a point in the object's own space counts as on the graphic.</summary>
    protected internal virtual bool IsHit(Vector2 point) => Box.Rect.Contains(point);
}
