using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>Exchanges the opponents.</summary>
public class C2M_RefreshPvpOpponent : ProtocolBase;
