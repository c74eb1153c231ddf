namespace Vyr.Engine;

/// <summary>
/// Shows a mesh in the world. Solid ones hide what lies behind them, figures included; see-through ones sort among the
/// figures and hide nothing.
/// </summary>
public sealed class MeshView : WorldGraphic
{
    public Mesh? Mesh { get; set; }

    /// <summary>Repeats over the surface where its corners say so; without one it shows its colours alone.</summary>
    public Picture? Texture { get; set; }

    public bool IsSeeThrough { get; set; }

    /// <summary>Nothing shines through it, whatever <see cref="Camera.HiddenAlpha"/> says.</summary>
    public bool HidesWholly { get; set; }

    /// <summary>Whether the sun lights and shades it.</summary>
    public bool IsLit { get; set; } = true;

    /// <summary>Whether it fades into the fog.</summary>
    public bool IsFoggy { get; set; } = true;

    protected internal override void Draw(Painter painter) => painter.Draw(this);

    protected internal override bool IsHit(System.Numerics.Vector2 point) => false;
}
