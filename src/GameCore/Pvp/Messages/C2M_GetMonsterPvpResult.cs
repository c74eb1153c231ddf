using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>Asks for the fights from a time on.</summary>
public class C2M_GetMonsterPvpResult : ProtocolBase
{
    public DateTime time;
}
