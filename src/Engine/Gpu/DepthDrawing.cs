/*
 * Renders the distances of solid meshes into a target for each camera that wants them and offers
 * it as the camera's DepthPicture. Draw first releases targets that are out of date, then draws
 * each camera, making a target where there is none. It leaves its last target set on the device
 * and the shared MeshDrawing in depth mode, so whoever draws colours next must set both anew.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>Draws the <see cref="Camera.DepthPicture"/> of the cameras that ask for one.</summary>
internal sealed class DepthDrawing(GraphicsDevice device, MeshDrawing meshes) : IDisposable
{
    private readonly Dictionary<Camera, RenderTarget2D> _targets = [];
    private readonly DrawList _list = new();

    public void Draw(IReadOnlyList<Camera> cameras)
    {
        // A dictionary allows removal while it is walked, but not adding; a target of the wrong
        // size is therefore released here and made again in the second loop.
        foreach (var (camera, target) in _targets)
        {
            if (!camera.IsRunning || !camera.DrawsDepth || (target.Width, target.Height) != SizeOf(camera))
                Release(camera);
        }

        for (var i = 0; i < cameras.Count; i++)
        {
            if (cameras[i].DrawsDepth)
                Draw(cameras[i]);
        }
    }

    public void Dispose()
    {
        foreach (var camera in _targets.Keys)
            Release(camera);
    }

    /// <summary>
    /// At least one pixel each way, since a texture cannot be empty. Fractions are dropped: half of
    /// 1281 pixels gives 640.
    /// </summary>
    private static (int Width, int Height) SizeOf(Camera camera) =>
        (Math.Max(1, (int)(camera.Viewport.Width * Screen.Pixels.X)), Math.Max(1, (int)(camera.Viewport.Height * Screen.Pixels.Y)));

    private void Draw(Camera camera)
    {
        device.SetRenderTarget(_targets.GetValueOrDefault(camera) ?? Begin(camera));
        // White is 1, the value of a distance equal to Far. With Far at 100, a mesh 25 away gives
        // 0.25.
        device.Clear(Microsoft.Xna.Framework.Color.White);
        var eye = camera.Object;
        meshes.Begin(camera.View * camera.Projection, new ViewAxes(eye.Position, eye.Right, eye.Up, eye.Forward), 1 / camera.Far);
        _list.Collect(camera);
        for (var i = 0; i < _list.Count; i++)
        {
            if (_list[i] >= 0 && CanvasOrder.Loose[_list[i]].Graphic is MeshView { IsSeeThrough: false } solid)
                meshes.Draw(solid, 1);
        }
    }

    private RenderTarget2D Begin(Camera camera)
    {
        var (width, height) = SizeOf(camera);
        var target = _targets[camera] = new RenderTarget2D(device, width, height, false, SurfaceFormat.Color, DepthFormat.Depth24Stencil8);
        // The slot covers the whole target, so it serves for plain and for repeated drawing alike.
        // The bytes given to the picture are zeros; the distances exist on the GPU alone.
        var slot = new PictureSlot(new TexturePage(target), 0, 0);
        camera.DepthPicture = new Picture(width, height, () => new byte[width * height * 4]) { DrawingData = slot, RepeatingData = slot };
        // A new texture takes the place of those that the graphics library still believes to be bound.
        for (var place = 0; place <= Batch.MaskPlace; place++)
            device.Textures[place] = null;
        return target;
    }

    private void Release(Camera camera)
    {
        (camera.DepthPicture?.DrawingData as PictureSlot)?.Page.Dispose();
        camera.DepthPicture = null;
        _targets.Remove(camera);
    }
}
