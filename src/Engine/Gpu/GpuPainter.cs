/*
 * Turns what a graphic draws into corners in the world, cuts them to its masks and fills the batch
 * with them. Begin sets the view; each graphic then passes through DrawAt, which stores its place,
 * alpha, effect and glow in fields and calls graphic.Draw. That calls back into the Draw overloads
 * here, which read these fields and so have a meaning just during that call. Corners go on through
 * Add, as flat ones or, with an effect or a shaped mask, as rich ones. Meshes skip all this and go
 * to MeshDrawing.
 */
using System.Numerics;
using Microsoft.Xna.Framework.Graphics;

namespace Vyr.Engine;

/// <summary>Brings what graphics draw to where they stand, cuts it to their masks and hands it to the batch.</summary>
internal sealed class GpuPainter(Batch batch, PictureStore pictures, MeshDrawing meshes) : Painter
{
    // Pixels by which the GPU may miss an edge; without them, parts that touch show a line between them.
    private static readonly Vector4 Rounding = new(-0.05f, -0.05f, 0.05f, 0.05f);

    private readonly Clip _clip = new();
    private Corner[] _corners = new Corner[4];
    private ViewAxes _view;
    private Matrix4x4 _place;
    private Matrix4x4 _toPixels;
    private Matrix4x4 _worldToPixels;
    private float _alpha;
    private GraphicEffect? _effect;
    /// <summary>
    /// Null until a graphic asks for PixelScale; DrawAt resets it because the scale depends on
    /// where the graphic stands.
    /// </summary>
    private float? _pixelScale;
    private Vector4 _bounds;
    private Vector2 _outline;
    private bool _glows;

    public override float PixelScale => _pixelScale ??= MeasureScale();

    public override ViewAxes View => _view;

    /// <summary>Begins a view or a frame: masks may have moved.</summary>
    /// <param name="worldToPixels">From the world to pixels of the picture, counted from its top left corner.</param>
    public void Begin(in Matrix4x4 worldToPixels, ViewAxes view)
    {
        _view = view;
        _worldToPixels = worldToPixels;
        // Clip keeps its planes while the mask stays the same, so without this a mask that moved
        // would still cut at its old place.
        _clip.Clear();
    }

    public void Draw(Graphic graphic, float alpha, Mask? mask, GraphicEffect? groupEffect = null) =>
        DrawAt(graphic.Object.World, graphic, alpha, mask, groupEffect);

    /// <summary>Draws the graphic in its own space, wherever its object stands.</summary>
    public void DrawAlone(Graphic graphic) => DrawAt(Matrix4x4.Identity, graphic, 1, null, null);

    private void DrawAt(in Matrix4x4 place, Graphic graphic, float alpha, Mask? mask, GraphicEffect? groupEffect)
    {
        _place = place;
        _toPixels = _place * _worldToPixels;
        _pixelScale = null;
        _alpha = alpha;
        // The graphic's own effect replaces that of the group; the two are not mixed.
        _effect = graphic.ShownEffect ?? groupEffect;
        _glows = graphic.Material is { Glows: true };
        _clip.Set(mask);
        // Corners handed to the batch before an error stay there and are still drawn; the other
        // graphics go on.
        try
        {
            graphic.Draw(this);
        }
        catch (Exception error)
        {
            // It would fail again in every frame.
            Guard.Report(graphic, error);
            graphic.Enabled = false;
        }
    }

    public override void Draw(Picture picture, Rect source, Rect target, Color color)
    {
        var slot = pictures.Get(picture);
        // Taken before the outline widens the source, so the bounds enclose the picture's own
        // pixels and not the added rim.
        _bounds = BoundsOf(slot, source);
        _outline = default;
        if (_effect is { OutlineWidth: > 0 } outlined && target.Width != 0 && target.Height != 0)
        {
            // The line needs room around the shape.
            var width = new Vector2(outlined.OutlineWidth);
            // The width counts in units of the target and is converted to pixels of the source.
            // With width 2, a source of 64 and a target of 32 this gives 4: the source grows to 72
            // and the target to 36, so the scale stays 2. A target of size 0 would divide by zero,
            // hence the check above.
            var pixels = width * source.Size / Vector2.Abs(target.Size);
            // A mirrored target has a negative size, and its edges must move the other way to
            // grow. For a width of -32 and a line of 2, Min moves by +2 and the size becomes -36.
            var edge = Vector2.CopySign(width, target.Size);
            source = new Rect(source.Min - pixels, source.Size + pixels * 2);
            target = new Rect(target.Min - edge, target.Size + edge * 2);
            _outline = pixels * new Vector2(slot.PixelWidth, slot.PixelHeight);
        }

        var tint = new Vector4(color.R, color.G, color.B, color.A * _alpha);
        // The target's lower edge shows the source's lower edge, which has the larger pixel number.
        Put(slot, target.Min, new Vector2(source.Min.X, source.Max.Y), tint, 0);
        Put(slot, new Vector2(target.Max.X, target.Min.Y), source.Max, tint, 1);
        Put(slot, target.Max, new Vector2(source.Max.X, source.Min.Y), tint, 2);
        Put(slot, new Vector2(target.Min.X, target.Max.Y), source.Min, tint, 3);
        Add(slot.Texture, _corners);
    }

