using Assets.Modules.Guilds;
using Assets.Modules.ServerValues;
using GameCore.BannerGameCore;
using GuildSpace;
using Vyr.Engine;

namespace Vyr.Hub;

// The strip of banners below the map.
public sealed partial class TopStatusBar
{
    [Wired] private MainBannerTip BannerTip = null!;

    /// <summary>Opens the news board.</summary>
    /// <param name="bannerId">The banner to begin with; 0 for the newest.</param>
    public void OpenBannerWnd(long bannerId = 0) => StartRoutine(BannerWnd.Create(null, bannerId));

    private void StartNews()
    {
        BannerTip.ClickAction = FollowBanner;
        BannerTip.Initialize();
    }

    /// <summary>Leads to what the banner tells of. Where the player can't go, the board tells more.</summary>
    private void FollowBanner(BannerData banner)
    {
        switch (banner.BannerType)
        {
            case BannerConnect.Drawcard:
                OpenDrawCard(banner.Parameter);
                break;
            case BannerConnect.Event when Settings.WeeklyActivitys.Find(banner.Parameter) is { } activity && activity.ActivityIsOpen(ServerTimeManager.ServerTime):
                EnterWeeklyActivity(activity);
                break;
            case BannerConnect.GuildWar when Service<ServerValueManager>().IsWarRunning() && Service<GuildManager>().GetSelfMember(Character.Id, out _) != null:
                MainScreen.Instance?.GoToGuildWar();
                break;
            default:
                OpenBannerWnd(banner.UniqueId);
                break;
        }
    }
}
