using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

public class MonsterPvpPartyData : ProtocolBase
{
}
