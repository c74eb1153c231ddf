namespace Vyr.Engine;

/// <summary>Lets the camera on its object draw a <see cref="Camera.DepthPicture"/>.</summary>
public sealed class EnableDepth : Component
{
    protected override void OnStart() => Get<Camera>()?.DrawsDepth = true;
}
