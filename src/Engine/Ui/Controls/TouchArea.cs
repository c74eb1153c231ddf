namespace Vyr.Engine;

/// <summary>Draws nothing, but the pointer hits it: for controls without a picture, and to keep touches from what lies behind.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(Painter painter)
    {
    }
}
