using System.Numerics;

namespace Vyr.Engine;

/// <summary>
/// Where the object stands. Left-handed: x to the right, y up, z forward. Euler angles in degrees, applied about fixed
/// axes in the order z, x, y. An object with a <see cref="Engine.Box"/> takes its place from there.
/// </summary>
public sealed partial class SceneObject
{
    private Vector3 _localPosition;
    private Quaternion _localRotation = Quaternion.Identity;
    private Vector3 _localScale = Vector3.One;
    private Matrix4x4 _world = Matrix4x4.Identity;
    private bool _worldIsOld = true;

    public Vector3 LocalPosition
    {
        get => Box == null ? _localPosition : new Vector3(Box.PlaceInParent, _localPosition.Z);
        set
        {
            if (Box != null)
                Box.PlaceInParent = new Vector2(value.X, value.Y);
            if (_localPosition == value)
                return;
            // Smaller z stands in front among siblings of the user interface.
            if (Box != null && Parent?.Box != null && _localPosition.Z != value.Z)
                Changes.Structure++;
            _localPosition = value;
            InvalidatePlace();
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            if (_localRotation == value)
                return;
            _localRotation = value;
            InvalidatePlace();
        }
    }

    /// <summary>Read back as 0 ≤ angle &lt; 360.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.Of(_localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    /// <summary>A negative part mirrors.</summary>
    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            if (_localScale == value)
                return;
            _localScale = value;
            InvalidatePlace();
        }
    }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null ? value : Vector3.Transform(value, Parent.ToLocal);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _localRotation : Parent.Rotation * _localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    public Vector3 WorldAngles
    {
        get => Angles.Of(Rotation);
        set => Rotation = Angles.ToRotation(value);
    }

    /// <summary>Scale against the world, as far as one exists: rotated scales above don't show.</summary>
    public Vector3 Scale
    {
        get => Parent == null ? _localScale : Parent.Scale * _localScale;
        set
        {
            var above = Parent?.Scale ?? Vector3.One;
            LocalScale = new Vector3(Divide(value.X, above.X), Divide(value.Y, above.Y), Divide(value.Z, above.Z));
        }
    }

    /// <summary>From this object's space to the world's.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (_worldIsOld)
            {
                _world = Matrix4x4.CreateScale(_localScale)
                    * Matrix4x4.CreateFromQuaternion(_localRotation)
                    * Matrix4x4.CreateTranslation(LocalPosition);
                if (Parent != null)
                    _world *= Parent.World;
                _worldIsOld = false;
            }

            return _world;
        }
    }

    /// <summary>From the world's space to this object's. The identity where a scale of 0 leaves no way back.</summary>
    public Matrix4x4 ToLocal => Matrix4x4.Invert(World, out var inverse) ? inverse : Matrix4x4.Identity;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    internal void InvalidatePlace()
    {
        // What is old has only old things below it, so the walk can end there.
        if (_worldIsOld && (Box == null || Box.IsOld))
            return;
        Changes.Places++;
        _worldIsOld = true;
        if (Box != null)
            Box.IsOld = true;
        foreach (var child in _children)
            child.InvalidatePlace();
    }

    private static float Divide(float value, float by) => by == 0 ? 0 : value / by;
}
