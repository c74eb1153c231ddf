/*
 * Asks for banners for the character with this id.
 */
using Norv.Network.Protocols;

namespace GameCore.BannerGameCore;

public class M2W_LoadBanner : ProtocolBase
{
    public Guid CharacterId;
}
