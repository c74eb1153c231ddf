/*
 * Draws one mesh per call with the camera, view, depth scale and group effect that the last Begin
 * has set. Draw makes the GPU buffers when a mesh is first seen, keeps them in the mesh's
 * DrawingData and lists them in _known. BeginFrame counts frames and disposes buffers that were
 * not drawn for a while; Clear disposes them all. Either way the mesh still points to the old
 * buffers, and their IsDisposed flag makes the next Draw build new ones.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>Draws meshes with light and fog.</summary>
internal sealed class MeshDrawing : IDisposable
{
    /// <summary>
    /// SetData copies the mesh's corners as they lie in memory, so these offsets must match their
    /// layout: 12 + 12 + 8 + 4 = 36 bytes for each corner.
    /// </summary>
    private static readonly VertexDeclaration Corners = new(
        new VertexElement(0, VertexElementFormat.Vector3, VertexElementUsage.Position, 0),
        new VertexElement(12, VertexElementFormat.Vector3, VertexElementUsage.Normal, 0),
        new VertexElement(24, VertexElementFormat.Vector2, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(32, VertexElementFormat.Color, VertexElementUsage.Color, 0));

    /// <summary>
    /// Adds colour to what is there and leaves the alpha of the picture as it was.
    /// </summary>
    private readonly BlendState _glowing = new() { ColorDestinationBlend = Blend.One, AlphaSourceBlend = Blend.Zero, AlphaDestinationBlend = Blend.One };
    private readonly GraphicsDevice _device;
    private readonly PictureStore _pictures;
    private readonly Shader _shader;
    private readonly List<MeshBuffers> _known = [];
    private readonly DepthStencilState _solid = Marking(0), _hidingWholly = Marking(1);
    private float _depthScale;
    private GraphicEffect? _effect;
    private ViewAxes _view;
    private Matrix4x4 _camera;
    private long _frame;

    public MeshDrawing(GraphicsDevice device, PictureStore pictures)
    {
        _device = device;
        _pictures = pictures;
        _shader = new Shader(device, new ShaderFile { Vertex = Shader.Read("mesh.vert"), Pixel = Shader.Read("mesh.frag") }
            .Matrix("camera")
            .VertexVector("across").VertexVector("up").VertexVector("along").VertexVector("depth")
            .VertexVector("sunDirection").VertexVector("sunColor").VertexVector("shadeColor")
            .PixelVector("paint").PixelVector("fog").PixelVector("fogStart").PixelVector("cover")
            .Texture("picture")
            .Input("place", VertexElementUsage.Position)
            .Input("normal", VertexElementUsage.Normal)
            .Input("pixel", VertexElementUsage.TextureCoordinate)
            .Input("color", VertexElementUsage.Color));
    }

    public void BeginFrame()
    {
        // Must run once a frame, as the age of buffers is counted in these calls. The list is
        // walked backwards so that removing an entry does not shift those still to come.
        _frame++;
        for (var i = _known.Count - 1; i >= 0; i--)
        {
            if (_frame - _known[i].LastFrame < PictureStore.FramesUnseen)
                continue;
            _known[i].Dispose();
            _known.RemoveAt(i);
        }
    }

    /// <param name="depthScale">Above 0, distances times this are drawn in place of colours.</param>
    public void Begin(in Matrix4x4 camera, ViewAxes view, float depthScale = 0, GraphicEffect? effect = null)
    {
        // These stay in force for each Draw until the next Begin; leaving the depth scale out goes
        // back to drawing colours.
        _effect = effect;
        _depthScale = depthScale;
        _view = view;
        _camera = camera;
    }

    public void Draw(MeshView view, float alpha)
    {
        // Without triangles there is nothing to draw, and no buffers are made.
        if (view.Mesh is not { Triangles.Length: > 0 } mesh)
            return;
        // Covers a mesh never drawn as well as one whose buffers were disposed by BeginFrame or
        // Clear.
        if (mesh.DrawingData is not MeshBuffers { IsDisposed: false } buffers)
        {
            mesh.DrawingData = buffers = new MeshBuffers(_device, Corners, mesh);
            _known.Add(buffers);
        }

        buffers.LastFrame = _frame;
        _shader.Set("camera", _camera);
        SetPlace(view.Object.World);
        SetLight(view.IsLit ? Sun.Current : null, view.IsLit);
        var color = view.Color;
        _shader.Set("paint", new Vector4(color.R, color.G, color.B, color.A * alpha));
        var fog = Fog.Color;
        // A density of 0 switches the fog off, both for the whole world and for a mesh that takes
        // no part in it.
        _shader.Set("fog", new Vector4(fog.R, fog.G, fog.B, Fog.IsOn && view.IsFoggy ? Fog.Density : 0));
        // The effect of the view itself goes before the one given to Begin.
        var effect = view.ShownEffect ?? _effect;
        _shader.Set("fogStart", new Vector4(Fog.Start, _depthScale, effect?.Grey ?? 0, 0));
        var flash = effect?.Flash ?? Color.Clear;
        _shader.Set("cover", new Vector4(flash.R, flash.G, flash.B, flash.A));
        // The material's picture comes first, then the view's texture, then Picture.White.
        _shader.Set("picture", _pictures.GetAlone(view.Material?.Picture ?? view.Texture ?? Picture.White));
        _shader.Apply();
        // Distances must not be added together, so glowing is ignored while depth is drawn.
        _device.BlendState = view.Material is { Glows: true } && _depthScale == 0 ? _glowing : BlendState.AlphaBlend;
        _device.RasterizerState = RasterizerState.CullNone;
        // A see-through mesh is tested against the depth but writes neither depth nor mark, so
        // things behind it can still be drawn later. The others write both.
        _device.DepthStencilState = view.IsSeeThrough ? DepthStencilState.DepthRead : view.HidesWholly ? _hidingWholly : _solid;
        _device.SamplerStates[0] = _pictures.Repeating;
        _device.SetVertexBuffer(buffers.Corners);
        _device.Indices = buffers.Triangles;
        _device.DrawIndexedPrimitives(PrimitiveType.TriangleList, 0, 0, mesh.Triangles.Length / 3);
    }

    /// <summary>Gives all room back; what is still drawn comes again.</summary>
    public void Clear()
    {
        // The meshes are not told; they notice by IsDisposed when they are drawn again.
        _known.ForEach(buffers => buffers.Dispose());
        _known.Clear();
    }

    public void Dispose()
    {
        _glowing.Dispose();
        _solid.Dispose();
        _hidingWholly.Dispose();
        _shader.Dispose();
        Clear();
    }

    /// <summary>Leaves the mark where the mesh is the nearest; what is hidden shines through only where it is 0.</summary>
    private static DepthStencilState Marking(int mark) => new() { StencilEnable = true, StencilPass = StencilOperation.Replace, ReferenceStencil = mark };

    private void SetPlace(in Matrix4x4 world)
    {
        // Each vector is a column of the matrix, so its dot product with (x, y, z, 1) gives one
        // part of the place in the world.
        _shader.Set("across", new Vector4(world.M11, world.M21, world.M31, world.M41));
        _shader.Set("up", new Vector4(world.M12, world.M22, world.M32, world.M42));
        _shader.Set("along", new Vector4(world.M13, world.M23, world.M33, world.M43));
        // The dot product with a place in the world gives its distance along the view's direction:
        // 0 at the eye, 5 for a place five units ahead, negative behind it.
        _shader.Set("depth", new Vector4(_view.Forward, -Vector3.Dot(_view.Forward, _view.Eye)));
    }

    private void SetLight(Sun? sun, bool isLit)
    {
        var direction = sun?.Object.Forward ?? Vector3.Normalize(new Vector3(0.4f, -1, 0.5f));
        // An unlit mesh gets no sunlight and full white shade, so its own colours stay unchanged
        // by light. A lit mesh in a world without a sun gets a grey light from the fixed direction
        // above.
        var (color, shade) = !isLit ? (Color.Black, Color.White) : sun == null ? (new Color(0.5f, 0.5f, 0.5f), new Color(0.6f, 0.6f, 0.65f)) : (sun.Color, sun.Shade);
        _shader.Set("sunDirection", new Vector4(direction, 0));
        _shader.Set("sunColor", new Vector4(color.R, color.G, color.B, 0));
        _shader.Set("shadeColor", new Vector4(shade.R, shade.G, shade.B, 0));
    }
}
