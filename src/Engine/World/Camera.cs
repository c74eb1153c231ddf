using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Draws the world as seen from its object, looking along z. Points of the screen are in design units from the window's
/// centre, like those of the pointer; their z is the distance along the camera's axis.
/// </summary>
public sealed class Camera : Component
{
    private static readonly List<Camera> Running = [];

    public bool IsOrthographic { get; set; } = true;

    /// <summary>Half the height of what an orthographic camera sees.</summary>
    public float Size { get; set; } = 5;

    /// <summary>The angle from the lower to the upper edge of what a perspective camera sees, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    public float Near { get; set; } = 0.3f;

    public float Far { get; set; } = 1000;

    /// <summary>Cameras with higher orders draw over those with lower ones.</summary>
    public int Order { get; set; }

    /// <summary>The layers that it draws; see <see cref="Layers.Mask"/>.</summary>
    public int LayerMask { get; set; } = ~0;

    public CameraClear Clear { get; set; } = CameraClear.Sky;

    /// <summary>What <see cref="CameraClear.Color"/> clears with, and the top of the sky.</summary>
    public Color Background { get; set; } = Color.Parse("#6FA8DC");

    /// <summary>The sky at the lower edge.</summary>
    public Color Horizon { get; set; } = Color.Parse("#E8F1F8");

    /// <summary>How strongly figures and canvases shine through solid meshes before them; 0 for not at all.</summary>
    public float HiddenAlpha { get; set; }

    /// <summary>Its grey and its flash lie on the sky, on meshes, and on all else that has no effect of its own.</summary>
    public GraphicEffect? Effect { get; set; }

    /// <summary>Whether it draws a <see cref="DepthPicture"/> in each frame.</summary>
    public bool DrawsDepth { get; set; }

    /// <summary>
    /// How far away the solid meshes are, from black at the camera to white at <see cref="Far"/>. It can be shown like any
    /// picture, but lies only on the GPU. None until a frame was drawn; another one when the window's size has changed.
    /// </summary>
    public Picture? DepthPicture { get; internal set; }

    /// <summary>The part of the window that it fills, in shares from the lower left.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>The cameras that draw, first drawn first.</summary>
    public static IReadOnlyList<Camera> All
    {
        get
        {
            // Few and nearly always in order already; insertion keeps the order of equals.
            for (var i = 1; i < Running.Count; i++)
            {
                for (var at = i; at > 0 && Running[at - 1].Order > Running[at].Order; at--)
                    (Running[at - 1], Running[at]) = (Running[at], Running[at - 1]);
            }

            return Running;
        }
    }

    public float Aspect => Screen.Size.X * Viewport.Width / (Screen.Size.Y * Viewport.Height);

    /// <summary>From the world to the camera's own space, whatever its object's scale.</summary>
    public Matrix4x4 View
    {
        get
        {
            var turnBack = Quaternion.Conjugate(Object.Rotation);
            return Matrix4x4.CreateTranslation(-Object.Position) * Matrix4x4.CreateFromQuaternion(turnBack);
        }
    }

    /// <summary>From the camera's space to -1…1 across and up, and 0…1 from near to far.</summary>
    public Matrix4x4 Projection => IsOrthographic
        ? Matrix4x4.CreateOrthographicLeftHanded(Size * 2 * Aspect, Size * 2, Near, Far)
        : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(FieldOfView * MathF.PI / 180, Aspect, MathF.Max(Near, 0.001f), Far);

    /// <summary>The camera that draws a layer above all others, if any does.</summary>
    internal static Camera? LastOf(int layer)
    {
        for (var i = All.Count - 1; i >= 0; i--)
        {
            if (All[i].Draws(layer))
                return All[i];
        }

        return null;
    }

    /// <summary>How much of the world it sees from bottom to top at a distance.</summary>
    public float HeightAt(float distance) =>
        IsOrthographic ? Size * 2 : 2 * distance * MathF.Tan(FieldOfView * MathF.PI / 360);

    public bool Draws(int layer) => (LayerMask & (1 << layer)) != 0;

    /// <summary>Whether a point of the screen lies in the part of the window that it fills.</summary>
    public bool Fills(Vector2 point) => ScreenArea.Contains(point);

    /// <summary>Where a place of the world appears on the screen.</summary>
    public Vector3 ToScreen(Vector3 place)
    {
        var share = ToViewport(place);
        var area = ScreenArea;
        return new Vector3(area.Min + new Vector2(share.X, share.Y) * area.Size, share.Z);
    }

    /// <summary>Where a place of the world appears in the camera's picture, in shares from its lower left.</summary>
    public Vector3 ToViewport(Vector3 place)
    {
        var seen = Vector3.Transform(place, View);
        var flat = Vector4.Transform(new Vector4(seen, 1), Projection);
        // A place beside the camera's eye has no picture; far out is where nobody looks for it.
        var w = MathF.Abs(flat.W) < 1e-6f ? 1e-6f : flat.W;
        return new Vector3(flat.X / w / 2 + 0.5f, flat.Y / w / 2 + 0.5f, seen.Z);
    }

    /// <summary>The place of the world that a point of the screen shows at the distance given by its z.</summary>
    public Vector3 ToWorld(Vector3 point)
    {
        var ray = RayThrough(new Vector2(point.X, point.Y));
        return ray.At((point.Z - StartOf(ray)) / Vector3.Dot(ray.Direction, Object.Forward));
    }

    /// <summary>All places that a point of the screen shows, nearest first.</summary>
    public Ray RayThrough(Vector2 point)
    {
        var area = ScreenArea;
        var share = (point - area.Min) / area.Size * 2 - Vector2.One;
        var height = IsOrthographic ? Size : MathF.Tan(FieldOfView * MathF.PI / 360);
        var across = new Vector3(share.X * height * Aspect, share.Y * height, 0);
        var (origin, direction) = IsOrthographic ? (across + new Vector3(0, 0, Near), Vector3.UnitZ) : (Vector3.Zero, Vector3.Normalize(across + Vector3.UnitZ));
        var rotation = Object.Rotation;
        return new Ray(Object.Position + Vector3.Transform(origin, rotation), Vector3.Transform(direction, rotation));
    }

    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled() => Running.Remove(this);

    private Rect ScreenArea => new((Viewport.Min - new Vector2(0.5f)) * Screen.Size, Viewport.Size * Screen.Size);

    private float StartOf(Ray ray) => Vector3.Dot(ray.Origin - Object.Position, Object.Forward);
}
