using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>Travels between the servers only.</summary>
public class W2M_UpdateMonsterPvp : ProtocolBase
{
    public MonsterPvpPlayerData[] UpdatePvpPlayerDatas = [];
}
