/*
 * Carries a list of ads, empty rather than null by default.
 */
using Norv.Network.Protocols;

namespace GameCore.ActivityAdGameCore;

public class M2C_LoadActivityAd : ProtocolBase
{
    public ActivityAdData[] ActivityAds = [];
}
