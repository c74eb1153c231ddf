using Assets.Modules.Characters;
using GameCore.BannerGameCore;

namespace Assets.Modules.Banners;

[AutoInject]
public class BannerManager : ILoginDataWaitable
{
    private readonly Dictionary<long, BannerData> Banners = [];

    public bool LoginDataReady { get; private set; }

    public void SetLoginDataReady(bool ready) => LoginDataReady = ready;

    public void LoadData(IEnumerable<BannerData?>? banners)
    {
        Banners.Clear();
        UpdateBanner(banners);
        LoginDataReady = true;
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
