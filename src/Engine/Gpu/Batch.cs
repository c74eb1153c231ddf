/*
 * Gathers fans of corners in memory and sends them to the GPU as one indexed call, in the order
 * they came. A view starts with Begin; then AddFlat or AddRich hands out room that the caller
 * fills before it calls the batch again, and a last Flush draws what is left. Flat and rich
 * corners lie in separate arrays but share the corner count and the index list, so just one kind
 * can be waiting at a time, and _isRich tells which. Begin and both Add methods flush by
 * themselves when what waits does not fit the new state.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>
/// Collects corners and draws them in as few calls as their order allows: a new call begins only with another texture,
/// mask or camera, or where effects begin or end.
/// </summary>
internal sealed class Batch : IDisposable
{
    /// <summary>Where shaders find the mask's texture; the picture's is at 0.</summary>
    public const int MaskPlace = 1;

    /// <summary>
    /// Corner numbers are stored as short, which ends at 32767, so this limit keeps each of them
    /// positive. A single fan may not have more corners than this, as flushing cannot make more
    /// room.
    /// </summary>
    private const int MostCorners = 32000;

    private readonly SamplerState _smooth = new()
    {
        Filter = PictureStore.BestFilter,
        MaxAnisotropy = 16,
        AddressU = TextureAddressMode.Clamp,
        AddressV = TextureAddressMode.Clamp,
        MaxMipLevel = PictureStore.SmallerLevels,
        MipMapLevelOfDetailBias = -0.4f,
    };

    private readonly GraphicsDevice _device;
    private readonly Shader _flatShader;
    private readonly Shader[] _richShaders;
    private readonly Texture2D _noMask;
    private readonly FlatVertex[] _flat = new FlatVertex[MostCorners];
    /// <summary>
    /// A fan of n corners takes 3 * (n - 2) numbers, so three for each corner are enough for
    /// whatever mixture of fans fills the corner array.
    /// </summary>
    private readonly short[] _order = new short[MostCorners * 3];
    /// <summary>
    /// Stays empty until the first rich corners come, so that a program without effects or shaped
    /// masks does not pay for it.
    /// </summary>
    private RichVertex[] _rich = [];
    private Matrix4x4 _camera;
    private Texture2D? _texture;
    private Texture2D? _mask;
    private DepthStencilState _depth = DepthStencilState.None;
    private bool _isRich;
    private CostlyEffects _effects;
    private int _corners;
    private int _steps;

    public Batch(GraphicsDevice device)
    {
        _device = device;
        _flatShader = new Shader(device, new ShaderFile { Vertex = Shader.Read("flat.vert"), Pixel = Shader.Read("flat.frag") }
            .Matrix("camera").Texture("picture")
            .Input("place", VertexElementUsage.Position)
            .Input("color", VertexElementUsage.Color)
            .Input("pixel", VertexElementUsage.TextureCoordinate));
        // The place in the array is the number of the flags: 0 plain, 1 outline, 2 dissolve, 3
        // both. Flush picks the shader by that number, so another flag needs twice as many shaders
        // here.
        _richShaders = [.. Enumerable.Range(0, 4).Select(effects => NewRichShader(device, (CostlyEffects)effects))];
        // One opaque white pixel, bound when rich corners come without a mask, so that the shader
        // has something to read there.
        _noMask = new Texture2D(device, 1, 1);
        _noMask.SetData(new byte[] { 255, 255, 255, 255 });
    }

    /// <summary>Drawing calls since the start, for measurements.</summary>
    public int Calls { get; private set; }

    /// <summary>Begins a view of the world; <paramref name="camera"/> leads from the world to the picture.</summary>
    public void Begin(in Matrix4x4 camera, DepthStencilState depth)
    {
        // What waits belongs to the camera and depth state before, so it must be drawn before
        // these are replaced.
        Flush();
        _camera = camera;
        _depth = depth;
    }

    /// <summary>Room for a fan of corners, to be filled at once.</summary>
    public Span<FlatVertex> AddFlat(Texture2D texture, int corners)
    {
        // Flushing an empty batch does nothing, so the first call may pass here too. The mask and
        // effects may keep old values, because going back to rich corners passes through the other
        // branch anyway.
        if (_isRich || texture != _texture || _corners + corners > MostCorners)
        {
            Flush();
            _texture = texture;
            _isRich = false;
        }

        // The corners count as collected from here on, though the room still holds old values; a
        // flush before the caller has filled it would draw those.
        return _flat.AsSpan(AddFan(corners), corners);
    }

    /// <summary>As <see cref="AddFlat"/>, with effects or a mask.</summary>
    public Span<RichVertex> AddRich(Texture2D texture, Texture2D? mask, CostlyEffects effects, int corners)
    {
        if (!_isRich || texture != _texture || mask != _mask || effects != _effects || _corners + corners > MostCorners)
        {
            Flush();
            _texture = texture;
            _mask = mask;
            _effects = effects;
            _isRich = true;
            if (_rich.Length == 0)
                _rich = new RichVertex[MostCorners];
        }

        return _rich.AsSpan(AddFan(corners), corners);
    }

    /// <summary>Draws what was collected.</summary>
    public void Flush()
    {
        // With nothing collected, neither the device nor the count of calls is touched.
        if (_corners == 0)
            return;
        var shader = _isRich ? _richShaders[(int)_effects] : _flatShader;
        shader.Set("camera", _camera);
        shader.Set("picture", _texture!);
        if (_isRich)
            shader.Set("mask", _mask ?? _noMask);
        shader.Apply();
        // This state expects colours already multiplied with their alpha: it adds the source as it
        // is and weakens what lies behind by 1 - alpha. A corner with alpha 0 therefore just adds
        // light.
        _device.BlendState = BlendState.AlphaBlend;
        _device.DepthStencilState = _depth;
        // Mirrored objects turn the direction of their corners round and would vanish if back
        // faces were left out.
        _device.RasterizerState = RasterizerState.CullNone;
        _device.SamplerStates[0] = _smooth;
        if (_isRich)
            _device.SamplerStates[MaskPlace] = SamplerState.LinearClamp;
        if (_isRich)
            _device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, _rich, 0, _corners, _order, 0, _steps / 3);
        else
            _device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, _flat, 0, _corners, _order, 0, _steps / 3);
        Calls++;
        // The texture and kind are kept, so more corners of the same sort go on collecting from
        // the start of the arrays.
        _corners = 0;
        _steps = 0;
    }

    public void Dispose()
    {
        _flatShader.Dispose();
        foreach (var shader in _richShaders)
            shader.Dispose();
        _noMask.Dispose();
        _smooth.Dispose();
    }

    private static Shader NewRichShader(GraphicsDevice device, CostlyEffects effects)
    {
        // The definitions go before the shader's text and switch its parts on. For Outline |
        // Dissolve both lines are put in front, for None nothing.
        var parts = (effects.HasFlag(CostlyEffects.Outline) ? "#define OUTLINE\n" : "") + (effects.HasFlag(CostlyEffects.Dissolve) ? "#define DISSOLVE\n" : "");
        return new Shader(device, new ShaderFile { Vertex = Shader.Read("rich.vert"), Pixel = parts + Shader.Read("rich.frag") }
            .Matrix("camera").Texture("picture").Texture("mask")
            .Input("place", VertexElementUsage.Position)
            .Input("color", VertexElementUsage.Color)
            .Input("pixel", VertexElementUsage.TextureCoordinate)
            .Input("flash", VertexElementUsage.Color, 1)
            .Input("outline", VertexElementUsage.Color, 2)
            .Input("bounds", VertexElementUsage.TextureCoordinate, 1)
            .Input("strength", VertexElementUsage.TextureCoordinate, 2)
            .Input("cut", VertexElementUsage.TextureCoordinate, 3));
    }

    /// <summary>
    /// Writes the triangles of a fan around its first corner, which covers the shape properly when
    /// it is convex. With 4 corners waiting and 5 to come, these are (4, 5, 6), (4, 6, 7) and (4,
    /// 7, 8), and the result is 4.
    /// </summary>
    private int AddFan(int corners)
    {
        var first = _corners;
        for (var i = 2; i < corners; i++)
        {
            _order[_steps++] = (short)first;
            _order[_steps++] = (short)(first + i - 1);
            _order[_steps++] = (short)(first + i);
        }

        _corners += corners;
        return first;
    }
}
