using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>Draws all that is seen in a frame: what each camera sees, one over the other, and then the screen's canvases.</summary>
internal sealed class SceneDrawing : IDisposable
{
    private readonly GraphicsDevice _device;
    private readonly PictureStore _pictures;
    private readonly Batch _batch;
    private readonly MeshDrawing _meshes;
    private readonly GpuPainter _painter;
    private readonly ShapeDrawing _shapes;
    private readonly DepthDrawing _depths;
    private readonly DrawList _list = new();
    private readonly DepthStencilState _behindSolid = new()
    {
        DepthBufferWriteEnable = false,
        DepthBufferFunction = CompareFunction.Greater,
        StencilEnable = true,
        StencilFunction = CompareFunction.Equal,
    };

    private GraphicEffect? _cameraEffect;
    private Scene? _scene;

    public SceneDrawing(GraphicsDevice device)
    {
        _device = device;
        _pictures = new PictureStore(device);
        _batch = new Batch(device);
        _meshes = new MeshDrawing(device, _pictures);
        _painter = new GpuPainter(_batch, _pictures, _meshes);
        _shapes = new ShapeDrawing(device, _batch, _painter);
        _depths = new DepthDrawing(device, _meshes);
    }

    /// <summary>Drawing calls since the start, for measurements.</summary>
    public int Calls => _batch.Calls;

    /// <summary>The size of the textures that hold pictures and letters, for measurements.</summary>
    public long TexturePixels => _pictures.Pixels;

    /// <summary>Draws the scenes as they are now, into the window or a picture of the size of <see cref="Screen"/>.</summary>
    public void Draw(RenderTarget2D? target)
    {
        BeginFrame();
        foreach (var canvas in CanvasOrder.Canvases)
            canvas.Place();
        _shapes.Draw(CanvasOrder.Canvases);
        _depths.Draw(Camera.All);
        _device.SetRenderTarget(target);
        _device.Clear(Microsoft.Xna.Framework.Color.Black);
        var cameras = Camera.All;
        for (var i = FirstSeen(cameras); i < cameras.Count; i++)
            Draw(cameras[i]);
        DrawScreen();
    }

    /// <summary>Lets go of what was not drawn for a while, or belongs to another scene. Measurements call it for the frames that they leave out.</summary>
    public void BeginFrame()
    {
        // The next scene loads its assets anew, so those of the last would lie on the GPU a second time.
        if (_scene != Scenes.Current)
        {
            _scene = Scenes.Current;
            _pictures.Clear();
            _meshes.Clear();
        }

        _pictures.BeginFrame();
        _meshes.BeginFrame();
    }

    public void Dispose()
    {
        _behindSolid.Dispose();
        _depths.Dispose();
        _shapes.Dispose();
        _meshes.Dispose();
        _batch.Dispose();
        _pictures.Dispose();
    }

    /// <summary>Nothing is left of those before a camera that paints the whole picture over.</summary>
    private static int FirstSeen(IReadOnlyList<Camera> cameras)
    {
        var first = cameras.Count - 1;
        while (first > 0 && !(cameras[first].Clear is CameraClear.Color or CameraClear.Sky && cameras[first].Viewport == new Rect(0, 0, 1, 1)))
            first--;
        return Math.Max(first, 0);
    }

    private void Draw(Camera camera)
    {
        var area = camera.Viewport;
        var (width, height) = (Screen.Pixels.X, Screen.Pixels.Y);
        var port = new Viewport(
            (int)MathF.Round(area.Min.X * width),
            (int)MathF.Round((1 - area.Max.Y) * height),
            Math.Max(1, (int)MathF.Round(area.Width * width)),
            Math.Max(1, (int)MathF.Round(area.Height * height)));
        _device.Viewport = port;
        _cameraEffect = camera.Effect;
        Clear(camera);
        var view = camera.View * camera.Projection;
        var seen = camera.Object;
        var axes = new ViewAxes(seen.Position, seen.Right, seen.Up, seen.Forward);
        _batch.Begin(view, DepthStencilState.DepthRead);
        _meshes.Begin(view, axes, effect: _cameraEffect);
        _painter.Begin(view * ToPixels(port.Width, port.Height), axes);
        _list.Collect(camera);
        DrawSolid();
        if (camera.HiddenAlpha > 0)
            DrawListWithHidden(view, camera.HiddenAlpha);
        else
            DrawList(0, _list.Count);
        _batch.Flush();
        _device.Viewport = new Viewport(0, 0, (int)width, (int)height);
    }

