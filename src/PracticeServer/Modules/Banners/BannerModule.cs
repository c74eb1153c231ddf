using GameCore.ActivityAdGameCore;
using GameCore.BannerGameCore;
using PracticeServer.Players;

namespace PracticeServer.Modules.Banners;

/// <summary>Nothing is advertised here, but clients wait for the lists.</summary>
public class BannerModule : Module
{
    public override IEnumerable<ProtocolBase> GetLoginData(Player player) => [new M2C_LoadBanner(), new M2C_LoadActivityAd()];
}
