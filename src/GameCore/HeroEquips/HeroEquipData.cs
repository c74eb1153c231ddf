using Norv.Network.Protocols;

namespace GameCore.HeroEquipsGameCore;

public class HeroEquipData : ProtocolBase
{
}
