using System.Numerics;
using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>The shadow of somebody in a village. What the row leaves open stays as the layout has it.</summary>
public sealed class NpcShadow : Component
{
    [Wired(".")] private Image ShadowPic = null!;
    [Wired(".")] private Box _box = null!;

    private (Vector2 Size, float Alpha)? _usual;

    public void Show(NpcObj row)
    {
        var usual = _usual ??= (_box.Size, ShadowPic.Color.A);
        Object.Active = row.ShowShadow;
        _box.AnchoredPosition = PairOf(row.ShadowOffset);
        _box.Size = row.ShadowSize.Length > 0 ? PairOf(row.ShadowSize) : usual.Size;
        ShadowPic.Color = ShadowPic.Color with { A = row.ShadowAlpha != 0 ? row.ShadowAlpha / 100f : usual.Alpha };
    }

    private static Vector2 PairOf(int[] values) => new(values.ElementAtOrDefault(0), values.ElementAtOrDefault(1));
}
