using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>Asks for the players from a rank on.</summary>
public class C2M_GetMonsterPvpRanking : ProtocolBase
{
    public int Ranking;
}
