/*
 * Passes the server's full ad list to LoadData, which replaces the old ads and marks them ready.
 */
using GameCore.ActivityAdGameCore;

namespace Assets.Modules.ActivityAds.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadActivityAd>))]
public class M2C_LoadActivityAdHandler(ActivityAdManager ads) : ProtocolHandler<M2C_LoadActivityAd>
{
    public override void Handle(M2C_LoadActivityAd protocol) => ads.LoadData(protocol.ActivityAds);
}
