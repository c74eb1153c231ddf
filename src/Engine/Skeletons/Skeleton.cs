using System.Numerics;

namespace Vyr.Engine;

/// <summary>A figure of drawn parts on bones, with the clips that move them. <see cref="SkeletonView"/> shows it.</summary>
public sealed class Skeleton(string name)
{
    public string Name { get; } = name;

    /// <summary>Each after its parent.</summary>
    internal List<Bone> Bones { get; } = [];

    /// <summary>From back to front.</summary>
    internal List<Slot> Slots { get; } = [];

    internal Dictionary<string, SkeletonClip> Clips { get; } = new(StringComparer.Ordinal);

    public bool Has(string clip) => Clips.ContainsKey(clip);

    /// <summary>The figure will be seen soon: its pictures come in the frames until then, not all at once with it.</summary>
    public void Announce() => Picture.Coming = new(Slots.Select(slot => slot.Sprite?.Picture).OfType<Picture>());

    public override string ToString() => Name;

    /// <param name="Parent">Its place among the bones; -1 for none.</param>
    /// <param name="Joint">The point of the figure at rest about which it turns and grows.</param>
    internal readonly record struct Bone(string Name, int Parent, Vector2 Joint);

    /// <param name="Place">Where the pivot of its sprite lies in the figure at rest.</param>
    internal readonly record struct Slot(string Name, int Bone, Vector2 Place, Sprite? Sprite);
}
