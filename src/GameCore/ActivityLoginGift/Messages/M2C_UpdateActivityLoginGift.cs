using Norv.Network.Protocols;

namespace GameCore.ActivityLoginGiftGameCore;

/// <summary>Carries every record of the player, not only the changed ones.</summary>
public class M2C_UpdateActivityLoginGift : ProtocolBase
{
    public ActivityLoginGiftData[] UpdateActivityLoginGiftDatas = [];
}
