/*
 * Shows a list of banners sorted by StartDate beside the details of the chosen one. Create opens
 * the window and calls SetData, which loads the banners, selects one and has the list filled
 * through Fill. A press on a cell goes through Select, which redraws the details, and then
 * refreshes the list. SelectBannerId links the two halves, since Fill compares each banner with
 * it.
 */
using System.Collections;
using Assets.Modules.Banners;
using GameCore.BannerGameCore;
using Vyr.Engine;

namespace Vyr.Hub;

/// <summary>The news board: all banners, the newest first, and what the chosen one says.</summary>
[Window("GUI/Banner/BannerWnd")]
public sealed class BannerWnd : Popup
{
    private const float DetailWidth = 560;

    [Wired] private ListView Scroller = null!;
    [Wired] private SceneObject AnnArea = null!;
    [Wired] private Text AnnTitle = null!;
    [Wired] private SceneObject EventArea = null!;
    [Wired] private Text EventTitle = null!;
    [Wired] private ScrollView DetailArea = null!;
    [Wired] private Text BannerDetail = null!;
    [Wired] private Image BannerMainPic = null!;
    [Wired] private Button OKBtn = null!;

    private BannerData[] BannerDatas = [];
    private Action? OnClickOK;
    private long SelectBannerId;

    /// <param name="assignBannerId">The banner to begin with; the newest if there is no such.</param>
    public static IEnumerator Create(Action? clickOK, long assignBannerId = 0) => WindowHost.OpenAsync<BannerWnd>(opened: board =>
    {
        board.OnClickOK = clickOK;
        board.SetData(assignBannerId);
        PlaySound("system/tip_information");
    });

    public void ClickOKBtn()
    {
        OnClickOK?.Invoke();
        Close();
    }

    protected override void OnCreated()
    {
        OKBtn.Clicked = ClickOKBtn;
        // Select switches AnnArea or EventArea on again; with no banners it is not called and both
        // stay hidden.
        foreach (var part in new[] { AnnArea, EventArea, BannerMainPic.Object })
            part.Active = false;
    }

    private void SetData(long assignBannerId)
    {
        BannerDatas = [.. Service<BannerManager>().GetBanners().OrderByDescending(banner => banner.StartDate)];
        // An id that matches no banner falls back to the newest, and an empty list selects
        // nothing. This comes before Scroller.Show because Fill reads SelectBannerId.
        if ((BannerDatas.FirstOrDefault(banner => banner.UniqueId == assignBannerId) ?? BannerDatas.FirstOrDefault()) is { } first)
            Select(first);
        Scroller.Show<BannerObj>(BannerDatas.Length, Fill);
    }

    private void Fill(BannerObj cell, int index)
    {
        var banner = BannerDatas[index];
        cell.SetData(banner, banner.UniqueId == SelectBannerId, () =>
        {
            Select(banner);
            // Fills the cells again, so that the mark moves from the former cell to the pressed
            // one.
            Scroller.Refresh();
        });
    }

    private void Select(BannerData banner)
    {
        SelectBannerId = banner.UniqueId;
        var isAnnouncement = banner.BannerType == BannerConnect.Announce;
        AnnArea.Active = isAnnouncement;
        EventArea.Active = !isAnnouncement;
        AnnTitle.Content = EventTitle.Content = $"{banner.Title} {banner.SubTitle}";
        BannerDetail.Content = banner.Content;
        Service<LoadTextureManager>()
            .SetImage(BannerMainPic, LoadTextureManager.BANNER_WND_PATH, banner.MainPic, () => BannerMainPic.FitWidth(DetailWidth));
        DetailArea.VerticalPosition = 1;
    }
}
