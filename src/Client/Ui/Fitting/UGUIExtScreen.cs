using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Gives its object the size of the screen, or of the part that layouts may use.</summary>
public sealed class UGUIExtScreen : Component
{
    public bool limit = true;

    /// <summary>Covers the size with a panel of the shape <see cref="aspect"/>, width by height.</summary>
    public bool aspectFix;

    public float aspect = 16 / 9f;
    public bool setWidth = true;
    public bool setHeight = true;

    protected override void OnEnabled()
    {
        Screen.Resized += Fit;
        Fit();
    }

    protected override void OnDisabled() => Screen.Resized -= Fit;

    private void Fit()
    {
        var size = limit ? UGUIExtScreenManager.limitSize : UGUIExtScreenManager.fullSize;
        if (aspectFix)
            size = size.X / size.Y > aspect ? size with { Y = size.X / aspect } : size with { X = size.Y * aspect };
        var now = Box.Size;
        Box.Size = new(setWidth ? size.X : now.X, setHeight ? size.Y : now.Y);
    }
}
