using System.Numerics;

namespace Vyr.Engine;

/// <summary>How a skeleton stands at one moment: at rest, with clips laid over it.</summary>
internal sealed class SkeletonPose(Skeleton skeleton)
{
    private readonly (Vector2 Move, float Turn, Vector2 Scale)[] _bones = new (Vector2, float, Vector2)[skeleton.Bones.Count];

    /// <summary>For each bone: from the figure at rest to the figure as it stands.</summary>
    public Matrix3x2[] Places { get; } = new Matrix3x2[skeleton.Bones.Count];

    public (Sprite? Sprite, Color Color)[] Slots { get; } = new (Sprite?, Color)[skeleton.Slots.Count];

    public void Rest()
    {
        Array.Fill(_bones, (Vector2.Zero, 0, Vector2.One));
        for (var i = 0; i < Slots.Length; i++)
            Slots[i] = (skeleton.Slots[i].Sprite, Color.White);
    }

    /// <summary>Adds a share of the clip's movements to those before it.</summary>
    public void Move(SkeletonClip clip, float time, float share)
    {
        foreach (var (target, property, keys) in clip.Changes)
        {
            var value = keys.At(time);
            if (property == SkeletonClip.Property.Move)
                _bones[target].Move += value.AsVector2() * share;
            else if (property == SkeletonClip.Property.Turn)
                _bones[target].Turn += value.X * share;
            else if (property == SkeletonClip.Property.Scale)
                _bones[target].Scale *= Vector2.Lerp(Vector2.One, value.AsVector2(), share);
        }
    }

    /// <summary>Puts the clip's pictures and colours in place of those before it.</summary>
    public void Dress(SkeletonClip clip, float time)
    {
        foreach (var (target, property, keys) in clip.Changes)
        {
            if (property == SkeletonClip.Property.Alpha)
                Slots[target].Color = Slots[target].Color.WithAlpha(keys.At(time).X);
            else if (property == SkeletonClip.Property.Color && keys.At(time) is var value)
                Slots[target].Color = new Color(value.X, value.Y, value.Z, value.W);
        }

        foreach (var (slot, keys) in clip.Pictures)
        {
            for (var i = 0; i < keys.Length && keys[i].Time <= time; i++)
                Slots[slot].Sprite = keys[i].Sprite;
        }
    }

    /// <summary>Lets each bone carry those that hang on it.</summary>
    public void Join()
    {
        for (var i = 0; i < _bones.Length; i++)
        {
            var (bone, (move, turn, scale)) = (skeleton.Bones[i], _bones[i]);
            var own = Matrix3x2.CreateScale(scale, bone.Joint) * Matrix3x2.CreateRotation(float.DegreesToRadians(turn), bone.Joint);
            own.Translation += move;
            Places[i] = bone.Parent < 0 ? own : own * Places[bone.Parent];
        }
    }
}
