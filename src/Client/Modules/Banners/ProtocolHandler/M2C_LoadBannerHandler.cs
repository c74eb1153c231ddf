/*
 * Replaces all banners held with the server's list; a null list leaves none.
 */
using GameCore.BannerGameCore;

namespace Assets.Modules.Banners.ProtocolHandler;

[AutoInject(typeof(ProtocolHandler<M2C_LoadBanner>))]
public class M2C_LoadBannerHandler(BannerManager banners) : ProtocolHandler<M2C_LoadBanner>
{
    public override void Handle(M2C_LoadBanner protocol) => banners.LoadData(protocol.BannerDatas);
}
