using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Scales a background picture so that it covers the screen, whatever its shape.</summary>
public sealed class UGUIExtImageScale : Component
{
    protected override void OnEnabled()
    {
        Screen.Resized += SetScale;
        SetScale();
    }

    protected override void OnDisabled() => Screen.Resized -= SetScale;

    public void SetScale()
    {
        if (Box.Size.X <= 0 || Box.Size.Y <= 0)
        {
            Box.AnchorMin = Box.AnchorMax = new(0.5f);
            Box.Size = Screen.Reference;
        }

        var scale = MathF.Max(Screen.Size.X / Box.Size.X, Screen.Size.Y / Box.Size.Y);
        Object.LocalScale = new(scale, scale, 1);
    }
}
