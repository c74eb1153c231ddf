using System.Numerics;
using Vyr.Engine;

namespace Vyr.Runtime;

/// <summary>Holds a perspective camera on a target from one of four sides, and zooms it.</summary>
public sealed class TouchCamera : Component
{
    public const float ZoomSpeed = 0.2f;
    public const float MinFieldOfView = 30;
    public const float MaxFieldOfView = 80;

    /// <summary>The first of the scenes, unless one is named.</summary>
    public Camera? Camera;

    public CameraFocusDirection m_FocusDirection = CameraFocusDirection.WS;
    public float dragSpeed = 1;

    private SceneObject? AppliedFocusTo;
    private CameraFocusDirection AppliedFocusDirection;
    private Vector2 dragOrigin;

    public SceneObject? FocusTo { get => field.OrNone(); set; }

    public CameraFocusDirection FocusDirection => m_FocusDirection;

    public float FieldOfView { get; set; }

    /// <summary>For an owner that shows buttons for the turns.</summary>
    public bool DisableOnGUI { get; set; }

    /// <summary>The name of the style for those buttons.</summary>
    public string ButtonStyle { get; set; } = "";

    public static CameraFocusDirection TurnLeft(CameraFocusDirection direction) => Turn(direction, 3);

    public static CameraFocusDirection TurnRight(CameraFocusDirection direction) => Turn(direction, 1);

    public static (Vector3 Offset, Quaternion Rotation) GetRelativeToTargetPosion(CameraFocusDirection direction) => direction switch
    {
        CameraFocusDirection.WN => (new(0, 24, -40), Angles.ToRotation(30, 0, 0)),
        CameraFocusDirection.EN => (new(-40, 24, 0), Angles.ToRotation(30, 90, 0)),
        CameraFocusDirection.ES => (new(0, 24, 40), Angles.ToRotation(30, 180, 0)),
        CameraFocusDirection.WS => (new(40, 24, 0), Angles.ToRotation(30, 270, 0)),
        _ => (Vector3.Zero, Quaternion.Identity),
    };

    public static float GetMouseWheelZoomFactor() => Pointer.Wheel.Y * (Keyboard.IsShiftHeld ? 6 : 2) * ZoomSpeed;

    /// <summary>Above 0 while exactly two fingers spread.</summary>
    public static float GetTouchZoomFactor() => Touches.All.Count == 2 ? Touches.Spread * ZoomSpeed : 0;

    public static SceneObject? FindComponentTransform<T>()
        where T : Component =>
        Scenes.All.Append(Scenes.Current).SelectMany(scene => scene.Roots).Select(root => root.GetBelow<T>()).FirstOrDefault(found => found != null)?.Object;

    public void ClickLeft()
    {
        m_FocusDirection = TurnLeft(m_FocusDirection);
        UpdateFocus();
    }

    public void ClickRight()
    {
        m_FocusDirection = TurnRight(m_FocusDirection);
        UpdateFocus();
    }

    /// <summary>Places the camera if target or side have changed; it doesn't follow a target that moves.</summary>
    public void UpdateFocus()
    {
        if (CameraFor(nameof(UpdateFocus)) is not { } camera || (FocusTo == AppliedFocusTo && m_FocusDirection == AppliedFocusDirection))
            return;
        AppliedFocusTo = FocusTo;
        if (FocusTo == null)
            return;
        var (offset, rotation) = GetRelativeToTargetPosion(m_FocusDirection);
        (camera.Object.Position, camera.Object.Rotation, AppliedFocusDirection) = (FocusTo.Position + offset, rotation, m_FocusDirection);
    }

    public void UpdateZoom(float fieldOfView)
    {
        if (CameraFor(nameof(UpdateZoom)) is { } camera)
            camera.FieldOfView = FieldOfView = Math.Clamp(fieldOfView, MinFieldOfView, MaxFieldOfView);
    }

    public void UpdateZoomHandheld() => ZoomBy(-GetTouchZoomFactor());

    public void UpdateZoomStandalone() => ZoomBy(GetMouseWheelZoomFactor());

    /// <summary>Called every frame, it lets the camera drift for as long as the pointer is held away from where it was pressed.</summary>
    public void UpdateDragCamera()
    {
        if (CameraFor(nameof(UpdateDragCamera)) is not { } camera)
            return;
        if (Pointer.WasPressed)
            dragOrigin = Pointer.Position;
        if (!Pointer.IsDown)
            return;
        var move = Vector3.Transform(new Vector3(Pointer.Position - dragOrigin, 0), camera.Object.Rotation);
        camera.Object.Position += new Vector3(move.X, 0, move.Y) * dragSpeed;
    }

    protected override void OnCreated()
    {
        Camera ??= FindComponentTransform<Camera>()?.Get<Camera>();
        FieldOfView = Camera?.FieldOfView ?? 50;
    }

    protected override void OnStart()
    {
        if (Camera.Alive())
            UpdateZoom(Camera.FieldOfView);
    }

    protected override void OnFixedStep() => UpdateFocus();

    protected override void OnUpdate()
    {
        // Not in the fixed step, which would count a frame's movement twice, or not at all.
        UpdateZoomHandheld();
        UpdateZoomStandalone();
        if (FocusTo != null && Keyboard.WasPressed(Key.Space))
            EngineLog.Info($"Update position = {Object.Position}");
    }

    private static CameraFocusDirection Turn(CameraFocusDirection direction, int quarters) =>
        direction is >= CameraFocusDirection.WN and <= CameraFocusDirection.WS
            ? CameraFocusDirection.WN + (direction - CameraFocusDirection.WN + quarters) % 4
            : CameraFocusDirection.None;

    private void ZoomBy(float degrees)
    {
        if (degrees != 0)
            UpdateZoom(FieldOfView + degrees);
    }

    private Camera? CameraFor(string step)
    {
        if (!Camera.Alive())
            EngineLog.Warning($"{{ {step} = Camera is null. }}");
        return Camera.OrNone();
    }
}
