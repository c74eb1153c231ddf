using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>Lets an orthographic camera see as much as layouts may use.</summary>
public sealed class UGUIExtScreenCam : Component
{
    /// <summary>Added to half the height that is seen.</summary>
    public float orthoSizeAdd { get; set; }

    protected override void OnUpdate()
    {
        if (Get<Camera>() is { IsOrthographic: true } camera)
            camera.Size = (UGUIExtScreenManager.limitSize.Y / 2) + orthoSizeAdd;
    }
}
