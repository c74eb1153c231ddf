/*
 * Fills a map point from a hunting area and passes taps on to ClickAction, which may be unset.
 * Without an area, SetData logs an error and leaves the point as it was.
 */
using GameCore.MapGameCore;
using Vyr.Engine;

namespace MapSpace;

/// <summary>A hunting ground on the page of the hunting season.</summary>
public sealed class StagePoint : MapPoint
{
    private const string IconPath = "GUI_Pic/HuntingSeacon/";

    [Wired(".")] private PointerEvents Events = null!;

    public Action<StagePoint, bool, bool>? ClickAction { get; set; }

    /// <param name="reference">What it tilts with.</param>
    public void SetData(PointType type, StageAreaSetting? area, SceneObject reference, SceneObject nameParent)
    {
        if (area == null)
        {
            EngineLog.Error("xml stage area is null");
            return;
        }

        (XmlStageArea, PointName, m_ReferenceObj) = (area, area.Name, reference);
        // Place tilts the point at once by m_ReferenceObj, so that field has to be set before.
        Place(type, area.Id, area.Name, PlaceOf(area), area.RotationX);
        // A missing picture leaves the icon without a sprite.
        Icon.Sprite = Asset.Exists<Sprite>(IconPath + area.PointPic) ? Asset.Load<Sprite>(IconPath + area.PointPic) : null;
        NameArea.SetParent(nameParent);
    }

    protected override void OnCreated() => Events.Clicked = _ => ClickAction?.Invoke(this, false, true);
}
