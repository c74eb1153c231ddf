namespace Vyr.Engine;

/// <summary>Takes the pointer in its box without showing anything: behind lists, over pages, between windows.</summary>
public sealed class TouchArea : Graphic
{
    protected internal override void Draw(Painter painter)
    {
    }
}