    public override void Draw(Picture picture, ReadOnlySpan<Vertex> corners)
    {
        var slot = pictures.Get(picture);
        _bounds = BoundsOf(slot, new Rect(0, 0, picture.Width, picture.Height));
        _outline = default;
        // Each triangle is cut and added by itself, since together they need not form a convex
        // shape. One or two corners left over at the end are ignored: 7 corners give 2 triangles.
        for (var i = 0; i + 2 < corners.Length; i += 3)
        {
            for (var j = 0; j < 3; j++)
            {
                var (place, pixel, color) = corners[i + j];
                Put(slot, place, pixel, new Vector4(color.R, color.G, color.B, color.A * _alpha), j);
            }

            Add(slot.Texture, _corners.AsSpan(0, 3));
        }
    }

    public override void Draw(Picture picture, ReadOnlySpan<WorldVertex> shape, bool glows = false)
    {
        var slot = pictures.Get(picture);
        _bounds = BoundsOf(slot, new Rect(0, 0, picture.Width, picture.Height));
        _outline = default;
        if (_corners.Length < shape.Length)
            _corners = new Corner[shape.Length];
        // These places are in the world already, so the graphic's own matrix is not applied. The
        // corners are taken as one flat, convex shape in order around its edge.
        for (var i = 0; i < shape.Length; i++)
        {
            var (place, pixel, color) = shape[i];
            _corners[i] = new Corner(place, PixelIn(slot, pixel), new Vector4(color.R, color.G, color.B, color.A * _alpha));
        }

        // The wish to glow holds for this shape alone; the graphic's own setting is put back for
        // its next call.
        var glowed = _glows;
        _glows |= glows;
        Add(slot.Texture, _corners.AsSpan(0, shape.Length));
        _glows = glowed;
    }

    internal override void Draw(MeshView mesh)
    {
        // What was collected before lies behind it.
        batch.Flush();
        // The mesh is drawn with the camera last given to MeshDrawing.Begin, not the one given to
        // this painter, so the two must match.
        meshes.Draw(mesh, _alpha);
    }

    /// <summary>
    /// Goes to pixels, rounds and goes back. With scale 2, offset 0.3 and w = 1, place 1 lies at
    /// pixel 2.3; rounded to 2, it returns as 0.85. Turned or tilted graphics keep their place, as
    /// their edges follow no row of pixels.
    /// </summary>
    public override Vector2 Snap(Vector2 place)
    {
        var m = _toPixels;
        if (!IsUpright(m))
            return place;
        var w = m.M44;
        var pixel = new Vector2((place.X * m.M11 + m.M41) / w, (place.Y * m.M22 + m.M42) / w);
        return new Vector2((MathF.Round(pixel.X) * w - m.M41) / m.M11, (MathF.Round(pixel.Y) * w - m.M42) / m.M22);
    }

    /// <summary>
    /// True without noticeable turning or perspective. The last three tests protect the divisions
    /// in Snap.
    /// </summary>
    private static bool IsUpright(in Matrix4x4 m) =>
        MathF.Abs(m.M12) + MathF.Abs(m.M21) < 1e-4f * (MathF.Abs(m.M11) + MathF.Abs(m.M22)) && MathF.Abs(m.M14) + MathF.Abs(m.M24) < 1e-6f
        && m.M11 != 0 && m.M22 != 0 && m.M44 != 0;

    /// <summary>
    /// The bounds as parts of the texture. For a slot at 10 and a source from 0 to 16 they run from
    /// pixel 9.95 to 26.05 before the scaling.
    /// </summary>
    private static Vector4 BoundsOf(PictureSlot slot, Rect source) =>
        (new Vector4(slot.X + source.Min.X, slot.Y + source.Min.Y, slot.X + source.Max.X, slot.Y + source.Max.Y) + Rounding)
        * new Vector4(slot.PixelWidth, slot.PixelHeight, slot.PixelWidth, slot.PixelHeight);

