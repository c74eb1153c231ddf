using GameCore.ActivityAdGameCore;
using GameCore.BannerGameCore;
using GameCore.TalkRelatedGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Banners;

/// <summary>Clients show all the news that they get, so only those of the day are sent.</summary>
public class BannerModule(PracticeServerOptions options) : Module
{
    private readonly News _news = News.Read(options.ResourceFolders);

    public override IEnumerable<ProtocolBase> GetLoginData(Player player) =>
    [
        new M2C_LoadBanner { BannerDatas = [.. _news.Banners.Where(banner => banner.Valid(player.Now))] },
        // Who is still being shown around has enough to look at.
        new M2C_LoadActivityAd
        {
            ActivityAds = player.Character.TStep < TutorialSetting.LastTutorialGroup ? [] : [.. _news.Adverts.Where(advert => advert.Valid(player.Now))],
        },
    ];
}
