using System.Numerics;

namespace Vyr.Engine;

/// <summary>Where a box of a layout lies on the screen, if its layout alone tells: no row places it, and no content decides on its size.</summary>
internal static class KnownArea
{
    public static Rect Screen { get; } = new(-Engine.Screen.Reference / 2, Engine.Screen.Reference);

    public static Rect? Of(CompiledObject? made)
    {
        if (made == null)
            return Screen;
        if (made is not { Place: { Natural: (null, null) } place, Position: null, Angles: null, Scale: null } || Of(made.Parent) is not { } holder
            || (!place.StandsFree && made.Parent?.Find(typeof(Arranger)) != null))
            return null;
        var size = (holder.Size * (place.AnchorMax - place.AnchorMin)) + place.SizeDelta;
        return size is { X: >= 0, Y: >= 0 } ? new Rect(holder.Min + (holder.Size * place.AnchorMin) + place.Position - (place.Pivot * place.SizeDelta), size) : null;
    }
}
