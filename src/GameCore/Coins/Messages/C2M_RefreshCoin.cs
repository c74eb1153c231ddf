/*
 * Has no fields of its own; the message type says it all.
 */
using Norv.Network.Protocols;

namespace GameCore.CoinsGameCore;

public class C2M_RefreshCoin : ProtocolBase;
