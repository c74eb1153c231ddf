using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>Asks for the players around the own rank.</summary>
public class C2M_GetMyMonsterPvpRanking : ProtocolBase;
