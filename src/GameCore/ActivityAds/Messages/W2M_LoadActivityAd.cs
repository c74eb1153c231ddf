/*
 * Carries the same kind of list as M2C_LoadActivityAd, as a separate message.
 */
using Norv.Network.Protocols;

namespace GameCore.ActivityAdGameCore;

public class W2M_LoadActivityAd : ProtocolBase
{
    public ActivityAdData[] ActivityAds = [];
}
