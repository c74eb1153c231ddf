using Norv.Network.Protocols;

namespace GameCore.PvpGameCore;

/// <summary>The client does not send this: starting the battle pays its cost.</summary>
public class C2M_PvpGoBattleCost : ProtocolBase;
