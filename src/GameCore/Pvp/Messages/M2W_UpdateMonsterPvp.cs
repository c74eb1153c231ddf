using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>Travels between the servers only.</summary>
public class M2W_UpdateMonsterPvp : ProtocolBase
{
    public MonsterPvpPlayerData[] UpdatePvpPlayerDatas = [];
}
