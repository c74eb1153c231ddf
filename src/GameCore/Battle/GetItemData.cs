using Norv.Network.Protocols;

namespace GameCore.BattleGameCore;

/// <summary>A group of items won; only the server knows what sets the groups apart.</summary>
public class GetItemData : ProtocolBase
{
    public uint Index;
    public byte cType;
    public RewardItem[] GetItems = [];
}
