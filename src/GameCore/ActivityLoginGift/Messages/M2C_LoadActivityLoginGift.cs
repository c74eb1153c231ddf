/*
 * Carries login-gift progress records, an empty array by default.
 */
using Norv.Network.Protocols;

namespace GameCore.ActivityLoginGiftGameCore;

public class M2C_LoadActivityLoginGift : ProtocolBase
{
    public ActivityLoginGiftData[] ActivityLoginGiftData = [];
}
