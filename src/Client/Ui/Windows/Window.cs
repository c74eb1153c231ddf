namespace Vyr.Ui;

/// <summary>Base of everything that <see cref="WindowHost"/> opens. It stands on the root of its layout.</summary>
public abstract class Window : GameComponent
{
    protected Window() => WindowHost.Enrol(this);

    /// <summary>Leaves the window, as its own way out does.</summary>
    public virtual void Close() => Object.Destroy();
}
