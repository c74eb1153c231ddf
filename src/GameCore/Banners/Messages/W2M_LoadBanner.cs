/*
 * Carries banners together with the id of the character they are for.
 */
using Norv.Network.Protocols;

namespace GameCore.BannerGameCore;

public class W2M_LoadBanner : ProtocolBase
{
    public Guid CharacterId;
    public BannerData[] BannerDatas = [];
}
