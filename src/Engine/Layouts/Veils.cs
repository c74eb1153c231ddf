using System.Numerics;

namespace Vyr.Engine;

/// <summary>Finds what covers a whole window, and so keeps clicks from what was written before it. Code may hide what has a name.</summary>
internal static class Veils
{
    /// <summary>How much larger it is than what holds it. Frames are a little larger, too.</summary>
    private const float More = 100;

    public static IEnumerable<LayoutProblem> Find(IEnumerable<CompiledObject> roots) =>
        from holder in roots.SelectMany(root => root.Below().Prepend(root))
        from veil in holder.Children.Where(IsVeil)
        let covered = holder.Children.TakeWhile(child => child != veil).SelectMany(PartsOf).FirstOrDefault(part => IsPressed(part) && !IsVeil(part))
        where covered != null
        select veil.Source.Problem($"This <{veil.Source.Name}> lies over '{RoomCheck.OwnerOf(covered).Name}', which nobody can see or press then. Write it before that.", isError: false);

    /// <summary>What is shown from the beginning; the rest may come later, when it is meant to cover.</summary>
    private static IEnumerable<CompiledObject> PartsOf(CompiledObject made) => made.IsActive ? made.Children.SelectMany(PartsOf).Prepend(made) : [];

    /// <summary>What only shows a value may have a frame or a shine over it.</summary>
    private static bool IsPressed(CompiledObject part) => part.Label != null && part.Find(typeof(Control)) is { } control
        && !control.Values.Exists(value => value is { Member.Name: nameof(Slider.IsReadOnly), Value: true });

    private static bool IsVeil(CompiledObject made) =>
        made is { IsActive: true, Place: { } place } && place.AnchorMin == Vector2.Zero && place.AnchorMax == Vector2.One
        && MathF.Min(place.SizeDelta.X, place.SizeDelta.Y) is var more && (more > More || (more >= 0 && made.Label == null && made.Find(typeof(Control)) == null))
        && made.Find(typeof(Image)) is { } image
        && !image.Values.Exists(value => value is { Member.Name: nameof(Graphic.IsPointerTarget), Value: false });
}
