/*
 * Carries money to add and money to deduct as separate amounts for one character, with an action
 * log type.
 */
using Norv.Network.Protocols;

namespace GameCore.CoinsGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_UpdateCoin : ProtocolBase
{
    public Guid CharacterId;
    public int AddMoney;
    public int CostMoney;
    public uint ActionLogType;
}
