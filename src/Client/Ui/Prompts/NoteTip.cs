using System.Numerics;
using Vyr.Engine;

namespace Vyr.Ui;

/// <summary>A few words beside the row or cell that was clicked. The next click takes them away.</summary>
[Window("GUI/Tip/NoteTip")]
public sealed class NoteTip : Popup
{
    private const float Gap = 8;

    [Wired] private Box TipObj = null!;
    [Wired] private Text TipContent = null!;

    /// <summary>Opens it below the thing that it speaks of, or above where there is no room.</summary>
    public static NoteTip? Show(SceneObject about, string text)
    {
        if (WindowHost.Open<NoteTip>() is not { } tip)
            return null;
        tip.TipContent.Content = text.Trim();
        Arranging.Now();
        tip.StandBy(about);
        return tip;
    }

    private void StandBy(SceneObject about)
    {
        var (rect, toHere) = (about.Box!.Rect, about.World * Object.ToLocal);
        var (low, high) = (Vector2.Transform(rect.Min, toHere), Vector2.Transform(rect.Max, toHere));
        var reach = (TipObj.Size / 2) + new Vector2(Gap);
        var room = Vector2.Max((Box.Size / 2) - reach, Vector2.Zero);
        var y = low.Y - reach.Y >= -room.Y ? low.Y - reach.Y : high.Y + reach.Y;
        TipObj.AnchoredPosition = Vector2.Clamp(new((low.X + high.X) / 2, y), -room, room);
    }
}
