using Vyr.Engine;
using Vyr.Hub;

namespace MapSpace;

// Names of places give way to the buttons that lie over the map.
public sealed partial class MapScreen
{
    private void ClearNames()
    {
        var buttons = TopStatusBar.Instance.OrNone()?.MapBtnArea;
        foreach (var point in m_MapRemainPoints)
            point.ShowName(buttons is not { IsActiveInScene: true } || !Covers(buttons, point.NameOnScreen));
    }

    /// <summary>Runs in every frame, so it gathers no lists.</summary>
    private static bool Covers(SceneObject part, Rect name)
    {
        if (!part.Active)
            return false;
        if (part.Get<Graphic>() is { } graphic && Pointer.ToScreen(part, graphic.Box.Rect).Overlap(name) is { Width: > 0, Height: > 0 })
            return true;
        for (var i = 0; i < part.Children.Count; i++)
        {
            if (Covers(part.Children[i], name))
                return true;
        }

        return false;
    }
}