    private float MeasureScale()
    {
        var m = _toPixels;
        var here = m.M44 == 0 ? 1 : m.M44;
        // The longer of the two axes counts. If the graphic is not upright, the result goes to the
        // nearest half power of two: 1.3 becomes about 1.41.
        var scale = MathF.Max(new Vector2(m.M11, m.M12).Length(), new Vector2(m.M21, m.M22).Length()) / MathF.Abs(here);
        // What turns or comes nearer changes its scale in every frame; steps let it keep the pixels it made.
        return IsUpright(m) || scale == 0 ? scale : MathF.Pow(2, MathF.Round(MathF.Log2(scale) * 2) / 2);
    }

    /// <summary>
    /// Graphics are flat in their own space, so z is 0 and the third row of the matrix is left out.
    /// </summary>
    private void Put(PictureSlot slot, Vector2 place, Vector2 pixel, Vector4 tint, int corner) => _corners[corner] = new Corner(
        new Vector3(
            place.X * _place.M11 + place.Y * _place.M21 + _place.M41,
            place.X * _place.M12 + place.Y * _place.M22 + _place.M42,
            place.X * _place.M13 + place.Y * _place.M23 + _place.M43),
        PixelIn(slot, pixel),
        tint);

    private static Vector2 PixelIn(PictureSlot slot, Vector2 pixel) =>
        new((slot.X + pixel.X) * slot.PixelWidth, (slot.Y + pixel.Y) * slot.PixelHeight);

    private void Add(Texture2D texture, ReadOnlySpan<Corner> corners)
    {
        corners = _clip.Cut(corners);
        // Cutting may leave nothing, and fewer than three corners have no area.
        if (corners.Length < 3)
            return;
        if (_effect != null || _clip.Shape != null)
        {
            AddRich(texture, corners);
            return;
        }

        var room = batch.AddFlat(texture, corners.Length);
        for (var i = 0; i < room.Length; i++)
            room[i] = Flatten(corners[i]);
    }

    private void AddRich(Texture2D texture, ReadOnlySpan<Corner> corners)
    {
        // Just the overload for a source and a target sets an outline; the others reset it, so
        // their shapes use the cheaper shader even if the effect has a line.
        var effects = (_outline != default ? CostlyEffects.Outline : 0) | (_effect?.Dissolve > 0 ? CostlyEffects.Dissolve : 0);
        var flash = _effect?.Flash ?? Color.Clear;
        var common = new RichVertex
        {
            Outline = (_effect?.OutlineColor ?? Color.Clear).Pack(),
            Bounds = _bounds,
            Strength = new Vector4(_effect?.Grey ?? 0, _effect?.Dissolve ?? 0, _outline.X, _outline.Y),
        };
        var room = batch.AddRich(texture, _clip.Shape, effects, corners.Length);
        for (var i = 0; i < room.Length; i++)
        {
            var place = new Vector4(corners[i].Place, 1);
            room[i] = common;
            room[i].Flat = Flatten(corners[i]);
            // The flash is multiplied with the corner's alpha like the other colours, so it fades
            // with the graphic; its own alpha goes along unchanged.
            room[i].Flash = Pack(new Vector4(new Vector3(flash.R, flash.G, flash.B) * corners[i].Color.W, flash.A));
            // Runs from 0 at the left and top edge of the mask's box to 1 at the right and bottom
            // one, wherever the box stands in the world.
            room[i].Cut = new Vector2(Vector4.Dot(_clip.ShapeAcross, place), Vector4.Dot(_clip.ShapeDown, place));
        }
    }

    private FlatVertex Flatten(in Corner corner)
    {
        // Multiplies alpha with itself too, which is why W is set afterwards. (1, 0.5, 0, 0.5)
        // becomes (0.5, 0.25, 0, 0.5), or alpha 0 if it glows.
        var color = corner.Color * corner.Color.W;
        // Without alpha of its own, light covers nothing and is only added.
        color.W = _glows ? 0 : corner.Color.W;
        return new FlatVertex { Place = corner.Place, Color = Pack(color), Pixel = corner.Pixel };
    }

    private static uint Pack(Vector4 color)
    {
        // The cast drops fractions, so the added half makes it round: 0.5 gives 128. Clamping
        // keeps each part within its byte; red is the lowest, so opaque red is 0xFF0000FF.
        var bytes = Vector4.Clamp(color, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | ((uint)bytes.Y << 8) | ((uint)bytes.Z << 16) | ((uint)bytes.W << 24);
    }
}
