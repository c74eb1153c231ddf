using Vyr.Engine;
using Vyr.Hub;

namespace MapSpace;

// Names of places give way to the buttons that lie over the map.
public sealed partial class MapScreen
{
    private void ClearNames()
    {
        var buttons = TopStatusBar.Instance.OrNone()?.MapBtnArea is { IsActiveInScene: true } area ? area.GetAllBelow<Graphic>() : [];
        Rect[] covers = [.. buttons.Select(part => Pointer.ToScreen(part.Object, part.Box.Rect))];
        foreach (var point in m_MapRemainPoints)
            point.ShowName(covers);
    }
}
