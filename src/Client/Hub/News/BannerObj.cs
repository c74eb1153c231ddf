/*
 * Fills one list cell from a banner: its type picks the text area to show, and a press runs the
 * action that the caller hands in.
 */
using GameCore.BannerGameCore;
using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>One entry of the news board.</summary>
public sealed class BannerObj : Component
{
    [Wired] private Button ClickBtn = null!;
    [Wired] private SceneObject AnnArea = null!;
    [Wired] private Text AnnTitle = null!;
    [Wired] private Text AnnSubTitle = null!;
    [Wired] private SceneObject EventArea = null!;
    [Wired] private Text EventTitle = null!;
    [Wired] private Text EventSubTitle = null!;
    [Wired] private SceneObject EventBannerTitle = null!;
    [Wired] private SceneObject DrawCardBannerTitle = null!;
    [Wired] private SceneObject SelectArea = null!;

    public void SetData(BannerData data, bool isSelected, Action clickAction)
    {
        // Both areas get the same texts below, so only their visibility depends on the type.
        var isAnnouncement = data.BannerType == BannerConnect.Announce;
        AnnArea.Active = isAnnouncement;
        EventArea.Active = !isAnnouncement;
        // One of these two titles is active for each type; an Announce banner switches
        // EventBannerTitle on, although EventArea itself is off.
        DrawCardBannerTitle.Active = data.BannerType == BannerConnect.Drawcard;
        EventBannerTitle.Active = data.BannerType != BannerConnect.Drawcard;
        AnnTitle.Content = EventTitle.Content = data.Title;
        AnnSubTitle.Content = EventSubTitle.Content = data.SubTitle;
        SelectArea.Active = isSelected;
        ClickBtn.Clicked = clickAction;
    }
}
