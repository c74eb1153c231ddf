using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Gives an object another size while the button is pressed.</summary>
public sealed class ButtonChangeScale : ButtonFeedback
{
    [Wired] public SceneObject? Target;

    public Vector3 NormalScale = Vector3.One;
    public Vector3 PressScale = Vector3.One;

    protected override void Press() => (Target ?? Object).LocalScale = PressScale;

    protected override void Release() => (Target ?? Object).LocalScale = NormalScale;
}