    private void DrawScreen()
    {
        var size = Screen.Size;
        _cameraEffect = null;
        // Graphics of the screen stand at z 0 and may be brought forward or turned.
        var view = Matrix4x4.CreateOrthographicLeftHanded(size.X, size.Y, -10000, 10000);
        _batch.Begin(view, DepthStencilState.None);
        _meshes.Begin(view, ViewAxes.Straight);
        _painter.Begin(view * ToPixels(Screen.Pixels.X, Screen.Pixels.Y), ViewAxes.Straight);
        _list.Collect(null);
        DrawList(0, _list.Count);
        _batch.Flush();
    }

    private void Clear(Camera camera)
    {
        if (camera.Clear == CameraClear.Nothing)
            return;
        // The device clears the whole target, so a camera with only a part of it paints its ground.
        var paints = camera.Clear == CameraClear.Sky || (camera.Clear == CameraClear.Color && camera.Viewport.Size != Vector2.One);
        var options = ClearOptions.DepthBuffer | ClearOptions.Stencil | (paints || camera.Clear == CameraClear.Depth ? 0 : ClearOptions.Target);
        var (color, horizon) = (camera.Effect?.Apply(camera.Background) ?? camera.Background, camera.Effect?.Apply(camera.Horizon) ?? camera.Horizon);
        _device.Clear(options, new Microsoft.Xna.Framework.Color(color.R, color.G, color.B), 1, 0);
        if (!paints)
            return;
        _batch.Begin(Matrix4x4.Identity, DepthStencilState.None);
        var white = _pictures.Get(Picture.White);
        var room = _batch.AddFlat(white.Texture, 4);
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = (i is 1 or 2 ? 1 : -1, i >= 2 ? 1 : -1);
            room[i] = new FlatVertex
            {
                Place = new Vector3(x, y, 0.5f),
                Color = (y > 0 || camera.Clear == CameraClear.Color ? color : horizon).Pack(),
                Pixel = new Vector2((white.X + 0.5f) * white.PixelWidth, (white.Y + 0.5f) * white.PixelHeight),
            };
        }
    }

    /// <summary>Solid meshes come first, in any order: distances settle what they hide.</summary>
    private void DrawSolid()
    {
        for (var i = 0; i < _list.Count; i++)
        {
            if (_list[i] >= 0 && CanvasOrder.Loose[_list[i]] is { Graphic: MeshView { IsSeeThrough: false } } item)
                Draw(item);
        }
    }

    /// <summary>Order by order, so that what is hidden lies above and below the same things as what is seen.</summary>
    private void DrawListWithHidden(in Matrix4x4 view, float alpha)
    {
        for (int first = 0, end; first < _list.Count; first = end)
        {
            end = _list.EndOfOrder(first);
            _batch.Begin(view, _behindSolid);
            DrawList(first, end, static graphic => graphic is SpriteView, alpha);
            _batch.Begin(view, DepthStencilState.DepthRead);
            DrawList(first, end);
        }
    }

    private void DrawList(int first, int end) => DrawList(first, end, static graphic => graphic is not MeshView { IsSeeThrough: false }, 1);

    /// <summary>Draws the canvases, and some of what sorts by itself.</summary>
    private void DrawList(int first, int end, Func<Graphic, bool> isDrawn, float alpha)
    {
        for (var i = first; i < end; i++)
        {
            var thing = _list[i];
            if (thing >= 0)
            {
                if (isDrawn(CanvasOrder.Loose[thing].Graphic))
                    Draw(CanvasOrder.Loose[thing], alpha);
                continue;
            }

            foreach (var item in CanvasOrder.Canvases[~thing].Items)
            {
                if (item.IsSeen)
                    Draw(item, alpha);
            }
        }
    }

    private void Draw(in CanvasItem item, float alpha = 1)
    {
        alpha *= item.Group?.TotalAlpha ?? 1;
        if (alpha > 0)
            _painter.Draw(item.Graphic, alpha, item.Mask, item.Group?.ShownEffect ?? _cameraEffect);
    }

    /// <summary>From −1…1 across and up to pixels from the top left corner.</summary>
    private static Matrix4x4 ToPixels(float width, float height) =>
        Matrix4x4.CreateScale(width / 2, -height / 2, 1) * Matrix4x4.CreateTranslation(width / 2, height / 2, 0);
}
