using GameCore.BannerGameCore;

namespace Assets.Modules.Banners;

/// <summary>The login doesn't wait for banners: a server may send them late or not at all.</summary>
[AutoInject]
public class BannerManager
{
    private readonly Dictionary<long, BannerData> Banners = [];

    public void LoadData(IEnumerable<BannerData?>? banners)
    {
        Banners.Clear();
        UpdateBanner(banners);
    }

    public void UpdateBanner(IEnumerable<BannerData?>? banners)
    {
        foreach (var banner in banners ?? [])
            UpdateBanner(banner);
    }

    public void UpdateBanner(BannerData? banner)
    {
        if (banner != null)
            Banners[banner.UniqueId] = banner;
    }

    public IEnumerable<BannerData> GetBanners() => Banners.Values.OrderByDescending(banner => banner.Toppint).ThenBy(banner => banner.UniqueId);
}
