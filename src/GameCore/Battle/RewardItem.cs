using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

public class RewardItem : ProtocolBase
{
}
