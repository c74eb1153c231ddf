/*
 * Carries an array of banners, empty unless set.
 */
using Norv.Network.Protocols;

namespace GameCore.BannerGameCore;

public class M2C_LoadBanner : ProtocolBase
{
    public BannerData[] BannerDatas = [];
}
