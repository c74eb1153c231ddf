using System.Numerics;
using Vyr.Engine;

namespace Engine.Tests.Controls;

/// <summary>A window with a canvas to put controls on, and a hand for the pointer.</summary>
public abstract class ControlTest : EngineTest
{
    protected SceneObject Window { get; }

    protected ControlTest()
    {
        Window = new SceneObject("Window");
        Window.Add<Canvas>();
    }

    protected SceneObject Add(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var thing = new SceneObject(name, parent ?? Window);
        var box = thing.Add<Box>();
        box.SizeDelta = new Vector2(width, height);
        box.AnchoredPosition = new Vector2(x, y);
        return thing;
    }

    protected static void Press(float x, float y)
    {
        InputFeed.MoveTo(new Vector2(x, y));
        InputFeed.Press();
        Step();
    }

    protected static void Release()
    {
        InputFeed.Release();
        Step();
    }

    protected static void Click(float x, float y)
    {
        Press(x, y);
        Release();
    }

    /// <summary>Drags in steps of a frame each, and stays on the last place.</summary>
    protected static void DragTo(float x, float y, int frames = 4)
    {
        var from = Pointer.Position;
        for (var i = 1; i <= frames; i++)
        {
            InputFeed.MoveTo(Vector2.Lerp(from, new Vector2(x, y), i / (float)frames));
            Step();
        }
    }
}
