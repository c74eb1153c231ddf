using System.Numerics;

namespace Vyr.Engine;

/// <summary>Finds what hides things that were written before it, and keeps clicks from them. Code may hide what has a name.</summary>
internal static class Veils
{
    /// <summary>How much larger than what holds it is more than a frame.</summary>
    private const float More = 100;

    /// <summary>The share of a thing that must be covered. Boxes are mostly larger than what they show.</summary>
    private const float Most = 0.9f;

    public static IEnumerable<LayoutProblem> Find(IEnumerable<CompiledObject> roots, AssetSource pictures) =>
        from holder in roots.SelectMany(root => root.Below().Prepend(root))
        from veil in holder.Children.Where(child => child is { IsActive: true, Place: not null } && child.Find(typeof(Image)) != null)
        let covered = holder.Children.TakeWhile(child => child != veil).SelectMany(PartsOf).FirstOrDefault(part => KeepsClicksFrom(veil, part) || Hides(veil, part, pictures))
        where covered != null
        let isPressed = IsPressed(covered)
        let cure = isPressed && veil.Find(typeof(Control)) == null && !IsFull(veil.Source["Sprite"], pictures) ? ", or give it IsPointerTarget=\"false\"" : ""
        select veil.Source.Problem($"This <{veil.Source.Name}> lies over '{NameOf(covered)}', which nobody can {(isPressed ? "press" : "read")} then. Write it before that, or elsewhere{cure}.", isError: false);

    /// <summary>What is shown from the beginning; the rest may come later, when it is meant to cover.</summary>
    private static IEnumerable<CompiledObject> PartsOf(CompiledObject made) => made.IsActive ? made.Children.SelectMany(PartsOf).Prepend(made) : [];

    private static string NameOf(CompiledObject part) =>
        part.Label == null && part.Find(typeof(Text))?.ValueOf(nameof(Text.Content)) is string words ? words : RoomCheck.OwnerOf(part).Name;

    /// <summary>What only shows a value may have a frame or a shine over it, and a veil only keeps clicks from what lies behind.</summary>
    internal static bool IsPressed(CompiledObject part) =>
        part.Label != null && part.Find(typeof(Control)) is { } control && control.ValueOf(nameof(Slider.IsReadOnly)) is not true && !IsVeil(part);

    private static bool KeepsClicksFrom(CompiledObject veil, CompiledObject part) =>
        IsPressed(part) && veil.Find(typeof(Image))!.ValueOf(nameof(Graphic.IsPointerTarget)) is not false
        && (IsVeil(veil) || (veil.Find(typeof(Control)) == null && (veil.Label == null ? Covers(veil, part) : IsBackground(veil))));

    /// <summary>Code gives it a picture, and may hide what covers one button, but hardly what covers a whole view.</summary>
    private static bool IsBackground(CompiledObject made) =>
        made.Find(typeof(Image))!.ValueOf(nameof(Image.Sprite)) == null && FillsBy(made) >= 0
        && made.Parent!.Children[^1] == made && made.Parent.Children.SelectMany(PartsOf).Count(IsPressed) > 1;

    /// <summary>Frames are hollow, shines let things through, and what moves may go away. A style may bring a caption that stays empty.</summary>
    private static bool Hides(CompiledObject veil, CompiledObject text, AssetSource pictures) =>
        text.Find(typeof(Text)) != null && !StyleSheet.Holds(text.Source)
        && veil.Label == null && !veil.Components.Exists(component => component.Source != veil.Source) && Covers(veil, text)
        && veil.Find(typeof(Image))!.ValueOf(nameof(Graphic.Color)) is null or Color { A: 1 } && IsFull(veil.Source["Sprite"], pictures);

    private static bool IsVeil(CompiledObject made) => FillsBy(made) > More;

    private static bool Covers(CompiledObject veil, CompiledObject part)
    {
        if (KnownArea.Of(veil) is not { } area || KnownArea.Of(part) is not { Width: > 0, Height: > 0 } own)
            return FillsBy(veil) >= 0 && IsPressed(part);
        var shared = area.Overlap(own).Size / own.Size;
        return shared.X * shared.Y >= Most;
    }

    /// <summary>How much larger it is than what holds it, if it fills that.</summary>
    private static float FillsBy(CompiledObject made) =>
        made.Place is { } place && place.AnchorMin == Vector2.Zero && place.AnchorMax == Vector2.One ? MathF.Min(place.SizeDelta.X, place.SizeDelta.Y) : float.NegativeInfinity;

    /// <summary>Whether nothing can be seen through a picture. A sign, or a line that strikes words out, leaves gaps.</summary>
    private static bool IsFull(string? name, AssetSource pictures)
    {
        if (name == Sprite.Plain.Name)
            return true;
        if (!AssetPath.TryNormalize(name, out var key) || Asset.Find([pictures], key, typeof(Sprite))?.Load(typeof(Sprite)) is not Sprite { Picture: var picture, Source: var area })
            return false;
        float[] shares = [0.2f, 0.5f, 0.8f];
        return Array.TrueForAll(shares, x => Array.TrueForAll(shares, y => AlphaAt(area.Min + (area.Size * new Vector2(x, y))) > byte.MaxValue * Most));

        byte AlphaAt(Vector2 place) => picture.Pixels[((((int)place.Y * picture.Width) + (int)place.X) * 4) + 3];
    }
}
